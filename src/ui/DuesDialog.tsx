import { ModalComponent } from './ModalComponent';

interface DuesDialogProps {
  visible: boolean;
  onClose: () => void;
}

/** Whoever owes a share of an earlier game pays it before they host or join another. */
export const DuesDialog = ({ visible, onClose }: DuesDialogProps) => (
  <ModalComponent
    valid={visible}
    heading="Clear pending payments!"
    body_1="Payments from your previous games are still pending."
    body_2="Please clear the dues to continue hosting and joining on Zendaro."
    button_text_2="Ok"
    continue={onClose}
    onBackPress={onClose}
  />
);
