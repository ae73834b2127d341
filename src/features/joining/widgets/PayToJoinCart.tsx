import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { isAmong, minutesUntil } from '@/domain/games';
import type { AnyGame, GamePaymentDetails } from '@/domain/records';
import { india } from '@/domain/time';
import { useCheckout } from '@/features/checkout/useCheckout';
import { useNoWayOut } from '@/features/checkout/useNoWayOut';
import { CartSection } from '@/features/checkout/widgets/CartSection';
import { PayBar } from '@/features/checkout/widgets/PayBar';
import { PayingCover } from '@/features/checkout/widgets/PayingCover';
import { RedeemCoin } from '@/features/checkout/widgets/RedeemCoin';
import { back } from '@/platform/navigation';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { CartBookingSummary } from '@/ui/CartBookingSummary';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { JuspayContext } from '@/ui/JuspayContext';
import { LoadFailed } from '@/ui/LoadFailed';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { Colors, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { isOpenTo, joinCartOf } from '../joinCart';
import { checkOut, showOwnGame, type WayToPaySpot } from '../joinCheckout';
import { joinCartShown, joinCoinsApplied } from '../joinEvents';
import { useJoinBill } from '../useJoinBill';
import { GameInvalidView } from './GameInvalidView';
import { JoinBill } from './JoinBill';
import { CancellationPolicy, RefundPolicyNote } from './JoinPolicies';

interface PayToJoinCartProps {
  game: AnyGame;
  /** The way to pay what coins don't cover. */
  way: WayToPaySpot;
}

/** The cart of a spot in a game, whichever way it is paid. */
export const PayToJoinCart = ({ game: given, way }: PayToJoinCartProps) => {
  const { bill, failure, load } = useJoinBill(given);
  const held = useAppSelector(({ gameReducer }) => gameReducer.games[given._id]?.game);
  const user = useUser();
  const isBusy = useAppSelector(({ bookingReducer }) => bookingReducer.cart_loading);
  const game = held ?? given;
  const isOpen = useAsOfNow((now) => isOpenTo(game, user._id, now));
  // What was read before the cart opened may be from before they left.
  const [before] = useState(held);
  const isIn = held !== before && isAmong(game.users, user._id);
  const isFocused = useIsFocused();
  const { modal } = use(JuspayContext);
  // A payment that brought them in opens the game itself, and a popup has its say first.
  const isDone = isIn && isFocused && !isBusy && !modal;
  useEffect(() => {
    if (isDone) showOwnGame(game);
  }, [isDone]);
  useNoWayOut();
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={game.name} onPress={() => back()} />
      {bill ? (
        <OpenCart game={game} rows={bill.rows} price={bill.price} way={way} onEnd={load} />
      ) : !isOpen ? (
        <GameInvalidView />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <ShimmerReceipt />
      )}
      {isBusy && <PayingCover />}
    </View>
  );
};

interface OpenCartProps extends PayToJoinCartProps {
  rows: NonNullable<ReturnType<typeof useJoinBill>['bill']>['rows'];
  price: GamePaymentDetails;
  /** After each checkout: what it was based on may have changed. */
  onEnd: () => void;
}

const OpenCart = ({ game, rows, price: bill, way, onEnd }: OpenCartProps) => {
  const dispatch = useAppDispatch();
  const { actions } = use(JuspayContext);
  const user = useUser();
  const user_coins = useAppSelector(({ userReducer }) => userReducer.user_coins ?? 0);
  const { service_fee, safe_to_leave } = useAppSelector(({ bookingReducer }) => bookingReducer);
  const [coinApplied, setCoins] = useState(false);
  const given = { game, user, bill, user_coins, feeRate: service_fee };
  const cart = joinCartOf({ ...given, coinApplied });
  const { isPaying, pay } = useCheckout(game._id, (how) => dispatch(checkOut(cart, way, how)), onEnd);

  const isOpen = useAsOfNow((now) => isOpenTo(game, user._id, now));
  const isTooLate = useAsOfNow((now) => minutesUntil(game.start_time, now) < safe_to_leave * 60);

  useEffect(() => {
    dispatch(joinCartShown(cart));
  }, [game._id]);
  const toggleCoins = () => {
    setCoins(!coinApplied);
    if (!coinApplied) joinCoinsApplied(cart, joinCartOf({ ...given, coinApplied: true }).coins);
  };

  if (!isPaying && !isOpen) return <GameInvalidView />;
  const times = [game.start_time, game.end_time].map((time) => india(time).format('h:mm a'));
  return (
    <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 24, paddingBottom: 48 }}>
      {rows[0] && (
        <CartBookingSummary booking_data={rows[0]} venue={game.venue} timeSelected={times.join(' - ')} />
      )}
      <CartSection>
        <JoinBill
          bill={bill}
          limit={game.limit}
          setServiceFeeToggle={() => actions.setModalStatus('toggle')}
        />
      </CartSection>
      <CartSection>
        <RefundPolicyNote />
      </CartSection>
      <CartSection>
        <CancellationPolicy
          safe_to_leave={safe_to_leave}
          is_leave_time_expired={isTooLate}
          booking_status={game.booking_status === 'booked'}
        />
      </CartSection>
      {user_coins > 1 && (
        <CartSection>
          <RedeemCoin
            isEnabled={coinApplied}
            toggleSwitch={toggleCoins}
            coins={user_coins}
            total_available_coins={coinApplied ? cart.coins : user_coins}
          />
        </CartSection>
      )}
      <CartSection>
        <PayBar label="Your share" cart={cart} coinApplied={coinApplied} loading={isPaying} onPay={pay} />
      </CartSection>
    </View>
  );
};
