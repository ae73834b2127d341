import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isAmong } from '@/domain/games';
import type { FeedPost, ListedGame, ShoutoutGiver } from '@/domain/records';
import { timeToGo } from '@/domain/timeAgo';
import { openGame } from '@/doors/game';
import { DescriptionView } from '@/features/games/widgets/DescriptionView';
import { HostedGameCard } from '@/features/hosting/widgets/HostedGameCard';
import { nextStep, stepButtons } from '@/features/joining/rules';
import type { JoinFlow } from '@/features/joining/useJoinFlow';
import { push } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { Button } from '@/ui/Button';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { postPage } from '../rules';
import { CommentView } from './CommentView';
import { GameCard } from './GameCard';
import { GameOptions } from './GameOptions';
import { PrivateNotice } from './PrivateNotice';
import { ShoutoutButton } from './ShoutoutButton';

/** A game as the earlier feed lists it. */
interface FeedEntry {
  _id: string;
  type?: 'game_invite' | string;
  /** Ids of those who have seen the invite. */
  read?: string[];
  game: ListedGame;
  feed?: FeedPost;
}

interface FeedPostCardProps {
  item: FeedEntry;
  /** The screen's way into its games. */
  flow: JoinFlow;
  /** Without it the card offers no way in. */
  joinAction?: boolean;
  /** In place of the game's own page it tells more about the game. */
  from?: 'game_details' | 'others';
  hasInvitedBy?: string;
  inviters?: ShoutoutGiver[];
}

/** Waits for a use. The earlier card of a posted game, with all that can be done about it. */
export const FeedPostCard = ({
  item,
  flow,
  joinAction = true,
  from = 'others',
  hasInvitedBy,
  inviters = [],
}: FeedPostCardProps) => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const [isExplained, setExplained] = useState(false);
  const { game, feed: post, type, read = [] } = item;
  const [host] = game.host;
  const isYourGame = isAmong(game.users, userId);
  const isInvited = type === 'game_invite';
  const step = nextStep(game, userId, isInvited ? 'invited' : undefined);
  const page = postPage(game);
  const toGo = useAsOfNow((now) => timeToGo(game.start_time, now));

  const report = (name: string) =>
    dispatch(storeMixPanelEvent(name, { 'Game name': game.name, 'Game ID': game._id, From: 'Lumo' }));
  const openHost = () => {
    push('UserProfile', { user_id: host._id });
    const player = { 'Other User Handle': host.handle, 'Other User Name': host.name };
    dispatch(storeMixPanelEvent('Other Vesk ID', { ...player, From: 'Game Profile' }));
  };
  const open = () => openGame(game, userId, { prev_page: 'lumo' });
  const invite = () => {
    push('ShareNew', { share_page: false, gameId: game._id });
    report('Invite Players - Share Sheet');
  };
  const comment = () => {
    push('PostComments', { game: page });
    report(post?.comments ? 'View Comments' : 'Write a comment');
  };

  return (
    <View style={styles.card}>
      {hasInvitedBy ? (
        <View
          row
          ai="center"
          disabled={inviters.length < 2}
          onPress={() => push('Shoutouts', { game: page, type: 'invites', inviters })}
          testID="invited by"
          style={styles.line}
        >
          <Picture name="Invites" width={14} />
          <Text style={styles.muted}>{hasInvitedBy}</Text>
        </View>
      ) : null}
      <View row ai="center" style={styles.line}>
        {isInvited && !read.includes(userId) && <View style={styles.unread} testID="unread" />}
        <View row ai="center" f={1} onPress={openHost} testID={`host ${host.handle}`} style={styles.line}>
          <CircularImage url={host.profile_picture} size={42} defaultImage="empty_user_profile" />
          <View f={1}>
            <Text numberOfLines={1} style={styles.host}>
              {host.handle.toLowerCase()}
            </Text>
            <Text style={styles.muted}>
              {`${toGo} to ${game.sport_name === 'football' ? 'kickoff' : 'game'}`}
            </Text>
          </View>
        </View>
        <GameOptions game={game} isInvited={isInvited} />
      </View>
      {from === 'game_details' ? (
        <GameCard game={game} onPress={open} />
      ) : (
        <View onPress={open} ao={0.9} testID={`game ${game.name}`}>
          <HostedGameCard game={game} />
        </View>
      )}
      <View row ai="center" style={styles.line}>
        {post && !game.private_game && <ShoutoutButton post={post} game={game} />}
        {joinAction && !isYourGame && (
          <Button
            text={stepButtons[step].text}
            aria-label={`${stepButtons[step].text} ${game.name}`}
            w={134}
            actionActive={Boolean(stepButtons[step].look)}
            tc={stepButtons[step].look === 'red' ? '#E5737C' : undefined}
            onPress={() =>
              step === 'request' || step === 'request_invite' ? open() : flow.press(game, step)
            }
          />
        )}
        {game.private_game ? (
          <Button text="🤐 Private" actionActive w={100} onPress={() => setExplained(true)} />
        ) : (
          <Button
            icon="game_send"
            actionActive
            w={64}
            testID="invite"
            aria-label={`Invite to ${game.name}`}
            onPress={invite}
          />
        )}
      </View>
      <DescriptionView item={item} lowerCase />
      <CommentView from={from} game={game.name} commentsCount={post?.comments} onPressComment={comment} />
      <PrivateNotice isVisible={isExplained} close={() => setExplained(false)} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, gap: 16 },
  line: { gap: 10 },
  unread: { width: 12, height: 12, borderRadius: 6, backgroundColor: '#EC5D69' },
  host: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  muted: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_2_5 },
});
