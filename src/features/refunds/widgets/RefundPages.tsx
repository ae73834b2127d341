import { useDeferredValue } from 'react';
import type { RefundPayout } from '@/domain/records';
import { push } from '@/platform/navigation';
import { useUserId } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { List, Loader, View } from '@/ui/UiKit';
import { usePages } from '@/ui/usePages';
import { getRefunds } from '../requests';
import { NoRefunds } from './NoRefunds';
import { RefundsItem } from './RefundsItem';
import { RefundsShimmer } from './RefundsShimmer';

export type RefundsShown = Parameters<typeof getRefunds>[0]['status'];

const pageSize = 10;

/** The player's refunds, page by page. */
export const RefundPages = ({ status }: { status: RefundsShown }) => {
  const userId = useUserId();
  const list = usePages(async (skip) => {
    const page_nu = Math.ceil(skip / pageSize);
    const answer = await getRefunds({ user_id: userId, status, pagi: { page_nu, limit: pageSize } });
    return answer.ok ? { ...answer, data: answer.data.result } : answer;
  }, pageSize);
  const { entries: refunds, hasMore, isLoading, failure, load } = list;
  // A page takes long to draw, and scrolling comes first.
  const drawn = useDeferredValue(refunds);

  if (!refunds) return failure ? <LoadFailed message={failure} onRetry={load} /> : <RefundsShimmer />;

  const open = (refund: RefundPayout) => {
    const gameId = (refund.game_id ?? refund.game)?._id;
    if (gameId) push('NewTrackRefund', { gameId, userId, refundId: refund._id, extraData: refund });
    // Of a payment that bought nothing there is no game.
    else push('RefundDetailsScreen', { _id: refund._id });
  };
  return (
    <List
      keepsPlace
      windowSize={4}
      testID="refunds"
      data={drawn ?? refunds}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => <RefundsItem item={item} handleClick={() => open(item)} />}
      onEndReached={() => hasMore && !failure && load()}
      onEndReachedThreshold={1}
      emptyComponent={<NoRefunds />}
      footerComponent={
        <View center minh={60}>
          {hasMore && isLoading && <Loader />}
          {failure ? <LoadFailed message={failure} onRetry={load} /> : null}
        </View>
      }
      ccStyle={{ flexGrow: 1, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 40, gap: 16 }}
    />
  );
};
