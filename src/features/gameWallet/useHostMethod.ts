import { useEffect } from 'react';
import { bookingHost } from '@/domain/games';
import { isSourceOffered, methodOfGame } from '@/domain/refunds';
import { changeGameMethod, setRefundMethods } from '@/features/refunds/actions';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import type { SettledGame } from './rules';

/**
 * Where the host's refund goes. Only whoever booked the slot knows and chooses it; for them, what can't go back to its
 * source comes as coins.
 */
export const useHostMethod = ({ game, split, receipt }: SettledGame) => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const methods = useAppSelector(({ refundMethodReducer }) => refundMethodReducer.refundMethods);
  const isOwn = bookingHost(game)?._id === userId;
  const method = isOwn ? methodOfGame(game, methods) : undefined;
  const hasSource = isSourceOffered(receipt, split);
  const isUnsuited = method === 'source' && !hasSource;

  useEffect(() => {
    if (isOwn && !methods) dispatch(setRefundMethods());
  }, [isOwn]);
  useEffect(() => {
    if (isUnsuited) dispatch(changeGameMethod(game._id, 'veskcoins'));
  }, [isUnsuited]);

  return { isOwn, hasSource, method: isUnsuited ? undefined : method };
};
