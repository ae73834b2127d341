/*
 * Lets a player pay shares of a game's bill, their own and those of others they pick. SplitFrame
 * hands over the bill and a way to load it again; OpenCart joins that bill with the picked ids
 * from the store and the coins, if switched on, into one cart. The receipt, the list of payees and
 * the pay bar all draw on this cart, and checkout pays it through collect. The picks live in the
 * store because another screen adds to them, and they are dropped when the cart goes away.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isOfOlderKind } from '@/domain/games';
import { india } from '@/domain/time';
import { fetchAppConfigWithUserCoins } from '@/features/checkout/actions';
import { sharesIn } from '@/features/checkout/order';
import { useCheckout } from '@/features/checkout/useCheckout';
import { useNoWayOut } from '@/features/checkout/useNoWayOut';
import { CartSection } from '@/features/checkout/widgets/CartSection';
import { PayBar } from '@/features/checkout/widgets/PayBar';
import { PayingCover } from '@/features/checkout/widgets/PayingCover';
import { RedeemCoin } from '@/features/checkout/widgets/RedeemCoin';
import { push } from '@/platform/navigation';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { CartBookingSummary } from '@/ui/CartBookingSummary';
import { LoadFailed } from '@/ui/LoadFailed';
import { moneyText, purple } from '@/ui/moneyText';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { Button, Text, View } from '@/ui/UiKit';
import { useLoadInView } from '@/ui/useLoad';
import { payingForNobody, payingSplitBillForPeople } from '../actions';
import type { SplitBill } from '../bill';
import { type CollectForShares, checkOutShares } from '../checkout';
import { shareCartOf } from '../shareCart';
import { SplitBillCard } from './SplitBillCard';
import { SplitFrame } from './SplitFrame';
import { YourShare } from './YourShare';

interface SplitCartProps {
  gameId: string;
  /** The way to pay what coins don't cover. */
  collect: CollectForShares;
}

/** The cart of one's own and others' shares of a game's bill, whichever way they are paid. */
export const SplitCart = ({ gameId, collect }: SplitCartProps) => {
  const dispatch = useAppDispatch();
  useNoWayOut();
  // The effect does nothing on arrival; only its cleanup matters. It runs on unmount and also when
  // gameId changes, and then still holds the old id, so the picks of the game being left are the
  // ones cleared.
  useEffect(
    () => () => {
      dispatch(payingForNobody(gameId));
    },
    [gameId],
  );
  return (
    <SplitFrame gameId={gameId} heading="Cart" isToPay>
      {(bill, load) => <OpenCart bill={bill} collect={collect} onEnd={load} />}
    </SplitFrame>
  );
};

interface OpenCartProps {
  bill: SplitBill;
  collect: CollectForShares;
  /** After each checkout: others may have paid, too. */
  onEnd: () => void;
}

/**
 * Every hook stands above the early return for the purse, because React needs the same hooks in
 * the same order at each render.
 */
const OpenCart = ({ bill, collect, onEnd }: OpenCartProps) => {
  const dispatch = useAppDispatch();
  const { game } = bill;
  const user = useUser();
  const user_coins = useAppSelector(({ userReducer }) => userReducer.user_coins ?? 0);
  // The fallback to an empty list stays outside the selector: a new array made inside it would
  // count as a change at every store update and render the cart again.
  const others =
    useAppSelector(({ gameReducer }) => gameReducer.games[game._id]?.selected_users_to_pay) ?? [];
  // Covers the cart in its own right, even while isPaying is false.
  const isBusy = useAppSelector(({ bookingReducer }) => bookingReducer.cart_loading);
  // Nothing of the cart shows until this has data once. A failure takes the screen's place only
  // while there is no data.
  const purse = useLoadInView(() => dispatch(fetchAppConfigWithUserCoins(game.venue._id)), [game._id]);
  const [coinApplied, setCoins] = useState(false);
  // Coins count only while the switch is on. With 120 coins and the switch off, the cart is worked
  // out with 0 while the coin row still shows 120; switched on, the row shows cart.coins instead.
  const cart = shareCartOf({ bill, user, others, user_coins: coinApplied ? user_coins : 0 });
  const { payees, total } = cart;
  // Takes the whole list of picks, not a change to it. With a and b picked, removing a calls this
  // with just b, and an empty list drops them all.
  const payFor = (ids: string[]) => dispatch(payingSplitBillForPeople(game._id, ids));
  const { isPaying, pay } = useCheckout(
    sharesIn(game._id),
    (how) => dispatch(checkOutShares(cart, collect, how)),
    () => {
      // Both are read again: the bill for its shares, the purse because the checkout may have used
      // coins.
      onEnd();
      purse.load();
    },
    () => payFor([]),
  );
  // Joined below into one span, such as "6:00 pm - 7:00 pm".
  const times = [game.start_time, game.end_time].map((time) => india(time).format('h:mm a'));
  // The player may have no coins at all.
  if (purse.data === undefined)
    return purse.failure ? <LoadFailed message={purse.failure} onRetry={purse.load} /> : <ShimmerReceipt />;
  return (
    <>
      <View scroll f={1} cStyle={styles.cart}>
        <CartBookingSummary
          booking_data={game}
          format={game.type}
          venue={game.venue}
          timeSelected={times.join(' - ')}
        />
        <CartSection>
          <SplitBillCard
            bill={bill}
            hasFee={payees.some(({ joining_service_fee = 0 }) => joining_service_fee > 0)}
          />
        </CartSection>
        {payees.length > 0 && (
          <View mt={28}>
            <YourShare
              userId={user._id}
              splitup={bill.share}
              amount_to_pay={total}
              selected_users_to_pay={payees}
              removePlayer={({ _id }) => payFor(others.filter((id) => id !== _id))}
            />
          </View>
        )}
        <AddPlayerCard
          text={
            payees.length > 0 ? 'Would you like to pay for another player?' : 'Who would you like to pay for?'
          }
          onPress={() => push(isOfOlderKind(game) ? 'AddPlayer' : 'NewAddPlayer', { gameId: game._id })}
        />
        {payees.length > 0 && (
          <>
            {user_coins > 0 && (
              <CartSection>
                <RedeemCoin
                  isEnabled={coinApplied}
                  toggleSwitch={() => setCoins(!coinApplied)}
                  coins={user_coins}
                  total_available_coins={coinApplied ? cart.coins : user_coins}
                />
              </CartSection>
            )}
            <CartSection>
              <PayBar
                label="Total"
                cart={cart}
                coinApplied={coinApplied}
                colors={purple}
                loading={isPaying}
                onPay={pay}
              />
            </CartSection>
          </>
        )}
      </View>
      {(isPaying || isBusy) && <PayingCover />}
    </>
  );
};

/**
 * The press is handled by the whole card; the button inside gets no handler of its own.
 */
const AddPlayerCard = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <View mt={28} testID="Add player" onPress={onPress} style={styles.add}>
    <Text style={moneyText.itemTitle}>{text}</Text>
    <Button actionActive text="Add player" w={120} />
  </View>
);

const styles = StyleSheet.create({
  cart: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 48 },
  add: { padding: 16, gap: 16, borderWidth: 1, borderColor: '#2E3336', borderRadius: 12 },
});
