import { ModalComponent } from '@/ui/ModalComponent';

interface GameDeclinePopupProps {
  isVisible: boolean;
  isPrivate: boolean;
  closeModal: () => void;
  onPress: () => void;
}

/** Asks before an invite to a game is declined. */
export const GameDeclinePopup = ({ isVisible, isPrivate, closeModal, onPress }: GameDeclinePopupProps) => (
  <ModalComponent
    valid={isVisible}
    heading="Are you sure?"
    body_1={
      isPrivate
        ? 'You will not be able to join this game unless you are invited again.'
        : 'This game will no longer show among your invites.'
    }
    button_text_1="Cancel"
    cancel={closeModal}
    button_text_2="Decline"
    continue={onPress}
    onBackPress={closeModal}
  />
);
