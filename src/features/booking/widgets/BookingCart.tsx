import { use, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CartRoute } from '@/domain/routes';
import { formatTypeForSport, setNoOfPlayers1 } from '@/domain/sports';
import { indianClock } from '@/domain/time';
import { CartSection } from '@/features/checkout/widgets/CartSection';
import { PayingCover } from '@/features/checkout/widgets/PayingCover';
import { RedeemCoin } from '@/features/checkout/widgets/RedeemCoin';
import { back, push } from '@/platform/navigation';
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
import { fetchBookingConfigWithUserCoins } from '../actions';
import { cancelBy, timeRange } from '../cart';
import { cartOpened, couponsOpened, splitExplained } from '../events';
import { type HeldCheckout, useCartCheckout } from '../useCartCheckout';
import { BookingBillDetails } from './BookingBillDetails';
import { CancellationPolicyCard } from './CancellationPolicyCard';
import { CouponAppliedModal } from './CouponAppliedModal';
import { FormatChooser } from './FormatChooser';
import { GatherAndWinCard } from './GatherAndWinCard';
import { PayButton } from './PayButton';
import { PaymentAmountOptions } from './PaymentAmountOptions';
import { SplitBillPromoCard } from './SplitBillPromoCard';

interface HeldCartProps extends HeldCheckout {
  /** The header counts down the hold. */
  countdown?: boolean;
}

type BookingCartProps = CartRoute & Pick<HeldCartProps, 'collect' | 'tellOtherEnd' | 'countdown'>;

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

const HeldCart = ({ countdown, ...held }: HeldCartProps) => {
  const { booking_id, from, rows, venue } = held;
  const dispatch = useAppDispatch();
  const { actions, modal } = use(JuspayContext);
  const { carts, cart_loading } = useAppSelector(({ bookingReducer }) => bookingReducer);
  const user_coins = useAppSelector(({ userReducer }) => userReducer.user_coins ?? 0);
  const { cart, choose, toggleCoins, checkout, isHolding, isTimeOut, closeTimeOut } = useCartCheckout(held);
  const { totals, user, discountedPrice, coupon_code, coupon_discount, coinApplied, limit, format } = cart;
  const { coupon_modal } = carts[booking_id] ?? emptyCart;
  const [first] = rows;

  const loaded = useLoad(() => dispatch(fetchBookingConfigWithUserCoins(booking_id)));
  const isReady = loaded.data !== undefined;
  useEffect(() => {
    if (isReady) dispatch(cartOpened(cart));
  }, [isReady]);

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
      <View f={1}>
        {loaded.failure !== '' && <LoadFailed message={loaded.failure} onRetry={loaded.load} />}
        {!isReady && loaded.failure === '' && <ShimmerReceipt />}
        {isReady && (
          <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 24, paddingBottom: 48 }}>
            <CartBookingSummary booking_data={first} venue={venue} timeSelected={timeRange(rows)} />
            <CartSection>
              <BookingBillDetails
                price={cart.slotCost}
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
                selected={cart.fullPayment}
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
                    format={format}
                    setFormat={(picked) => choose({ format: picked, limit: setNoOfPlayers1(picked) })}
                  />
                </View>
              </CartSection>
            )}
            {isShaped && (
              <CartSection>
                <SplitBillPromoCard
                  limit={limit}
                  setLimit={(count) => choose({ limit: count })}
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
                  format={format}
                  time_selected={timeRange(rows)}
                  venue={venue.venue}
                  limit={limit}
                  from="others"
                  type="game_info"
                  start_time={indianClock(first.start_time).format('MMM D')}
                  name={`${user.handle || user.name}'s game`}
                  users={1}
                  booking_id={booking_id}
                />
              </CartSection>
            )}
            {user_coins > 1 && (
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
                fullPayment={cart.fullPayment}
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
        {/* It leaves the header free: the cart can be left. */}
        {isHolding && <LoadingCover />}
      </View>
      {cart_loading && <PayingCover />}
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
          closeTimeOut();
          back();
        }}
        onBackPress={closeTimeOut}
      />
    </View>
  );
};

const styles = StyleSheet.create({ besideCountdown: { fontSize: 17 } });
