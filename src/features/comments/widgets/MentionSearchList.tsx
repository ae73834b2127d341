/*
 * Looks up players by the name typed so far and hands the tapped one to the caller. A failure is
 * shown first, then the shimmer while searching, and otherwise the players found or a note with
 * the name.
 */
import type { PlayerSummary } from '@/domain/records';
import { EmptyRequest } from '@/ui/EmptyRequest';
import { LoadFailed } from '@/ui/LoadFailed';
import { PlayerRequestItem } from '@/ui/PlayerRequestItem';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { List, View } from '@/ui/UiKit';
import { useTermSearch } from '@/ui/useTermSearch';
import { getMentions } from '../requests';

interface MentionSearchListProps {
  /** What stands behind the "@". */
  name: string;
  /**
   * Gets the whole player; putting the mention into the text is left to the caller.
   */
  onPick: (player: PlayerSummary) => void;
}

/** The players whom the text may be about to mention. */
export const MentionSearchList = ({ name, onPick }: MentionSearchListProps) => {
  // `retry` repeats the search from the failure notice.
  const { found, failure, isSearching, retry } = useTermSearch(getMentions, name);
  if (failure) return <LoadFailed message={failure} onRetry={retry} />;
  if (isSearching)
    return (
      <View f={1} ph={16} pt={24}>
        <SearchShimmer />
      </View>
    );
  // Taps must reach a row while the keyboard is up, and the keyboard must stay for further typing.
  // The inner view lets touches through, so the outer one receives the press wherever the row is
  // hit.
  return (
    <List
      data={found}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => (
        <View ph={16} pv={10} onPress={() => onPick(item)} testID={`mention-${item.handle}`}>
          <View pointerEvents="none">
            <PlayerRequestItem
              disable
              mb={0}
              imageUrl={item.profile_picture}
              nickName={item.name}
              name={`@${item.handle}`}
            />
          </View>
        </View>
      )}
      emptyComponent={<EmptyRequest text={name} />}
      keyboardShouldPersistTaps="always"
      style={{ flex: 1 }}
      ccStyle={{ paddingVertical: 14 }}
    />
  );
};
