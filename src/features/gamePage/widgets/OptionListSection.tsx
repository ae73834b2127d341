import { isHost } from '@/domain/games';
import type { GamePlayer, GuestPlayer } from '@/domain/records';
import {
  type Chosen,
  type GuestOption,
  guestOptions,
  type PlayerOption,
  playerOptions,
  type Viewed,
} from '@/features/games/rules';
import { type Option, OptionList } from '@/ui/OptionList';
import { Picture } from '@/ui/Picture';

interface OptionListSectionProps {
  viewed: Viewed;
  /** Whom the sheet is about; it is closed without them. */
  chosen?: Chosen;
  onPlayerOption: (option: PlayerOption, player: GamePlayer) => void;
  onGuestOption: (option: GuestOption, guest: GuestPlayer) => void;
  onClose: () => void;
}

const looks: Record<PlayerOption | GuestOption, Omit<Option, 'id' | 'icon'> & { icon: string }> = {
  message: { name: 'Message', icon: 'option_message' },
  profile: { name: 'View profile', icon: 'option_profile' },
  cohost: { name: 'Make co-host', icon: 'option_cohost' },
  kick: { name: 'Kick player', icon: 'LeaveGame' },
  markNoShow: {
    name: 'Mark as no-show',
    icon: 'option_no_show',
    sub_text: 'This player did not show up at the venue.',
  },
  removeNoShow: { name: 'Remove no-show', icon: 'option_no_show_removal' },
  markPaid: {
    name: 'Mark as paid',
    icon: 'option_paid',
    sub_text: 'If you’ve collected this player’s share offline.',
  },
  markUnpaid: {
    name: 'Mark as unpaid',
    icon: 'option_unpaid',
    sub_text: 'If you’ve accidentally marked this player\n as paid.',
  },
  report: {
    name: 'Report for not paying',
    icon: 'option_report',
    sub_text: 'Player will be restricted from joining other\ngames  till they’ve paid.',
  },
  edit: { name: 'Edit', icon: 'Edit' },
};

const list = (options: (PlayerOption | GuestOption)[]) =>
  options.map((option, id) => {
    const { icon, ...look } = looks[option];
    return { id, ...look, icon: <Picture name={icon} width={24} /> };
  });

/** What the viewer can do with a player or a guest of the game. */
export const OptionListSection = ({
  viewed,
  chosen,
  onPlayerOption,
  onGuestOption,
  onClose,
}: OptionListSectionProps) => {
  const player = chosen && 'player' in chosen ? chosen.player : undefined;
  const guest = chosen && 'guest' in chosen ? chosen.guest : undefined;
  const forPlayer = player ? playerOptions(viewed, player._id) : [];
  const forGuest = guest ? guestOptions(viewed, guest._id ?? '') : [];
  return (
    <OptionList
      show={chosen !== undefined}
      list={list(player ? forPlayer : forGuest)}
      host={player && isHost(viewed.game, player._id)}
      onClick={(id) => {
        if (player) onPlayerOption(forPlayer[id], player);
        if (guest) onGuestOption(forGuest[id], guest);
      }}
      cancel={onClose}
    />
  );
};
