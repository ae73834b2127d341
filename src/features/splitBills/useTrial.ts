import type { Answer } from '@/server/ask';
import { useLoad } from '@/ui/useLoad';
import { noRefund } from './actions';
import { preSplitBill, splitBill } from './requests';
import { type Trial, trialOf } from './rules';

/** What a split of a game's bill among so many would come to. Asking splits nothing. */
export const useTrial = (gameId: string, players: number) => {
  const read = async (): Promise<Answer<Trial>> => {
    const [split, extras] = await Promise.all([
      splitBill({ game_id: gameId, numOfUsers: players, host_payment_details: noRefund, demo: true }),
      preSplitBill(gameId),
    ]);
    if (!split.ok) return split;
    return extras.ok ? { ...extras, data: trialOf(players, split.data, extras.data) } : extras;
  };
  const { data, isLoading, failure, load } = useLoad(read, [gameId, players]);

  return {
    /** Nothing unless it is as of now. */
    trial: isLoading || failure ? undefined : data,
    failure,
    load,
  };
};
