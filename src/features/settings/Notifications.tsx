import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { NotificationPreference } from '@/domain/records';
import { back } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { latestAbout } from '@/store/actions/latest';
import { fetchPreference, updatePreference } from '@/store/actions/preferences';
import { Divider } from '@/ui/Divider';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { ModalComponent } from '@/ui/ModalComponent';
import { SwitchComponent } from '@/ui/SwitchComponent';
import { Colors, Loader, Text, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { subHeading } from './subHeading';

type Switches = Partial<Record<NotificationPreference, boolean>>;

const newPress = latestAbout();

/** What the player would rather not be told: a switch that is on keeps its kind silent. */
const Notifications = () => {
  const { data, failure, load } = useLoad(fetchPreference);
  const [saved, setSaved] = useState<Switches>({});
  /** What the backend hasn't answered yet. */
  const [pressed, setPressed] = useState<Switches>({});
  const isOn = (name: NotificationPreference) =>
    Boolean(pressed[name] ?? saved[name] ?? data?.notifications[name]);
  const [asked, setAsked] = useState<NotificationPreference>();

  const turn = async (name: NotificationPreference, value: boolean) => {
    const isLatest = newPress(name);
    setPressed((held) => ({ ...held, [name]: value }));
    const answer = await updatePreference({ [name]: value });
    if (answer.ok) setSaved((held) => ({ ...held, [name]: value }));
    if (!isLatest()) return;
    setPressed((held) => ({ ...held, [name]: undefined }));
    if (!answer.ok) say(answer.message);
  };
  const close = () => setAsked(undefined);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Notifications" onPress={() => back()} bg={Boolean(asked)} />
      {data ? (
        <View scroll f={1} cStyle={styles.page}>
          {groups.map(({ title, rows }, at) => (
            <View key={title} style={styles.group}>
              {at > 0 && <Divider />}
              <Text role="heading" style={subHeading}>
                {title}
              </Text>
              {rows.map(({ type, name, subtitle }) => (
                <View key={type} row ai="center" style={{ gap: 20 }}>
                  <View f={1}>
                    <Text ff="Nexa-Bold" fs={16} lh={24} c={Colors.WHITE_WHITE_1}>
                      {name}
                    </Text>
                    <Text fs={15} lh={21} c={Colors.WHITE_WHITE_3}>
                      {subtitle}
                    </Text>
                  </View>
                  <View>
                    <SwitchComponent
                      label={name}
                      value={isOn(type)}
                      toggleVisible={asked}
                      onChange={() => (isOn(type) ? turn(type, false) : setAsked(type))}
                    />
                  </View>
                </View>
              ))}
            </View>
          ))}
        </View>
      ) : (
        <View f={1} center>
          {failure ? <LoadFailed message={failure} onRetry={load} /> : <Loader />}
        </View>
      )}
      <ModalComponent
        valid={Boolean(asked)}
        heading="Are you sure?"
        body_1="You’ll be able to see new notifications when you open the app."
        body_2="You won’t get push notifications for any messages sent on Zendaro."
        button_text_1="Cancel"
        button_text_2="Yes"
        cancel={close}
        onBackPress={close}
        continue={() => {
          close();
          if (asked) turn(asked, true);
        }}
      />
    </View>
  );
};

interface Group {
  title: string;
  rows: { type: NotificationPreference; name: string; subtitle: string }[];
}

const groups: Group[] = [
  {
    title: 'PUSH NOTIFICATIONS',
    rows: [
      {
        type: 'follows',
        name: 'Following & Followers',
        subtitle: 'Get notified for all follow & following requests',
      },
      {
        type: 'shoutout',
        name: 'Shoutouts',
        subtitle: 'Get notified when lumoies give shoutouts to your game',
      },
      {
        type: 'comments',
        name: 'Comments',
        subtitle: 'Get notified when lumoies comment on your game',
      },
    ],
  },
  {
    title: 'OTHER NOTIFICATIONS',
    rows: [
      {
        type: 'emailReceipts',
        name: 'Email Receipts',
        subtitle: 'Get updates on your bookings receipts and more',
      },
      {
        type: 'smsReceipts',
        name: 'SMS Receipts',
        subtitle: 'Get updates on your bookings receipts and more.',
      },
    ],
  },
];

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 28, paddingBottom: 60, gap: 32 },
  group: { gap: 28 },
});

export default Notifications;
