import { useEffect, useState } from 'react';
import { isSplitKnown } from '@/domain/games';
import { wait } from '@/platform/wait';
import { onDocument } from '@/server/documents';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLoadInView } from '@/ui/useLoad';
import { loadSplitBill } from './actions';
import { splitBillOf } from './bill';

/** The bill of this very game, loaded anew whenever its screen comes to the front. Its shares may have to be known. */
export const useSplitBill = (gameId: string, needsShares = false) => {
  const dispatch = useAppDispatch();
  const own = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]);
  const feeRate = useFeeRate();
  const { failure, isLoading, load } = useLoadInView(() => dispatch(loadSplitBill(gameId)), [gameId]);
  const isReady = own?.game && (!needsShares || isSplitKnown(own.game, own.split));
  return {
    bill: isReady ? splitBillOf(own, feeRate) : undefined,
    // What was read here may have been overtaken by a later question, which found no answer.
    failure: failure || (!isLoading && own?.splitFailure) || '',
    load,
  };
};

const usualRate = 10;
const patience = 5000;

/** What comes on top of a share for having found the game on the feed, as a part of it. */
export const useFeeRate = () => {
  const [percent, setPercent] = useState<number>();
  useEffect(() => {
    wait(patience).then(() => setPercent((known) => known ?? usualRate));
    return onDocument('Service Fee', (document) => setPercent(document?.joining_on_lumo_rate || usualRate));
  }, []);
  return percent && percent / 100;
};
