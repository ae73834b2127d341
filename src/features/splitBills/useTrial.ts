import { useEffect, useState } from 'react';
import { latest } from '@/store/actions/latest';
import { noRefund } from './actions';
import { preSplitBill, splitBill } from './requests';
import type { Trial } from './rules';

/** What a split of a game's bill among so many would come to. Asking splits nothing. */
export const useTrial = (gameId: string, players: number) => {
  const [known, setKnown] = useState<Trial>();
  const [failure, setFailure] = useState('');
  const [question] = useState(latest);

  const load = async () => {
    const isLast = question();
    setKnown(undefined);
    setFailure('');
    const [split, extras] = await Promise.all([
      splitBill({ game_id: gameId, numOfUsers: players, host_payment_details: noRefund, demo: true }),
      preSplitBill(gameId),
    ]);
    if (!isLast()) return;
    if (!split.ok) setFailure(split.message);
    else if (!extras.ok) setFailure(extras.message);
    else setKnown({ players, split: split.data, extras: extras.data });
  };
  useEffect(() => {
    load();
  }, [gameId, players]);

  return {
    /** Nothing until it is there for this very number. */
    trial: known?.players === players ? known : undefined,
    failure,
    load,
  };
};
