import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { AlertRecord } from '@/domain/records';
import { useAppDispatch } from '@/store/hooks';
import { AnswerButtons } from '@/ui/AnswerButtons';
import { FollowButton } from '@/ui/FollowButton';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, View } from '@/ui/UiKit';
import { useFollow } from '@/ui/useFollow';
import { useAlerts } from '../alertInfo';
import type { AlertKind, Target } from '../alertKinds';
import { openAlert } from '../openAlert';
import { actors } from '../rules';

/** What the player can do about an alert right in the list. */
export const AlertControls = ({ kind, alert }: { kind: AlertKind; alert: AlertRecord }) => {
  // Whoever it was about may have left Zendaro.
  const isThere = actors(alert).length > 0 || alert.game || alert.club;
  const controls = isThere && kind.controls && all[kind.controls](alert);
  return controls ? <View mt={20}>{controls}</View> : null;
};

const all: Record<NonNullable<AlertKind['controls']>, (alert: AlertRecord) => ReactNode> = {
  followBack: (alert) => <FollowBack alert={alert} />,
  followRequest: (alert) => {
    if (alert.action === 'done') return <FollowBack alert={alert} />;
    return alert.action === 'pending' && <FollowRequest alert={alert} />;
  },
  clubInvite: (alert) => alert.action === 'pending' && <ClubInvite alert={alert} />,
  gameRequests: (alert) => <Review alert={alert} opens="gameRequests" />,
  clubRequests: (alert) => alert.action !== 'done' && <Review alert={alert} opens="clubRequests" />,
};

const FollowBack = ({ alert }: { alert: AlertRecord }) => {
  const { _id = '', handle = '' } = actors(alert)[0] ?? {};
  const { text, ...button } = useFollow(_id);
  const isOpen = text === 'Follow';
  return (
    <FollowButton
      {...button}
      text={isOpen ? 'Follow Back' : text}
      testID={`follow-${handle}`}
      of={handle}
      colors={['#41474D', '#191C1F']}
      containerStyle={isOpen && styles.wide}
    />
  );
};

const FollowRequest = ({ alert }: { alert: AlertRecord }) => {
  const { actions } = useAlerts();
  const { _id = '', handle = '' } = actors(alert)[0] ?? {};
  return <AnswerButtons of={handle} onAnswer={(isYes) => actions.answerRequest(_id, isYes)} />;
};

const ClubInvite = ({ alert: { requestId = '', club } }: { alert: AlertRecord }) => {
  const { actions } = useAlerts();
  return (
    <AnswerButtons
      yes="Join"
      of={club?.name ?? ''}
      onAnswer={(isYes) => actions.answerInvite(requestId, isYes)}
    />
  );
};

const Review = ({ alert, opens }: { alert: AlertRecord; opens: Target }) => {
  const dispatch = useAppDispatch();
  const name = `Review ${(alert.game ?? alert.club)?.name}`;
  return (
    <PrimaryButton
      text="Review"
      testID={name}
      aria-label={name}
      height={36}
      textstyles={styles.text}
      style={styles.review}
      onPress={() => dispatch(openAlert(opens, alert))}
    />
  );
};

const styles = StyleSheet.create({
  wide: { width: 120 },
  review: { width: 100 },
  text: { color: Colors.WHITE_WHITE_1 },
});
