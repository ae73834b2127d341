import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { indianRupeeComma1 } from '@/domain/money';
import type { Game } from '@/domain/records';
import { say } from '@/platform/shortMessage';
import { setWithDrawModal } from '@/store/actions/games';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { OwnGame } from '@/store/slices/game';
import type { Asking } from '@/store/store';
import { useDeviceWidth } from '@/ui/Device';
import { Divider } from '@/ui/Divider';
import { moneyText } from '@/ui/moneyText';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { loadWallet, withdraw } from '../actions';
import { balanceOf, type Payee, walletNote } from '../rules';
import { WithDrawBalanceModal } from './WithDrawBalanceModal';

interface GameWalletProps extends Pick<OwnGame, 'split' | 'receipt'> {
  game: Game;
  payee: Payee;
}

/** What lies in a game's wallet, and the way out of it for its hosts. */
export const GameWallet = ({ game, split, receipt, payee }: GameWalletProps) => {
  const dispatch = useAppDispatch();
  const isAsked = useAppSelector(({ gameReducer }) => gameReducer.showWithDrawPopUp === game._id);
  const { isBusy, run } = useTask();
  // A withdrawal without an answer may have arrived.
  const [isUnsure, setUnsure] = useState(false);
  const balance = balanceOf(game);
  const showWithdraw = game.host_amt_available > 0;
  const isNarrow = useDeviceWidth() < 340;

  const close = () => dispatch(setWithDrawModal(''));
  const open = () => dispatch(setWithDrawModal(game._id));
  const readAnew = async (asking: Asking<unknown>) => {
    const answer = await dispatch(asking);
    setUnsure(!answer.ok);
    return answer;
  };
  const press = () => {
    if (!isUnsure && split && receipt) return open();
    return run(async () => {
      const answer = await readAnew(loadWallet(game._id));
      if (answer.ok) open();
      else say(answer.message);
      return answer;
    });
  };
  const send = () => {
    close();
    return run(() => readAnew(withdraw(game)));
  };
  useEffect(() => {
    // Nothing is left: the sheet must not come back with the next payment.
    if (isAsked && !showWithdraw) close();
  }, [isAsked, showWithdraw]);

  return (
    <PageSection heading="Game Wallet">
      <Text mt={-12} style={moneyText.itemSubtitle}>
        Any amount that players pay when joining your game will get added to this wallet.
      </Text>
      <View mt={20} style={styles.card}>
        <View row ai="center" style={{ gap: 12 }}>
          <Picture name="WalletBlue" width={28} />
          <Text
            f={1}
            numberOfLines={1}
            testID="wallet-balance"
            style={[styles.balance, isNarrow && styles.narrow]}
          >
            {`₹ ${indianRupeeComma1(balance)}`}
          </Text>
          {showWithdraw && (
            <View w={isNarrow ? 104 : 124}>
              <PrimaryButton
                text="WITHDRAW"
                height={38}
                textstyles={styles.button}
                loading={isBusy}
                onPress={press}
              />
            </View>
          )}
        </View>
        <Divider />
        <Text style={moneyText.itemSubtitle}>{walletNote(game, balance, payee, split)}</Text>
      </View>
      {showWithdraw && split && receipt && (
        <WithDrawBalanceModal
          show={isAsked}
          close={close}
          onContinue={send}
          price={balance}
          game={game}
          split={split}
          receipt={receipt}
        />
      )}
    </PageSection>
  );
};

const styles = StyleSheet.create({
  card: { padding: 16, gap: 14, borderRadius: 12, backgroundColor: Colors.BLACK_CARD_BLACK },
  button: { fontFamily: 'Nexa-Bold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  balance: {
    flex: 1,
    fontFamily: 'Nexa-ExtraBold',
    fontSize: 23,
    lineHeight: 30,
    color: Colors.WHITE_WHITE_1,
  },
  narrow: { fontSize: 19 },
});
