import { useState } from 'react';
import { isAmong } from '@/domain/games';
import type { ListedGame } from '@/domain/records';
import { gameLink } from '@/domain/shareLinks';
import { openChat } from '@/doors/chat';
import { push } from '@/platform/navigation';
import { share } from '@/platform/sharing';
import { say } from '@/platform/shortMessage';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';
import { useOnceGone } from '@/ui/useOnceGone';
import { useTask } from '@/ui/useTask';
import { declineGame } from '../actions';
import { postOf, postPage } from '../rules';
import { GameDeclinePopup } from './GameDeclinePopup';
import { GameOptionsPopup } from './GameOptionsPopup';

interface GameOptionsProps {
  game: ListedGame;
  /** Whoever is invited can decline. */
  isInvited?: boolean;
  onDeclined?: () => void;
}

/** The three dots in the head of a game's card, and what they open. */
export const GameOptions = ({ game, isInvited = false, onDeclined }: GameOptionsProps) => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const [sheet, setSheet] = useState<'options' | 'decline'>();
  const shareSheet = useOnceGone();
  const { run } = useTask();
  const close = () => setSheet(undefined);
  const [host] = game.host;
  const isYourGame = isAmong(game.users, userId);
  const hasShoutouts = !game.private_game && Boolean(postOf(game)?.shoutouts?.length);

  const write = () => openChat({ selectedUser: host, newChat: true });
  const send = () => {
    share(gameLink(game));
    const details = { 'Game name': game.name, 'Game ID': game._id, From: 'Lumo' };
    dispatch(storeMixPanelEvent('Invite Players - Share Sheet', details));
  };
  const decline = () =>
    run(async () => {
      close();
      const answer = await dispatch(declineGame(game._id));
      if (answer.ok) onDeclined?.();
      else say(answer.message);
      return answer;
    });

  return (
    <>
      <View
        onPress={() => setSheet('options')}
        hitSlop={10}
        testID={`options of ${game.name}`}
        aria-label={`Options of ${game.name}`}
      >
        <Picture name="options" width={22} />
      </View>
      <GameOptionsPopup
        isVisible={sheet === 'options'}
        closeModal={close}
        onGone={shareSheet.onGone}
        handle={host?.handle ?? ''}
        messageUser={host && !isYourGame ? write : undefined}
        viewShoutouts={
          hasShoutouts ? () => push('Shoutouts', { game: postPage(game), type: 'feed' }) : undefined
        }
        onPressShare={() => shareSheet.open(send)}
        decline={isInvited && !isYourGame ? () => setSheet('decline') : undefined}
      />
      <GameDeclinePopup
        isVisible={sheet === 'decline'}
        isPrivate={game.private_game}
        closeModal={close}
        onPress={decline}
      />
    </>
  );
};
