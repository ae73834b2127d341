import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { capitalizeFirstLetter } from '@/domain/text';
import { openChat } from '@/doors/chat';
import { appVersion, buildNumber } from '@/platform/device';
import { back, push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { appLogOut } from '@/store/actions/session';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LineComponent } from '@/ui/LineComponent';
import { ModalComponent } from '@/ui/ModalComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { type MenuItem, MenuRow } from './widgets/MenuRow';
import { UpdateAvailableCard } from './widgets/UpdateAvailableCard';

/** The way to everything about the account, and out of it. */
const Settings = () => {
  const dispatch = useAppDispatch();
  const { _id, visibility } = useUser();
  const hasWallet = useAppSelector(({ settingsReducer }) => settingsReducer.game_wallet);
  const newest = useAppSelector(({ userReducer }) => userReducer.app_details.version_number) ?? 0;
  const installed = buildNumber();
  const [isLeaving, setLeaving] = useState(false);
  const { isBusy, run } = useTask();

  const groups: MenuItem[][] = [
    [
      {
        name: 'Privacy',
        icon: 'privacy',
        value: visibility && capitalizeFirstLetter(visibility),
        onPress: () => push('Privacy'),
      },
      { name: 'Account', icon: 'account', onPress: () => push('Account') },
    ],
    [
      { name: 'Past bookings', icon: 'past_bookings', onPress: () => push('PastBookings') },
      {
        name: 'Refunds',
        icon: 'refundMethodicon',
        onPress: () => {
          push(hasWallet ? 'Refund' : 'old_Refund');
          dispatch(storeMixPanelEvent('Settings - Refunds'));
        },
      },
      ...(hasWallet ? [refundMethods] : []),
      {
        name: 'Support',
        icon: 'support',
        onPress: () => {
          openChat({ support: 'general' });
          dispatch(storeMixPanelEvent('Settings - Support'));
        },
      },
    ],
    [
      { name: 'Terms of use', icon: 'terms_conditions', onPress: () => push('TermsandPrivacy') },
      { name: 'Privacy Policy', icon: 'privacy_policy', onPress: () => push('PrivacyPolicy') },
      { name: 'Logout', icon: 'logout', onPress: () => setLeaving(true) },
    ],
  ];

  const logOut = () =>
    run(async () => {
      // Afterwards nobody would be there to tell it of.
      dispatch(storeMixPanelEvent('Settings - Logout'));
      if (await dispatch(appLogOut(_id))) return;
      setLeaving(false);
      say('You could not be logged out. Check your internet and try again.');
    });
  const stay = () => !isBusy && setLeaving(false);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Settings" onPress={() => back()} bg={isLeaving} />
      <View scroll f={1} cStyle={styles.page}>
        {installed && newest > installed ? (
          <>
            <UpdateAvailableCard />
            <LineComponent style={styles.line} />
          </>
        ) : null}
        {groups.map((items, at) => (
          <View key={items[0].name}>
            {at > 0 && <LineComponent style={styles.line} />}
            {items.map((item) => (
              <MenuRow key={item.name} {...item} />
            ))}
          </View>
        ))}
        <View center mt={40} style={styles.footer}>
          <Picture name="logo" width={96} />
          <Text fs={15} lh={21} c={Colors.WHITE_WHITE_3}>
            {`Version ${appVersion()}`}
          </Text>
        </View>
      </View>
      <ModalComponent
        valid={isLeaving}
        heading="Sure you want to logout?"
        body_1="Stay signed in to ensure you don't miss out on games."
        button_text_1="Cancel"
        button_text_2="Yes"
        isRed
        loader={isBusy}
        cancel={stay}
        onBackPress={stay}
        continue={logOut}
      />
    </View>
  );
};

const refundMethods: MenuItem = {
  name: 'Refund methods',
  icon: 'active_refunds',
  onPress: () => push('PickCreditMethod', { from: 'settings' }),
};

const styles = StyleSheet.create({
  page: { paddingTop: 28, paddingBottom: 50 },
  line: { margin: 16 },
  footer: { gap: 12 },
});

export default Settings;
