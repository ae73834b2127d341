import { ModalComponent } from '@/ui/ModalComponent';

interface GameDeclinePopupProps {
  isVisible: boolean;
  closeModal: () => void;
  onPress: () => void;
}

/** Asks before an invite to a game is declined. */
export const GameDeclinePopup = ({ isVisible, closeModal, onPress }: GameDeclinePopupProps) => (
  <ModalComponent
    valid={isVisible}
    heading="Are you sure?"
    body_1="You will not be able to join this game unless you are invited again."
    button_text_1="Cancel"
    cancel={closeModal}
    button_text_2="Decline"
    continue={onPress}
    onBackPress={closeModal}
  />
);
