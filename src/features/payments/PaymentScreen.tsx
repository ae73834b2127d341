/*
 * Puts the ways to pay together from three sources: the player's earlier methods, their saved
 * cards, and what the payment session offers. Until the first and the last are there, the screen
 * shows a shimmer or a failure with a retry; cards may come later or not at all. paymentOptions
 * then sorts everything into sections, and new cards, UPI ids and banks get screens of their own.
 */
import { use, useEffect, useState } from 'react';
import { push } from '@/platform/navigation';
import { useAppDispatch, useUser } from '@/store/hooks';
import { JuspayContext } from '@/ui/JuspayContext';
import { LoadFailed } from '@/ui/LoadFailed';
import { View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { type PaymentOption, paymentOptions } from './options';
import { getCardList, getSavedPrefferedMethods } from './requests';
import { initJuspay, leaveOptions, timeOut } from './session';
import { useOwnPurchase } from './useOwnPurchase';
import { OptionLink, OptionPanel } from './widgets/OptionPanel';
import { PaymentFrame } from './widgets/PaymentFrame';
import { PaymentLogo } from './widgets/PaymentLogo';
import { PaymentOptionItem } from './widgets/PaymentOptionItem';
import { PaymentPageShimmer } from './widgets/PaymentPageShimmer';

const mostPreferred = 4;

/** Where the player picks how to pay what a cart has handed over. */
const PaymentScreen = () => {
  // These come from the session and not from the load below, so they can arrive at another moment.
  const { paymentMethods, availableApps } = use(JuspayContext);
  const dispatch = useAppDispatch();
  const own = useOwnPurchase();
  const price = own?.order.price;
  const { methods, cards, failure, load } = useWaysToPay();
  // Holds the key of the one unfolded option, or an empty text for none. All sections share it, so
  // opening a row closes any other, and a second tap closes the row itself.
  const [open, setOpen] = useState('');
  // Runs once, so the cleanup gives back the purchase seen at the first render, even if the
  // session has moved on since. Without a purchase at that time there is nothing to give back.
  useEffect(() => {
    // Whoever leaves without paying gives back what was kept for them.
    if (own) return () => dispatch(leaveOptions(own));
  }, []);

  // A failure only shows while something needed is missing; options already on the screen aren't
  // replaced by it.
  if (!methods || !paymentMethods)
    return (
      <PaymentFrame heading="Payment Options" price={price}>
        {failure ? <LoadFailed message={failure} onRetry={load} /> : <PaymentPageShimmer />}
      </PaymentFrame>
    );
  const options = paymentOptions({ preferred: methods, cards, paymentMethods, availableApps });
  const rows = (section: PaymentOption[]) =>
    section.map((option) => (
      <PaymentOptionItem
        key={option.key}
        option={option}
        selected={option.key === open}
        onSelect={() => setOpen(option.key === open ? '' : option.key)}
      />
    ));
  /** Whoever has run out of time is told so, and goes nowhere. */
  const add = (screen: 'AddUPI' | 'AddCard') => () => !dispatch(timeOut()) && push(screen);
  // A section is drawn only if the session offers its kind of payment, even when saved cards or
  // UPI ids exist.
  const { UPI, CARD, NB } = paymentMethods;
  return (
    <PaymentFrame heading="Payment Options" price={price}>
      <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 32, paddingBottom: 60 }}>
        {options.recent.length > 0 && (
          <OptionPanel heading="Recently Used">{rows(options.recent)}</OptionPanel>
        )}
        {UPI && (
          <OptionPanel heading="UPI">
            {rows(options.upi)}
            <OptionLink
              title="Add New UPI ID"
              subTitle="You need to have a registered UPI ID"
              logo={<PaymentLogo name="" otherwise="pay_new" />}
              onPress={add('AddUPI')}
            />
          </OptionPanel>
        )}
        {CARD && (
          <OptionPanel heading="Credit & Debit cards">
            {rows(options.cards)}
            <OptionLink
              title="Add New Card"
              subTitle="Save and pay via cards."
              logo={<PaymentLogo name="" otherwise="pay_new" />}
              onPress={add('AddCard')}
            />
          </OptionPanel>
        )}
        {NB && (
          <OptionPanel heading="More Options">
            <OptionLink
              title="Netbanking"
              subTitle="Select from a list of banks"
              logo={<PaymentLogo name="" otherwise="pay_bank" />}
              onPress={() => push('NetBanking', { netBanking: NB })}
            />
          </OptionPanel>
        )}
      </View>
    </PaymentFrame>
  );
};

export default PaymentScreen;

/** What the player has paid with before; the payment SDK is started unless it runs. */
const useWaysToPay = () => {
  const dispatch = useAppDispatch();
  const user = useUser();
  // The other ways don't wait for them.
  const saved = useLoad(getCardList);
  // Both run side by side, and the load ends when the slower one does.
  const { data, isLoading, failure, load } = useLoad(async () => {
    const [used, isStarted] = await Promise.all([getSavedPrefferedMethods(), dispatch(initJuspay(user))]);
    // A failed answer passes through unchanged. From a good one the first four methods are kept,
    // so of six the last two are dropped, and the outcome of the start travels along.
    return used.ok ? { ...used, data: { methods: used.data.slice(0, mostPreferred), isStarted } } : used;
  });
  // Compared with false because undefined only means that no answer has come yet. During a retry
  // the old outcome is still in data, and isLoading keeps it from showing as a new failure.
  const isUnstarted = data?.isStarted === false && !isLoading;
  return {
    methods: data?.methods,
    cards: saved.data?.cards ?? [],
    failure: isUnstarted ? 'The ways to pay could not be loaded. Please try again.' : failure,
    // The cards are asked for again too, as their own failure is never shown and merely leaves an
    // empty list.
    load: () => {
      load();
      saved.load();
    },
  };
};
