/*
 * Lets the host tick players as no-shows and then goes on to the page that splits the bill, which
 * differs for games of the older kind. Newly ticked players are sent to the server after a
 * confirmation; with none of them the host goes straight on. The ticks live in this component,
 * while those marked earlier are read from the game on each render, and the list shows both
 * together.
 */
import { useState } from 'react';
import { isAmong, isNoShow, isOfOlderKind } from '@/domain/games';
import type { Game, GamePlayer } from '@/domain/records';
import { markNoShows } from '@/features/games/pageActions';
import { back, replace, thisScreen, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { useOwnGame } from '@/store/useOwnGame';
import { callToAction } from '@/ui/gradient';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { ModalComponent } from '@/ui/ModalComponent';
import { Picture } from '@/ui/Picture';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { PickList } from './widgets/PickList';

/** Before a bill is split, the host marks who didn't turn up. */
const PlayerNoShow = () => {
  // A game that is at hand is shown even if loading has failed; the failure or the placeholder
  // appears only without one.
  const { game, failure, load } = useOwnGame(useParams('PlayerNoShow').gameId);
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Initiate payment" onPress={() => back()} />
      {game && <Players game={game} />}
      {!game && (failure ? <LoadFailed message={failure} onRetry={load} /> : <Placeholder />)}
    </View>
  );
};

export default PlayerNoShow;

const Placeholder = () => (
  <View ph={16} pt={32}>
    <SearchShimmer />
  </View>
);

const Players = ({ game }: { game: Game }) => {
  const dispatch = useAppDispatch();
  const [picked, setPicked] = useState<string[]>([]);
  const [isAsking, setAsking] = useState(false);
  const { isBusy, run } = useTask();
  const players = game.users.filter(({ _id }) => !isAmong(game.host, _id));
  // Already no-shows in the game, so they stay ticked whatever is tapped. With a marked, and a, b
  // and a departed x picked, toMark is just b.
  const marked = players.filter(({ _id }) => isNoShow(game, _id)).map(({ _id }) => _id);
  // One of them may have left, or was marked by another host.
  const toMark = players.map(({ _id }) => _id).filter((id) => picked.includes(id) && !marked.includes(id));

  // A tap on someone already marked does change picked, but toMark filters the id out, so nothing
  // is sent for them and their tick stays.
  const pick = ({ _id }: GamePlayer) =>
    setPicked(picked.includes(_id) ? picked.filter((id) => id !== _id) : [...picked, _id]);
  // Replaces this page instead of stacking on it, so going back from the bill doesn't lead here
  // again.
  const goOn = () =>
    replace(isOfOlderKind(game) ? 'OldInitiatePayment' : 'InitiatePayment', { gameId: game._id });
  const mark = () =>
    run(async () => {
      // Taken before the request, because the host may leave while it runs. Without this check a
      // late answer would replace whatever page they are on by then.
      const isStillOpen = thisScreen();
      const answer = await dispatch(markNoShows(game, toMark));
      if (answer.ok && isStillOpen()) goOn();
      return answer;
    });

  return (
    <>
      <PickList
        heading="Mark players as no-show."
        people={players}
        picked={[...marked, ...toMark]}
        onPick={pick}
        renderMark={(isPicked) => <Picture name={isPicked ? 'no_show_1' : 'no_show_toggle'} width={26} />}
        button="Mark no-show"
        colors={callToAction}
        onDone={() => (toMark.length > 0 ? setAsking(true) : goOn())}
      />
      {isBusy && <LoadingCover />}
      <ModalComponent
        valid={isAsking}
        heading="Mark as no-show?"
        body_1="Their shares will be deducted from the bill & they will not be allowed to pay further."
        button_text_1="Cancel"
        button_text_2="Yes"
        cancel={() => setAsking(false)}
        continue={() => {
          // The question is closed before the request starts, so it neither covers the loading
          // state nor can be answered twice.
          setAsking(false);
          mark();
        }}
        onBackPress={() => setAsking(false)}
      />
    </>
  );
};
