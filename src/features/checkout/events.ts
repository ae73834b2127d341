import type { AnyGame, BookingOrderDetails } from '@/domain/records';
import { storeMixPanelEvent } from '@/store/actions/analytics';

/** Steps of a payment for held slots. */
export const paymentStep = (step: string, order: BookingOrderDetails) => {
  const { booking_data, venue, fullPayment, coinApplied } = order;
  const [first] = booking_data;
  return storeMixPanelEvent(`Hosting - ${step}`, {
    'Offer Discount': order.props_price - order.discountedPrice,
    order_id: order.order_id,
    'Booking ID': first.booking_id,
    'Venue Name': venue.venue.name,
    'Venue Area': venue.venue.area,
    Sport: venue.type,
    Date: first.booking_date,
    'Court Type': first.venue_type,
    'No. of Courts': first.courts,
    'Picked Time': order.time_selected,
    'Slot Cost': order.props_price,
    'Selling Price': order.discountedPrice,
    'Service Fee': order.service_fee,
    'Coupon Discount': order.coupon_discount,
    'Coupon Name': order.coupon_code,
    'Final Price': order.total_final_price,
    'Advace to pay': fullPayment ? order.total_amount_to_show : order.booking_amount_to_show,
    Format: order.format,
    'No. of Players': order.limit,
    'Vesk Coins Redeemed': coinApplied ? order.coins1 : 0,
    'Amount sent to Razorpay to collect': order.price,
  });
};

/** Steps of a payment for shares of a split bill. */
export const shareStep = (step: string, { _id, name }: AnyGame, order_id: string) =>
  storeMixPanelEvent(`Game - Pay your ${step}`, {
    'Game Name': name,
    'Game ID': _id,
    'ORDER ID': order_id,
  });
