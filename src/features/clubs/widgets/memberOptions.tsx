import { clubRole } from '@/domain/clubs';
import type { Club, PlayerSummary } from '@/domain/records';
import type { Option } from '@/ui/OptionList';
import { Picture } from '@/ui/Picture';

export const memberOption = { captain: 1, message: 2, profile: 3, remove: 4 } as const;

/** What somebody can do with another member of a club. */
export const memberOptions = (club: Club, myId: string, { _id, handle }: PlayerSummary): Option[] => {
  const { isCaptain, isCreator } = clubRole(club, _id);
  const decides = clubRole(club, myId).isCaptain && !(isCreator && isCaptain);
  const options = [
    decides && {
      id: memberOption.captain,
      name: isCaptain ? 'Dissmiss as captain' : 'Make club captain',
      icon: <Picture name={isCaptain ? 'Captin_red' : 'Captin'} width={24} />,
    },
    { id: memberOption.message, name: 'Message', icon: <Picture name="Message-lumoie" width={20} /> },
    { id: memberOption.profile, name: 'View proflie', icon: <Picture name="Person" width={22} /> },
    decides && {
      id: memberOption.remove,
      name: `Remove ${handle}`,
      icon: <Picture name="LeaveGame" width={22} />,
    },
  ];
  return options.filter((option) => option !== false);
};
