import { ModalComponent } from '@/ui/ModalComponent';

interface DeleteMessageDialogProps {
  valid: boolean;
  close: () => void;
  remove: () => void;
}

export const DeleteMessageDialog = ({ valid, close, remove }: DeleteMessageDialogProps) => (
  <ModalComponent
    valid={valid}
    heading="Delete Message?"
    body_1="This message will disappear for everyone"
    button_text_1="No"
    cancel={close}
    button_text_2="Yes"
    continue={remove}
    onBackPress={close}
  />
);
