import { useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { isAmong } from '@/domain/games';
import type { AnyGame, FeedPost } from '@/domain/records';
import { say } from '@/platform/shortMessage';
import { wait } from '@/platform/wait';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { Colors, Text, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { giveShoutoutToPost } from '../actions';
import { ShoutoutAnimation } from './ShoutoutAnimation';

interface ShoutoutButtonProps {
  post: Pick<FeedPost, '_id' | 'shoutouts'>;
  game: Pick<AnyGame, '_id' | 'name'>;
  /** When the list that brought the post was asked for. */
  askedAt?: number;
}

interface Press {
  post: string;
  isGiven: boolean;
  /** Lists that were asked for before may not know of it. */
  until: number;
}

const duration = 800;

/** Recommends a game to the player's followers, or takes that back. It moves ahead of the reply, and back if refused. */
export const ShoutoutButton = ({ post, game, askedAt = 0 }: ShoutoutButtonProps) => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const { run } = useTask();
  const [progress] = useState(() => new Animated.Value(0));
  const [pressed, setPressed] = useState<Press>();
  const wasGiven = isAmong(post.shoutouts, userId);
  const isGiven = pressed?.post === post._id && askedAt <= pressed.until ? pressed.isGiven : wasGiven;
  const count = (post.shoutouts?.length ?? 0) + Number(isGiven) - Number(wasGiven);

  const show = (isGiven: boolean, until = Number.POSITIVE_INFINITY) =>
    setPressed({ post: post._id, isGiven, until });
  const press = () =>
    run(async () => {
      Animated.timing(progress, {
        toValue: 1,
        duration,
        easing: Easing.out(Easing.quad),
        useNativeDriver: Platform.OS !== 'web',
      }).start();
      await wait(duration);
      show(!isGiven);
      progress.stopAnimation();
      progress.setValue(0);
      const answer = await dispatch(giveShoutoutToPost(post._id, !isGiven));
      show(answer.ok ? !isGiven : isGiven, Date.now());
      if (!answer.ok) say(answer.message);
      else if (!isGiven) {
        const details = { 'Game name': game.name, 'Game ID': game._id, From: 'Lumo' };
        dispatch(storeMixPanelEvent('Shoutout Given', details));
      }
      return answer;
    });

  return (
    <View
      row
      ai="center"
      ao={1}
      onPress={press}
      hitSlop={6}
      testID="shoutout"
      aria-label={`Shoutout for ${game.name}, ${count}`}
      aria-pressed={isGiven}
      style={{ gap: 4 }}
    >
      {count > 0 && (
        <Text
          ff="Nexa-TextBold"
          fs={16}
          lh={22}
          c={isGiven ? Colors.COMPLEMENTARY_COLORS_YELLOW : Colors.WHITE_WHITE_1}
        >
          {count}
        </Text>
      )}
      <ShoutoutAnimation isGiven={isGiven} progress={progress} />
    </View>
  );
};
