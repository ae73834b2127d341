/*
 * Renders the people of one game in two sections: the hosts first, then everybody else. Hosts and
 * other account holders go through the same row builder, which takes their marks from the viewed
 * game and decides what a press does, while guests get a row of their own kind. The component
 * keeps no state. Choices about a person go to the parent's callbacks, and profile visits go
 * straight to navigation.
 */
import { isAmong, isHost } from '@/domain/games';
import type { GamePlayer, GuestPlayer } from '@/domain/records';
import { gameEvent } from '@/features/games/events';
import { guestOptions, marksOf, type Viewed } from '@/features/games/rules';
import { GuestUserItem } from '@/features/games/widgets/GuestUserItem';
import { GamePlayerRow } from '@/features/joining/widgets/GamePlayerRow';
import { push } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { PageSection } from '@/ui/PageSection';
import { View } from '@/ui/UiKit';

interface PlayersListProps {
  viewed: Viewed;
  /** Asks what to do with a player, or with a guest. */
  onPlayer: (player: GamePlayer) => void;
  onGuest: (guest: GuestPlayer) => void;
}

/** Everybody in a game: its hosts, the other players, and guests without an account. */
export const PlayersList = ({ viewed, onPlayer, onGuest }: PlayersListProps) => {
  const dispatch = useAppDispatch();
  const { game, userId } = viewed;
  // The empty default lets the guests be counted and mapped below when a game has no such list.
  const { host, users, offline_users: guests = [], sport_name, booking_status } = game;
  // Whoever hosts is taken out here, or they would appear under both headings. With host A and
  // users A, B and C, the second section shows B and C.
  const players = users.filter(({ _id }) => !isAmong(host, _id));

  const openProfile = (player: GamePlayer) => push('UserProfile', { user_id: player._id });
  const rowOf = (player: GamePlayer) => {
    const press = () => {
      // Once the booking is completed a press leads to the profile, and the parent is no longer
      // asked.
      if (booking_status === 'completed') openProfile(player);
      else onPlayer(player);
    };
    // The photo opens the profile whatever the booking status, and works on the viewer's own row
    // too, where the row press is null.
    const pressPhoto = () => {
      openProfile(player);
      const { handle, name } = player;
      dispatch(
        gameEvent('Game info', game, {
          'Other User Handle': handle,
          'Other User Name': name,
          From: 'Game Info',
        }),
      );
    };
    return (
      <GamePlayerRow
        key={player._id}
        player={player}
        sport={sport_name}
        {...marksOf(viewed, player._id)}
        onPress={player._id === userId ? null : press}
        onPhoto={pressPhoto}
      />
    );
  };

  return (
    <>
      <PageSection heading={host.length > 1 ? 'HOSTS' : 'HOST'}>
        <View style={rows}>{host.map(rowOf)}</View>
      </PageSection>
      {players.length + guests.length > 0 && (
        <PageSection heading="PLAYERS">
          <View style={rows}>
            {players.map(rowOf)}
            {guests.map((guest, index) => (
              <GuestUserItem
                key={guest._id ?? index}
                name={guest.name}
                index={index}
                paid={marksOf(viewed, guest._id ?? '').paid}
                onPress={
                  isHost(game, userId) && guestOptions(viewed, guest._id ?? '').length > 0
                    ? () => onGuest(guest)
                    : undefined
                }
              />
            ))}
          </View>
        </PageSection>
      )}
    </>
  );
};

const rows = { gap: 28 };
