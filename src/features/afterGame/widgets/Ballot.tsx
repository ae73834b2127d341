import { useState } from 'react';
import { playedWith } from '@/domain/games';
import type { Game, GamePlayer, MvpVotes } from '@/domain/records';
import { votedFor } from '@/domain/votes';
import { push } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { GradientButton } from '@/ui/GradientButton';
import { gold } from '@/ui/gradient';
import { LoadingCover } from '@/ui/LoadingCover';
import { Picture } from '@/ui/Picture';
import { List, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { voteForPlayerMvp } from '../actions';
import { MvpPlayerItem } from './MvpPlayerItem';

interface BallotProps {
  game: Game;
  votes: MvpVotes;
  userId: string;
  onVoted: () => void;
}

/** The others who came, one of whom can be crowned. */
export const Ballot = ({ game, votes, userId, onVoted }: BallotProps) => {
  const dispatch = useAppDispatch();
  const { isBusy, failure, run } = useTask();
  // Until the player picks somebody, it is whom they have voted for.
  const [picked = votedFor(votes, userId)?._id, setPicked] = useState<string>();
  const others = playedWith(game, userId);
  const isReady = others.some(({ _id }) => _id === picked);

  const vote = () =>
    run(async () => {
      if (!picked) return;
      const answer = await dispatch(voteForPlayerMvp(game._id, picked));
      if (answer.ok) onVoted();
      return answer;
    });

  const drawPlayer = ({ item: { _id, handle, name, profile_picture } }: { item: GamePlayer }) => {
    const isPicked = _id === picked;
    return (
      <View row mb={20}>
        <MvpPlayerItem
          imageUrl={profile_picture}
          nickName={handle}
          name={name}
          right={
            <View center w={38} h={38} br={19} bg="#262119">
              <Picture name={isPicked ? 'mvp_icon_1' : 'no_mvp'} width={22} />
            </View>
          }
          role="radio"
          aria-checked={isPicked}
          onPress={() => setPicked(isPicked ? '' : _id)}
          onProfilePress={() => push('UserProfile', { user_id: _id })}
          testID={`player-${handle}`}
        />
      </View>
    );
  };

  return (
    <>
      <List
        data={others}
        keyExtractor={({ _id }) => _id}
        renderItem={drawPlayer}
        ccStyle={{ paddingHorizontal: 16, paddingTop: 24, paddingBottom: 200 }}
      />
      <GradientButton
        button_text="Vote"
        isActive={isReady}
        colors={gold}
        onPress={isReady ? vote : undefined}
      />
      {failure ? <ErrorBanner key={failure} text={failure} /> : null}
      {isBusy && <LoadingCover />}
    </>
  );
};
