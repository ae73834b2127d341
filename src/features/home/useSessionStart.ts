import { use, useEffect } from 'react';
import { useParams } from '@/platform/navigation';
import { onDocument } from '@/server/documents';
import {
  commonFaceBookevent,
  migrateCleverTapProfile,
  mixpanelIdentifyMigratedUser,
  storeMixPanelEvent,
} from '@/store/actions/analytics';
import { userConstants } from '@/store/actionTypes';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { JuspayContext } from '@/ui/JuspayContext';
import { linkType } from './rules';

/** What else begins when a player arrives in the app: analytics know them, and payments are ready. */
export const useSessionStart = () => {
  const dispatch = useAppDispatch();
  const isBack = useParams('Home')?.isBack;
  const link = useAppSelector(({ loginReducer }) => loginReducer.deeplink?.url);

  useEffect(() => {
    dispatch(mixpanelIdentifyMigratedUser());
    dispatch(commonFaceBookevent('Page view', { 'Page Name': 'Home' }));
    dispatch(migrateCleverTapProfile());
  }, []);

  useEffect(() => {
    if (!link) return;
    const arrival = isBack ? 'Login - App Landing' : 'Signup - Finished';
    dispatch(storeMixPanelEvent(arrival, { 'Deferred Deep link': 'Yes', 'Deep Link Type': linkType(link) }));
  }, [link]);

  usePaymentFlags();
};

/** Once the orchestrator is switched on it stays so until the next start: no payment changes its way midway. */
const usePaymentFlags = () => {
  const dispatch = useAppDispatch();
  const { actions } = use(JuspayContext);
  const user = useUser();
  const isOn = useAppSelector(({ userReducer }) => Boolean(userReducer.paymentGateway.juspay_new));

  useEffect(() => {
    if (isOn) return;
    return onDocument('juspay', (flags) => {
      if (flags?.juspay_new) dispatch({ type: userConstants.SET_PAYMENTGATEWAY, payload: flags });
    });
  }, [isOn]);

  useEffect(() => {
    if (isOn) actions.initJuspay(user);
  }, [isOn]);
};
