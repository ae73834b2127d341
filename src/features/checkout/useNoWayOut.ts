import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { isCartBusy } from './actions';

/** A cart can't be left in the middle of a booking or a payment, not even for what a push leads to. */
export const useNoWayOut = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isBusy = useAppSelector(({ bookingReducer }) => bookingReducer.cart_loading);
  usePreventRemove(isBusy, ({ data }) => {
    // What closes the cart once it is paid may come before the next drawing, and signing out ends everything.
    const isSignOut = data.action.type === 'RESET' && !data.action.target;
    if (isSignOut || !dispatch(isCartBusy())) navigation.dispatch(data.action);
  });
};
