import { useEffect } from 'react';
import { isHost } from '@/domain/games';
import type { Game } from '@/domain/records';
import { gameLink } from '@/domain/shareLinks';
import { changePosting } from '@/features/games/pageActions';
import { back, go, push, useParams } from '@/platform/navigation';
import { type ShareTarget, share } from '@/platform/sharing';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { FeedPageLoad } from '@/store/actions/games';
import { loadToast } from '@/store/actions/toasts';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LineComponent } from '@/ui/LineComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { SearchBar } from '@/ui/SearchBar';
import { Toasts } from '@/ui/Toasts';
import { Colors, List, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { useTask } from '@/ui/useTask';
import { canInvite, isOffered } from './inviteRules';
import { useShare } from './useShare';
import { CommonButton } from './widgets/CommonButton';
import { GameInviteRow } from './widgets/GameInviteRow';
import { InviteHint } from './widgets/InviteHint';
import { PostLumo } from './widgets/PostLumo';
import { ShareSheetShimmer } from './widgets/ShareSheetShimmer';
import { ShoutoutCard } from './widgets/ShoutoutCard';
import { SocialLink } from './widgets/SocialLink';

/** Spreads one game: by its link, on the feed, and by inviting followers and clubs. */
const ShareNew = () => {
  const { gameId, share_page = true } = useParams('ShareNew');
  const dispatch = useAppDispatch();
  const { toasts, toggle_toast } = useAppSelector(({ commonReducer }) => commonReducer);
  const { game, post, isShoutoutGiven, targets, userId, isLoaded, failure, load } = useShare(gameId);
  const posting = useTask();

  useEffect(
    () => () => {
      dispatch(loadToast(false));
    },
    [],
  );

  const finish = () => {
    dispatch(FeedPageLoad(true));
    go('Lumo');
  };

  const isOwn = game !== undefined && isHost(game, userId);
  const mayInvite = useAsOfNow((now) => game !== undefined && canInvite(game, userId, now));
  const postId = game?.feed ? post?._id : undefined;

  const tell = (event: string, { name, _id }: Game) =>
    dispatch(storeMixPanelEvent(event, { 'Game name': name, 'Game ID': _id }));

  const send = (shared: Game, target: ShareTarget) => {
    share(gameLink(shared), target);
    tell(events[target], shared);
  };

  const search = (shared: Game) => {
    push('ShareSearchScreenNew', { gameId });
    tell('Search Players to Invite', shared);
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={game?.name} onPress={() => back()} />
      {isLoaded && game ? (
        <List
          data={mayInvite ? targets.filter((target) => isOffered(target, game, userId)) : []}
          keyExtractor={({ _id }) => _id}
          keyboardShouldPersistTaps="handled"
          headerComponent={
            <>
              <SocialLink handleShare={(target) => send(game, target)} />
              {(isOwn || postId || mayInvite) && <LineComponent style={styles.line} />}
              {isOwn && (
                <PostLumo
                  game={game}
                  onChange={(isPosted) => posting.run(() => dispatch(changePosting(game, isPosted)))}
                />
              )}
              {!isOwn && postId && <ShoutoutCard game={game} postId={postId} isGiven={isShoutoutGiven} />}
              {(isOwn || postId) && <LineComponent style={styles.secondLine} />}
              {mayInvite && (
                <View mh={16} mt={28} mb={32}>
                  <SearchBar placeholder="Search for players and clubs" setFocus={() => search(game)} />
                </View>
              )}
            </>
          }
          renderItem={({ item }) => <GameInviteRow gameId={gameId} item={item} />}
          separatorComponent={Gap}
          emptyComponent={
            mayInvite ? (
              <InviteHint title="No followers!" text="Lumoies you follow will start appearing here" />
            ) : undefined
          }
          footerComponent={<View h={150} />}
        />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <ShareSheetShimmer />
      )}
      {isLoaded && share_page && <CommonButton finish={finish} />}
      {(toasts.icon !== 'toastLumo' || toggle_toast) && <Toasts />}
      {posting.isBusy && <LoadingCover />}
    </View>
  );
};

export default ShareNew;

const Gap = () => <View h={28} />;

const events: Record<ShareTarget, string> = {
  WHATSAPP: 'WHATSAPP Invite',
  SMS: 'SMS Invite',
  copy_link: 'Copy Invite Link',
  share: 'Share Via',
};

const styles = {
  line: { marginTop: 20, marginHorizontal: 16 },
  secondLine: { marginHorizontal: 16 },
};
