import { use, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { compareAmounts } from '@/domain/money';
import type { CartRoute } from '@/domain/routes';
import { formatTypeForSport, setNoOfPlayers1 } from '@/domain/sports';
import { indianClock } from '@/domain/time';
import { back, push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { isRefused } from '@/server/ask';
import { clearCoupon, closeCouponModal } from '@/store/actions/coupons';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { emptyCart } from '@/store/slices/booking';
import { CartBookingSummary } from '@/ui/CartBookingSummary';
import { Device } from '@/ui/Device';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { JuspayContext } from '@/ui/JuspayContext';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { ModalComponent } from '@/ui/ModalComponent';
import { Picture } from '@/ui/Picture';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { Colors, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { billAnew, bookSlotAndHost, cartLoading, fetchBookingConfigWithUserCoins } from '../actions';
import { type Cart, cancelBy, cartOf, firstChoices, type Hold, isHoldOver, timeRange } from '../cart';
import {
  cartOpened,
  checkoutBegun,
  coinsApplied,
  couponsOpened,
  holdRanOut,
  payPressed,
  splitExplained,
} from '../events';
import { checkSlotAvailable } from '../requests';
import { useOwnHold } from '../useOwnHold';
import { BookingBillDetails } from './BookingBillDetails';
import { CancellationPolicyCard } from './CancellationPolicyCard';
import { CartSection } from './CartSection';
import { CouponAppliedModal } from './CouponAppliedModal';
import { FormatChooser } from './FormatChooser';
import { GatherAndWinCard } from './GatherAndWinCard';
import { PayButton } from './PayButton';
import { PaymentAmountOptions } from './PaymentAmountOptions';
import { RedeemCoin } from './RedeemCoin';
import { SplitBillPromoCard } from './SplitBillPromoCard';

interface BookingCartProps extends CartRoute {
  /** Collects what coins don't cover, for a hold that still runs. The cart is busy as long as `cartLoading` says. */
  collect: (cart: Cart) => void;
  /** The header counts down the hold. */
  countdown?: boolean;
}

/** The cart of held slots, whichever way they are paid. */
export const BookingCart = (props: BookingCartProps) => {
  const { block, held_venue, held_at = '' } = useAppSelector(({ bookingReducer }) => bookingReducer);
  const [hold, setHold] = useState({ rows: block, venue: held_venue, held_at });
  const { rows, venue } = hold;
  const isOwn = rows[0]?.booking_id === props.booking_id;
  useEffect(() => {
    // The browser's "forward" leads to carts whose slots are booked or let go.
    if (!isOwn) back();
  }, []);
  return isOwn && venue ? <HeldCart {...props} {...hold} venue={venue} onHeldAnew={setHold} /> : null;
};

type HeldCartProps = BookingCartProps & Hold & { onHeldAnew: (hold: Hold) => void };

const HeldCart = (props: HeldCartProps) => {
  const { booking_id, from, rows, held_at, venue, collect, countdown } = props;
  const dispatch = useAppDispatch();
  const { actions, modal } = use(JuspayContext);
  const { carts, block_time, cart_loading } = useAppSelector(({ bookingReducer }) => bookingReducer);
  const user = useAppSelector(({ loginReducer }) => loginReducer.user);
  const user_coins = useAppSelector(({ userReducer }) => userReducer.user_coins ?? 0);
  const [choices, setChoices] = useState(() => firstChoices(rows, venue));
  const [isTimeOut, setTimeOut] = useState(false);
  const [first] = rows;
  const { coupon_code, coupon_discount, coupon_modal, config } = carts[booking_id] ?? emptyCart;
  const given = { rows, held_at, venue, user, from, coupon_code, coupon_discount, config, user_coins };
  const hasCoins = user_coins > 1;
  const coinApplied = choices.coinApplied && hasCoins;
  const cart = cartOf({ ...given, choices: { ...choices, coinApplied } });
  const { totals, slotCost, discountedPrice } = cart;

  const loaded = useLoad(() => dispatch(fetchBookingConfigWithUserCoins(booking_id)));
  const isReady = loaded.data !== undefined;
  useEffect(() => {
    if (isReady) dispatch(cartOpened(cart));
  }, [isReady]);

  const choose = (change: Partial<typeof choices>) => setChoices((before) => ({ ...before, ...change }));
  const toggleCoins = () => {
    choose({ coinApplied: !coinApplied });
    const withCoins = cartOf({ ...given, choices: { ...choices, coinApplied: true } });
    if (!coinApplied) coinsApplied(cart, withCoins.totals.coins1);
  };

  const runOut = () => {
    setTimeOut(true);
    dispatch(holdRanOut(cart));
  };
  useOwnHold(cart, props, (hold) => {
    props.onHeldAnew(hold);
    if (isHoldOver(hold, block_time, new Date())) runOut();
  });
  const checkout = usePress(async () => {
    checkoutBegun(cart);
    dispatch(payPressed(cart));
    const isOver = isHoldOver(cart, block_time, new Date());
    if (compareAmounts(totals.price, 0) > 0) return isOver ? runOut() : collect(cart);
    if (isOver) {
      const { booking_date, venue_type, courts } = first;
      const slot_time = rows.map((row) => row.slot_time);
      // From here on the cart can't be left: a booking may follow.
      dispatch(cartLoading(true));
      const taken = await checkSlotAvailable(venue._id, { booking_date, venue_type, courts, slot_time });
      // Without an answer the booking decides.
      if (taken.ok && taken.data) {
        dispatch(cartLoading(false));
        return runOut();
      }
    }
    const answer = await dispatch(bookSlotAndHost(cart));
    if (answer.ok) return;
    say(answer.message);
    if (isRefused(answer)) dispatch(billAnew(booking_id, answer.message));
  });

  // A game that was hosted before has its format and players.
  const isShaped = from !== 'game_info' && venue.type !== 'swimming';
  const { types, base_type } = venue.configuration;
  const hasFormats =
    !(types.length === 1 && base_type === 'net') && formatTypeForSport(venue.type, first.venue_type);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent
        heading="Your hosted game"
        headingstyles={Device.width < 340 && styles.besideCountdown}
        cart={countdown}
        onPress={() => back()}
        bg={modal === 'toggle' || coupon_modal}
      />
      {loaded.failure !== '' && <LoadFailed message={loaded.failure} onRetry={loaded.load} />}
      {!isReady && loaded.failure === '' && <ShimmerReceipt />}
      {isReady && (
        <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 24, paddingBottom: 48 }}>
          <CartBookingSummary booking_data={first} venue={venue} timeSelected={timeRange(rows)} />
          <CartSection>
            <BookingBillDetails
              price={slotCost}
              discount={totals.discount}
              service_fee={totals.service_fee}
              discountedPrice={discountedPrice}
              coupon_applied={coupon_code !== ''}
              coupon_code={coupon_code}
              coupon_discount={coupon_discount}
              handleServiceFee={() => actions.setModalStatus('toggle')}
              navigateCoupon={() => {
                push('Coupon', { price: discountedPrice });
                dispatch(couponsOpened(cart));
              }}
              clearCoupon={() => dispatch(clearCoupon(booking_id))}
            />
          </CartSection>
          <CartSection>
            <PaymentAmountOptions
              actualSum={totals.total_amount_to_show}
              booking_amount={totals.booking_amount_to_show}
              selected={choices.fullPayment}
              payHalf={() => choose({ fullPayment: false })}
              payFull={() => choose({ fullPayment: true })}
              venueFullPayment={venue.venue.full_payment}
            />
          </CartSection>
          {isShaped && hasFormats && (
            <CartSection>
              {/* Its strip runs from edge to edge. */}
              <View mh={-16}>
                <FormatChooser
                  sport={venue.type}
                  venueType={first.venue_type}
                  format={choices.format}
                  setFormat={(format) => choose({ format, limit: setNoOfPlayers1(format) })}
                />
              </View>
            </CartSection>
          )}
          {isShaped && (
            <CartSection>
              <SplitBillPromoCard
                limit={choices.limit}
                setLimit={(limit) => choose({ limit })}
                total_amount={totals.total_amount_to_show}
                hadnleNavgiate={
                  venue.payments
                    ? () => {
                        push('SplitPaymentScreen');
                        dispatch(splitExplained(cart));
                      }
                    : undefined
                }
              />
            </CartSection>
          )}
          <CartSection>
            <CancellationPolicyCard
              cancel_time={cancelBy(first.start_time, venue)}
              start_time={first.start_time}
              cancellation_time={venue.cancellation_time}
            />
          </CartSection>
          {venue.payments && (
            <CartSection>
              <GatherAndWinCard
                sport={venue.type}
                venueType={first.venue_type}
                format={choices.format}
                time_selected={timeRange(rows)}
                venue={venue.venue}
                limit={choices.limit}
                from="others"
                type="game_info"
                start_time={indianClock(first.start_time).format('MMM D')}
                name={`${user.handle || user.name}'s game`}
                users={1}
                booking_id={booking_id}
              />
            </CartSection>
          )}
          {hasCoins && (
            <CartSection>
              <RedeemCoin
                isEnabled={coinApplied}
                coins={user_coins}
                total_available_coins={coinApplied ? totals.coins1 : user_coins}
                toggleSwitch={toggleCoins}
              />
            </CartSection>
          )}
          <CartSection>
            <PayButton
              fullPayment={choices.fullPayment}
              actualSum={totals.actualSum}
              booking_amount={totals.booking_amount}
              coinApplied={coinApplied}
              total_amount_to_show={totals.total_amount_to_show}
              booking_amount_to_show={totals.booking_amount_to_show}
              checkout={checkout}
            />
          </CartSection>
        </View>
      )}
      {cart_loading && <LoadingCover />}
      <CouponAppliedModal
        valid={coupon_modal}
        coupon_code={coupon_code}
        coupon_discount={coupon_discount}
        handleClose={() => dispatch(closeCouponModal(booking_id))}
      />
      <ModalComponent
        valid={isTimeOut}
        icon={<Picture name="hold-over" width={40} />}
        heading="Sorry, you ran out of time!"
        body_1="Your booking didn’t go through as the session timed out."
        body_2="Try again to book your slot."
        button_text_2="Retry"
        continue={() => {
          setTimeOut(false);
          back();
        }}
        onBackPress={() => setTimeOut(false)}
      />
    </View>
  );
};

/** One at a time, also before the first has been drawn. */
const usePress = (work: () => Promise<unknown>) => {
  const isRunning = useRef(false);
  return async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    await work().finally(() => {
      isRunning.current = false;
    });
  };
};

const styles = StyleSheet.create({ besideCountdown: { fontSize: 17 } });
