import { memo } from 'react';
import { shallowEqual } from 'react-redux';
import type { Club, ShareablePlayer } from '@/domain/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { inviteToGame, takeBackInvite } from '../inviteActions';
import { standingOf } from '../inviteRules';
import { InviteRow } from './InviteRow';

interface GameInviteRowProps {
  gameId: string;
  item: ShareablePlayer | Club;
}

/**
 * Somebody who can be invited to this game. It follows the store by itself, and is remembered, since a list draws all
 * its rows anew whenever it grows: so an invite draws no other row.
 */
export const GameInviteRow = memo(({ gameId, item }: GameInviteRowProps) => {
  const dispatch = useAppDispatch();
  const { state, inviteId } = useAppSelector(
    ({ gameReducer, loginReducer }) =>
      standingOf(gameReducer.games[gameId] ?? {}, item._id, loginReducer.user._id),
    shallowEqual,
  );

  const change = () => {
    if (inviteId) return () => dispatch(takeBackInvite(gameId, item, inviteId));
    if (state === 'Invite') return () => dispatch(inviteToGame(gameId, item));
  };
  return (
    <InviteRow
      item={item}
      state={state}
      outlined={['In-game', 'invited', 'nominated'].includes(state)}
      change={change()}
    />
  );
});
