import { ModalComponent } from '@/ui/ModalComponent';

/** Why a private game offers no way to invite others. */
export const PrivateNotice = ({ isVisible, close }: { isVisible: boolean; close: () => void }) => (
  <ModalComponent
    valid={isVisible}
    heading="Private game"
    body_1={'Only the host can send out invites for this game.\nYou can nominate players once you join.'}
    button_text_2="Close"
    continue={close}
    onBackPress={close}
  />
);
