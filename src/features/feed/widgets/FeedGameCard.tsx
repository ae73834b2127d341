import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isAmong } from '@/domain/games';
import type { ListedGame } from '@/domain/records';
import { daysFromToday } from '@/domain/time';
import { openGame } from '@/doors/game';
import { gameEvent } from '@/features/games/events';
import { DescriptionView } from '@/features/games/widgets/DescriptionView';
import { HostedGameCard } from '@/features/hosting/widgets/HostedGameCard';
import { nextStep, stepButtons } from '@/features/joining/rules';
import type { JoinFlow } from '@/features/joining/useJoinFlow';
import { push } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { Button } from '@/ui/Button';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { inviteLine, invitingOnes, postOf, postPage, shoutoutLine, startsIn } from '../rules';
import { CommentView } from './CommentView';
import { GameOptions } from './GameOptions';
import { HostLine } from './HostLine';
import { PrivateNotice } from './PrivateNotice';
import { ShoutoutButton } from './ShoutoutButton';

interface FeedGameCardProps {
  item: ListedGame;
  /** The screen's way into its games. */
  flow: JoinFlow;
  /** When the list that brought the game was asked for. */
  askedAt: number;
  onDeclined: () => void;
}

/** A public game with all that a player can do about it right here. */
export const FeedGameCard = ({ item, flow, askedAt, onDeclined }: FeedGameCardProps) => {
  const dispatch = useAppDispatch();
  const user = useUser();
  const [isExplained, setExplained] = useState(false);
  const { name, private_game, invite = [], feed_type } = item;
  const post = postOf(item);
  const comments = post?.comments ?? item.comments;
  const isYourGame = isAmong(item.users, user._id);
  const isInvited = invite.length > 0;
  const waiting = useAppSelector(({ gameReducer }) => gameReducer.games[item._id]?.waiting);
  const isWaiting =
    waiting && askedAt <= waiting.since ? waiting.isWaiting : isAmong(item.waitlist, user._id);
  const game = { ...item, waitlist: isWaiting ? [user._id] : [] };
  const step = nextStep(game, user._id, isInvited ? 'invited' : undefined);
  const action = cardTexts[step] ?? stepButtons[step].text;
  const isAsking = step === 'request' || step === 'request_invite';

  const report = (event: string) =>
    dispatch(storeMixPanelEvent(event, { 'Game name': name, 'Game ID': item._id, From: 'Lumo' }));
  const open = () => {
    openGame(item, user._id);
    if (!isYourGame) dispatch(gameEvent('Game Profile Page', item, { From: 'Lumo' }));
  };
  const share = () => {
    push('ShareNew', { share_page: false, gameId: item._id });
    report('Invite Players - Share Sheet');
  };
  const comment = () => {
    push('PostComments', { game: postPage(item) });
    report(comments ? 'View Comments' : 'Write a comment');
  };

  return (
    <View testID={`card of ${name}`} style={styles.card}>
      <Reason item={item} />
      <View>
        <View row style={styles.head}>
          <View f={1}>
            <HostLine host={item.host[0]} isUnread={feed_type === 'game_invite' && !item.read_status}>
              <TimeToGo start={item.start_time} />
            </HostLine>
          </View>
          <View center h={42}>
            <GameOptions game={item} isInvited={isInvited} onDeclined={onDeclined} />
          </View>
        </View>
        <View onPress={open} ao={0.9} testID={`game ${name}`}>
          <HostedGameCard game={item} game_drop_toggle />
        </View>
      </View>
      <View row ai="center" style={styles.actions}>
        {post && !private_game && <ShoutoutButton post={post} game={item} askedAt={askedAt} />}
        {!isYourGame && (
          <Button
            text={action}
            aria-label={`${action} ${name}`}
            w={step === 'join' ? 89 : 134}
            actionActive={step === 'leave_waitlist'}
            tc={step === 'leave_waitlist' ? '#E5737C' : undefined}
            // Who must ask the host first reads more about the game.
            onPress={() => (isAsking ? open() : flow.press(item, step))}
          />
        )}
        {private_game ? (
          <Button
            text="🤐 Private"
            actionActive
            w={104}
            onPress={() => setExplained(true)}
            style={styles.end}
          />
        ) : (
          <Button
            icon="game_send"
            actionActive
            w={64}
            testID="invite"
            aria-label={`Invite to ${name}`}
            onPress={share}
          />
        )}
      </View>
      <DescriptionView item={{ game: item }} lowerCase />
      <CommentView game={name} commentsCount={comments} onPressComment={comment} />
      <PrivateNotice isVisible={isExplained} close={() => setExplained(false)} />
    </View>
  );
};

/** In the room of a card the words are shorter. */
const cardTexts: Partial<Record<ReturnType<typeof nextStep>, string>> = {
  join_waitlist: 'Join waitlist',
  leave_waitlist: 'Leave waitlist',
};

/** Who brings the game to the player: those who invite them, or friends who recommend it. */
const Reason = ({ item }: { item: ListedGame }) => {
  const user = useUser();
  const inviting = invitingOnes(item.invite ?? []);
  const post = postPage(item);
  if (inviting.length > 0)
    return (
      <Line
        icon="Invites"
        text={inviteLine(inviting)}
        onPress={
          inviting.length > 1
            ? () => push('Shoutouts', { game: post, type: 'invites', inviters: inviting })
            : undefined
        }
      />
    );
  const text = shoutoutLine(item, user);
  const isOne = (item.shoutouts?.length ?? 0) < 2;
  return text ? (
    <Line
      icon="Shoutout-on"
      text={text}
      onPress={isOne ? undefined : () => push('Shoutouts', { game: post, type: 'feed' })}
    />
  ) : null;
};

const Line = ({ icon, text, onPress }: { icon: string; text: string; onPress?: () => void }) => (
  <View row ai="center" onPress={onPress} hitSlop={8} testID="reason" style={{ gap: 8 }}>
    <Picture name={icon} width={15} />
    <Text numberOfLines={1} f={1} style={styles.reason}>
      {text}
    </Text>
  </View>
);

const TimeToGo = ({ start }: { start: string }) => {
  const text = useAsOfNow((now) => startsIn(start, now));
  const isToday = useAsOfNow((now) => daysFromToday(start, now) === 0);
  if (!text) return null;
  return (
    <View center style={styles.time}>
      <Text style={[styles.timeText, isToday && styles.soon]}>{text}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 24, gap: 16 },
  head: { gap: 10 },
  reason: { fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_2_5 },
  time: { height: 30, paddingHorizontal: 12, borderRadius: 15, backgroundColor: '#1C1E21' },
  timeText: { fontFamily: 'Nexa-TextBold', fontSize: 13, lineHeight: 18, color: Colors.WHITE_WHITE_1 },
  soon: { color: '#FF7E7E' },
  actions: { gap: 10 },
  end: { marginLeft: 'auto' },
});
