import { OptionList } from '@/ui/OptionList';
import { Picture } from '@/ui/Picture';

interface GameOptionsPopupProps {
  isVisible: boolean;
  closeModal: () => void;
  /** Left out for the viewer's own game. */
  messageUser?: () => void;
  /** Of the host. */
  handle: string;
  /** Left out while nobody has given any. */
  viewShoutouts?: () => void;
  onPressShare: () => void;
}

/** What else can be done with a game on a card. */
export const GameOptionsPopup = ({ isVisible, closeModal, handle, ...on }: GameOptionsPopupProps) => {
  const rows = [
    { name: `Message ${handle}`, icon: 'Message-lumoie', press: on.messageUser },
    { name: 'View shoutouts', icon: 'View-shoutout', press: on.viewShoutouts },
    { name: 'Share via', icon: 'Share-via', press: on.onPressShare },
  ].filter(({ press }) => press);
  return (
    <OptionList
      show={isVisible}
      cancel={closeModal}
      list={rows.map(({ name, icon }, id) => ({ id, name, icon: <Picture name={icon} width={20} /> }))}
      onClick={(id) => {
        closeModal();
        rows[id].press?.();
      }}
    />
  );
};
