import { StyleSheet } from 'react-native';
import type { AlertRecord } from '@/domain/records';
import { timeApart } from '@/domain/timeAgo';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch } from '@/store/hooks';
import { Divider } from '@/ui/Divider';
import { FaceStack } from '@/ui/FaceStack';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { type AlertKind, alertKinds, type Target, unknownKind } from '../alertKinds';
import { openAlert } from '../openAlert';
import { actors, isRead, picturesOf } from '../rules';
import { sentence } from '../sentence';
import { AlertCard } from './AlertCard';
import { AlertControls } from './AlertControls';
import { Words } from './Words';

/** One alert: whom it is about, what has happened, and what can be done about it. */
export const AlertItem = ({ alert }: { alert: AlertRecord }) => {
  const dispatch = useAppDispatch();
  const kind = alertKinds[alert.alertType] ?? unknownKind;
  const { icon, pictures, picturesOpen, opens } = kind;
  const about = pictures === 'game' || pictures === 'club' ? alert[pictures]?.name : actors(alert)[0]?.handle;
  const age = useAsOfNow((now) => alert.modified_at && timeApart(alert.modified_at, now));
  const open = (target: Target) => () => dispatch(openAlert(target, alert));

  const openSentence = (target: Target) => {
    const [actor] = actors(alert);
    if (target === 'player' && actor)
      dispatch(
        storeMixPanelEvent('Other Vesk ID', {
          'Other User Handle': actor.handle,
          'Other User Name': actor.name,
          From: 'Alerts',
        }),
      );
    dispatch(openAlert(target, alert));
  };

  return (
    <View row style={styles.row}>
      {!isRead(alert) && (
        <View accessible testID="unread" role="img" aria-label="Unread" style={styles.dot} />
      )}
      <View center style={styles.icon}>
        <Picture name={icon} width={17} />
      </View>
      <View f={1}>
        <View row ai="center" style={styles.top}>
          <View
            hitSlop={12}
            onPress={picturesOpen && open(picturesOpen)}
            testID={`picture of ${about}`}
            isEcho={picturesOpen === opens}
            aria-label={picturesOpen && `Open ${about}`}
          >
            <FaceStack
              pictures={picturesOf(pictures, alert)}
              size={40}
              overlap={14}
              ring={3}
              ground={Colors.BLACK_BG_BLACK}
              defaultImage={placeholders[pictures]}
            />
          </View>
          <Text style={styles.age}>{age}</Text>
        </View>
        <View onPress={opens && (() => openSentence(opens))}>
          <Words pieces={sentence(kind, alert)} onOpen={openSentence} />
          <AlertCard card={kind.card} alert={alert} />
        </View>
        <AlertControls kind={kind} alert={alert} />
        <Divider styles={styles.line} />
      </View>
    </View>
  );
};

const placeholders: Record<AlertKind['pictures'], string> = {
  players: 'empty_user_profile',
  player: 'empty_user_profile',
  game: 'GameIcon',
  club: 'club_empty_profile',
};

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, gap: 16 },
  dot: {
    position: 'absolute',
    left: -6,
    top: 15,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: Colors.COMPLEMENTARY_COLORS_HEART_RED,
  },
  icon: { width: 30, height: 30, marginTop: 5, borderRadius: 15, backgroundColor: '#272A2E' },
  top: { minHeight: 40, marginBottom: 10, justifyContent: 'space-between' },
  age: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
  line: { marginTop: 28, marginBottom: 24 },
});
