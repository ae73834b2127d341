import { OptionList } from '@/ui/OptionList';
import { Picture } from '@/ui/Picture';

interface GameOptionsPopupProps {
  isVisible: boolean;
  closeModal: () => void;
  /** See `BottomSheet`. */
  onGone?: () => void;
  /** Left out for the viewer's own game. */
  messageUser?: () => void;
  /** Of the host. */
  handle: string;
  /** Left out while nobody has given any. */
  viewShoutouts?: () => void;
  onPressShare: () => void;
  /** Left out where there is no invite. */
  decline?: () => void;
}

/** What else can be done with a game on a card. */
export const GameOptionsPopup = ({ isVisible, closeModal, onGone, handle, ...on }: GameOptionsPopupProps) => {
  const rows = [
    { name: `Message ${handle}`, icon: 'Message-lumoie', press: on.messageUser },
    { name: 'View shoutouts', icon: 'View-shoutout', press: on.viewShoutouts },
    { name: 'Share via', icon: 'Share-via', press: on.onPressShare },
    { name: 'Decline', icon: 'Decline', press: on.decline },
  ].filter(({ press }) => press);
  return (
    <OptionList
      show={isVisible}
      cancel={closeModal}
      onGone={onGone}
      list={rows.map(({ name, icon }, id) => ({ id, name, icon: <Picture name={icon} width={20} /> }))}
      onClick={(id) => {
        closeModal();
        rows[id].press?.();
      }}
    />
  );
};
