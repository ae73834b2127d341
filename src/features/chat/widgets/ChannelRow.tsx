import { isTimePast, showLastMessage } from '@/domain/channels';
import type { Channel } from '@/domain/records';
import { useUser } from '@/store/hooks';
import { getWhiteImageBasedOnSport } from '@/ui/sportPictures';
import { useAsOfNow } from '@/ui/useNow';
import { peerOf } from '../rules';
import { ClubItem } from './ClubItem';

interface ChannelRowProps {
  channel: Channel;
  onPress: () => void;
}

/** One chat in a list. A kind that this version doesn't know has no row. */
export const ChannelRow = ({ channel, onPress }: ChannelRowProps) => {
  const user = useUser();
  const { type, game, club, name, profile_picture, last_message, last_message_time, counter } = channel;
  const peer = peerOf(channel, user._id);
  const time = useAsOfNow((now) =>
    last_message && last_message_time ? isTimePast(last_message_time, now) : undefined,
  );
  const rows = {
    game: {
      name: game?.name ?? last_message?.author.name.split(' ')[0],
      url: game?.image ?? '',
      icon: getWhiteImageBasedOnSport(game?.sport_name),
      kind: game && `${game.sport_name} game`,
    },
    club: { name: club?.name, url: club?.display_picture, icon: 'white_club_icon', kind: 'Club' },
    solo: { name: peer?.handle, url: peer?.profile_picture, message: last_message?.message, isPlayer: true },
    support: { name, url: profile_picture, isPlayer: true },
  };
  const row = rows[type];
  return row ? (
    <ClubItem
      message={showLastMessage(channel, user)}
      time={time}
      noOfMessages={counter}
      is_deleted={last_message?.is_deleted}
      onPress={onPress}
      {...row}
    />
  ) : null;
};
