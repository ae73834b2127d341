import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { canBeUsed, couponDiscount, coversBooking } from '@/domain/coupons';
import { showOffersForToday } from '@/domain/offers';
import type { Coupon } from '@/domain/records';
import { back, thisScreen, useParams } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { couponApplied, fetchCoupons } from '@/store/actions/coupons';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { BackHeader } from '@/ui/BackHeader';
import { Divider } from '@/ui/Divider';
import { EmptyComponent } from '@/ui/EmptyComponent';
import { List } from '@/ui/List';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { Colors, View } from '@/ui/UiKit';
import { useLoadInView } from '@/ui/useLoad';
import { couponPicked, couponsLeft } from './events';
import { CouponRow, CouponShimmer } from './widgets/CouponRow';

/** The coupons that the player can use for the held slots. */
const CouponScreen = () => {
  const dispatch = useAppDispatch();
  const price = useParams('Coupon')?.price ?? 0;
  const user = useUser();
  const { block, held_venue } = useAppSelector(({ bookingReducer }) => bookingReducer);
  const [isApplying, setApplying] = useState(false);
  const [booking] = useState({ rows: block, venue: held_venue, price });
  const { rows, venue } = booking;
  const isPicked = useRef(false);

  // Those of another booking may have been looked at meanwhile.
  const { data, failure, load } = useLoadInView(() => {
    if (venue && rows.length > 0) return dispatch(fetchCoupons(user._id, venue._id, rows[0].booking_date));
    back();
  });
  useEffect(
    () => () => {
      if (venue && rows.length > 0 && !isPicked.current) dispatch(couponsLeft({ ...booking, venue }));
    },
    [],
  );
  if (!venue || rows.length === 0) return null;

  const fits = (entry: Coupon) =>
    coversBooking(entry, rows) && couponDiscount(entry, price) <= price && couponDiscount(entry, price) > 0;
  const apply = async (entry: Coupon) => {
    if (isApplying) return;
    const isStillOpen = thisScreen();
    setApplying(true);
    await wait(300);
    // The player has gone back themselves, and wants none.
    if (!isStillOpen()) return;
    isPicked.current = true;
    back();
    dispatch(couponApplied(rows[0].booking_id ?? '', entry, price));
    dispatch(couponPicked({ ...booking, venue }, entry));
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <BackHeader heading="Apply Coupon" backAction={() => back()} />
      {!data && !failure && <CouponShimmer />}
      {!data && failure !== '' && <LoadFailed message={failure} onRetry={load} />}
      {data && (
        <List
          data={showOffersForToday(rows[0].booking_date, data.coupon).filter((entry) =>
            canBeUsed(entry, data.used_coupon),
          )}
          keyExtractor={({ _id }) => _id}
          ccStyle={styles.list}
          separatorComponent={Divider}
          renderItem={({ item }) => (
            <CouponRow coupon={item} isUsable={fits(item)} onApply={() => apply(item)} />
          )}
          emptyComponent={
            <EmptyComponent
              icon="no_coupons"
              width={110}
              text="No coupons available!"
              subtext="Check again soon to find an exciting deal."
            />
          }
        />
      )}
      {isApplying && <LoadingCover />}
    </View>
  );
};

export default CouponScreen;

const styles = StyleSheet.create({ list: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 40 } });
