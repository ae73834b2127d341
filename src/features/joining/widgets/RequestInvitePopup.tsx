import { ModalComponent } from '@/ui/ModalComponent';

interface RequestInvitePopupProps {
  isVisible: boolean;
  closeModal: () => void;
  onPress: () => void;
}

/** Offers the only way into a private game to whoever can't just join it. */
export const RequestInvitePopup = ({ isVisible, closeModal, onPress }: RequestInvitePopupProps) => (
  <ModalComponent
    valid={isVisible}
    heading="Request invite?"
    body_1="This is a private game. You need to request the host for an invite to join."
    button_text_1="Cancel"
    cancel={closeModal}
    button_text_2="Request"
    continue={onPress}
    onBackPress={closeModal}
  />
);
