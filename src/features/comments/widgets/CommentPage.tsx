/*
 * Shows a talk's comments beneath a head that the caller supplies, with a box to write in below.
 * The comments are read from the store through `commentsIn`; loading, posting and removing are
 * dispatched, and the list redraws from what the store then holds. While `searchedName` finds a
 * name in the draft, a search for players takes the list's place, and a pick goes back into that
 * same draft. Older pages and posting run as separate tasks, so a failed page doesn't make the box
 * busy.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { Game, GameComment } from '@/domain/records';
import { announce } from '@/platform/announce';
import { onReturn } from '@/platform/foreground';
import { back } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { onLive } from '@/server/live';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useOwnGame } from '@/store/useOwnGame';
import { AboveKeyboard } from '@/ui/AboveKeyboard';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LineComponent } from '@/ui/LineComponent';
import type { ListHandle } from '@/ui/List';
import { LoadFailed } from '@/ui/LoadFailed';
import { MovingRow } from '@/ui/MovingRow';
import { OptionList } from '@/ui/OptionList';
import { Picture } from '@/ui/Picture';
import { Colors, List, Loader, View } from '@/ui/UiKit';
import { useLoadInView } from '@/ui/useLoad';
import { useMovingRows } from '@/ui/useMovingRows';
import { useTask } from '@/ui/useTask';
import {
  type Answered,
  commentsIn,
  loadComments,
  loadOlder,
  removeComment,
  type Talk,
  writeComment,
} from '../actions';
import { searchedName } from '../rules';
import type { Writing } from '../useWriting';
import { CommentBox } from './CommentBox';
import { CommentsShimmer } from './CommentsShimmer';
import { MentionSearchList } from './MentionSearchList';

interface CommentPageProps {
  /**
   * Names the game and the set of comments: every load, post and removal here is given it.
   */
  talk: Talk;
  /** What stands there until it is read, if that is known. */
  atFirst?: GameComment[];
  /**
   * The draft belongs to the caller. The box edits it, the mention search picks into it, and a
   * successful post clears it.
   */
  writing: Writing;
  /** Whom the next reply answers. */
  answered?: Answered;
  /** What the talk is about. */
  head: (game: Game) => ReactNode;
  /** While nobody has said anything. */
  nothing: (game: Game) => ReactElement;
  /** `remove` asks whether to delete the comment. */
  renderComment: (comment: GameComment, remove: () => void) => ReactNode;
}

/** A page to read what is said about a game, or below one of its comments, and to join in. */
export const CommentPage = ({
  talk,
  atFirst,
  writing,
  answered,
  head,
  nothing,
  renderComment,
}: CommentPageProps) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  // `own` keeps the rest of the hook's result, of which the page uses `load` and `failure`.
  const { game, ...own } = useOwnGame(talk.gameId);
  const said = useAppSelector((state) => commentsIn(state, talk));
  // The store wins as soon as it holds this talk. Undefined here means that nothing is known yet,
  // which is not the same as an empty list.
  const comments = said?.list ?? atFirst;
  const rows = useMovingRows(comments ?? []);
  // The id of the comment whose deletion is being asked about. An empty string means none, and
  // keeps the option list shut.
  const [chosen, setChosen] = useState('');
  const list = useRef<ListHandle>(null);
  const older = useTask();
  const posting = useTask();
  const name = searchedName(writing.draft.text);

  // A fresh load also forgets that an older page failed, since `onEndReached` asks for nothing
  // while that failure stands.
  const { failure, load } = useLoadInView(() => {
    older.forgetFailure();
    return dispatch(loadComments(talk));
  });
  // Serves both the end of the list and the retry button below it, so both share one busy state
  // and one failure.
  const goOn = () => older.run(() => dispatch(loadOlder(talk)));
  const reload = () => {
    load();
    own.load();
  };
  // Both subscriptions last only while the page has focus: the cleanup stops them when focus goes
  // or the page unmounts.
  useEffect(() => {
    if (!isFocused) return;
    // A game that nobody has opened yet loads by itself.
    if (game) own.load();
    // Coming back to the app refreshes the game alone. A push whose route starts with "comment"
    // refreshes the game and the comments; other pushes are ignored.
    const stops = [
      onReturn(own.load),
      onLive('push', ({ data }) => data?.route?.startsWith('comment') && reload()),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [isFocused]);

  // The draft is cleared only after a good answer, so a comment that could not be sent stays in
  // the box to be tried again. The answer is returned to `posting.run`.
  const post = () =>
    posting.run(async () => {
      Keyboard.dismiss();
      const answer = await dispatch(writeComment(talk, writing.draft, answered));
      if (answer.ok) {
        writing.clear();
        announce('Comment posted');
        // At once: the row that comes in there would end a movement.
        list.current?.scrollToOffset({ offset: 0, animated: false });
      } else say(answer.message);
      return answer;
    });
  // Clearing the choice first closes the option list at once. The request still gets the right id,
  // because `chosen` in this call is the value from the render that made it.
  const remove = async () => {
    setChosen('');
    const answer = await dispatch(removeComment(talk, chosen));
    if (answer.ok) announce('Comment deleted');
    else say(answer.message);
  };

  const content = () => {
    // A failure of the game always takes over the page, but one of the comments does so only when
    // there are none to show. If 20 comments are listed and a reload fails, the 20 stay.
    const complaint = own.failure || (comments ? '' : failure);
    if (complaint) return <LoadFailed message={complaint} onRetry={reload} />;
    if (!game || !comments) return <CommentsShimmer />;
    return (
      <>
        {name ? (
          <MentionSearchList name={name} onPick={writing.pick} />
        ) : (
          <List
            ref={list}
            testID="comment-list"
            keepsPlace
            data={rows}
            keyExtractor={({ row }) => row._id}
            renderItem={({ item: { row, motion } }) => (
              <MovingRow motion={motion}>{renderComment(row, () => setChosen(row._id))}</MovingRow>
            )}
            headerComponent={
              <View pt={24} mb={12} style={{ gap: 16 }}>
                {head(game)}
                <LineComponent style={{ marginHorizontal: 16 }} />
              </View>
            }
            emptyComponent={nothing(game)}
            footerComponent={
              said?.last ? (
                <View center minh={60}>
                  {older.isBusy && <Loader />}
                  {older.failure ? <LoadFailed message={older.failure} onRetry={goOn} /> : null}
                </View>
              ) : undefined
            }
            onEndReached={() => said?.last && !older.failure && goOn()}
            keyboardShouldPersistTaps="handled"
            style={{ flex: 1 }}
            ccStyle={{ paddingBottom: 32 }}
          />
        )}
        {(answered || !game.completed) && (
          <CommentBox writing={writing} isBusy={posting.isBusy} onPost={post} />
        )}
      </>
    );
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Comments" onPress={() => back()} />
      <AboveKeyboard>{content()}</AboveKeyboard>
      <OptionList
        backdrop="rgba(24,26,28,0.75)"
        show={chosen !== ''}
        list={deleteOption}
        onClick={remove}
        cancel={() => setChosen('')}
      />
    </View>
  );
};

/**
 * Stands outside the component, so each render hands over the same array.
 */
const deleteOption = [{ id: 1, name: 'Delete comment', icon: <Picture name="delete_message" width={20} /> }];
