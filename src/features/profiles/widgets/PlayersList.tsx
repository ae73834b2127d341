import type { ReactElement } from 'react';
import type { FollowListEntry } from '@/domain/records';
import { EmptyNote } from '@/ui/EmptyComponent';
import { List, Loader, View } from '@/ui/UiKit';
import { useUncovering } from '../useUncovering';
import { FollowRow } from './FollowRow';

interface PlayersListProps {
  players: FollowListEntry[];
  header?: ReactElement;
  /** Stands there when nobody is. */
  empty?: [heading: string, text?: string];
}

/** Players who all came in one reply. */
export const PlayersList = ({ players, header, empty = [''] }: PlayersListProps) => {
  const { shown, hasMore, uncover } = useUncovering(players);
  const [heading, text] = empty;
  return (
    <List
      testID="player-list"
      data={shown}
      initialNumToRender={11}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => <FollowRow player={item} />}
      onEndReachedThreshold={0.2}
      onEndReached={uncover}
      ccStyle={styles.list}
      headerComponent={header}
      footerComponent={
        <View center h={100}>
          {hasMore && <Loader />}
        </View>
      }
      emptyComponent={
        <View center ph={24} pt={160}>
          <EmptyNote text={heading} subtext={text} />
        </View>
      }
    />
  );
};

const styles = { list: { paddingHorizontal: 16, paddingTop: 24, gap: 28 } } as const;
