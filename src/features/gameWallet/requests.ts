import { pathId } from '@/domain/ids';
import type { WalletHistory } from '@/domain/records';
import { ask } from '@/server/ask';
import { bareRecord, beside, nothing, withAbsent } from '@/server/needs';

interface HostPayoutRequest {
  /** The first host. */
  host_id: string;
  game_id: string;
  prefrenace: 'cash';
  /** Of a UPI id; "NA" for coins and the source account. */
  fund_id: string;
}

/** Sends the host what lies in a game's wallet for them. */
export const processhostPayout = (body: HostPayoutRequest) =>
  ask('post', 'v3/wallet/process_host_payouts', body, { needs: nothing });

/** Every movement of a game's wallet. */
export const getWalletHistory = (gameId: string) =>
  ask('get', `v3/wallet/getWalletHistory/${pathId(gameId)}`, undefined, {
    accepts: bareRecord,
    needs: withAbsent(beside<WalletHistory>('wallet_balance'), { wallet_history: [] }),
  });
