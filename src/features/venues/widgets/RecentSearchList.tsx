import { ScrollView } from 'react-native';
import { say } from '@/platform/shortMessage';
import { deleteAllSearchHistory, deleteSearchHistory } from '@/store/actions/search';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import type { Asking } from '@/store/store';
import { keyboardDismissMode } from '@/ui/keyboard';
import { Picture } from '@/ui/Picture';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { recentRows, type SearchRow } from '../searchRows';
import { SearchItem } from './SearchItem';

/** What the player opened from earlier searches. */
export const RecentSearchList = ({ onOpen }: { onOpen: (row: SearchRow) => void }) => {
  const dispatch = useAppDispatch();
  const user_id = useUserId();
  const { recent_search, recent_search_loading } = useAppSelector(({ userReducer }) => userReducer);
  const rows = recentRows(recent_search);

  const remove = async (removal: Asking<unknown>) => {
    const answer = await dispatch(removal);
    if (!answer.ok) say(answer.message);
  };

  if (rows.length === 0 && recent_search_loading)
    return (
      <View ph={16} pt={20}>
        <SearchShimmer type />
      </View>
    );
  if (rows.length === 0)
    return (
      <View ai="center" ph={32} pt={120}>
        <Picture name="search_icon" width={44} tint={Colors.ICON_COLORS_ICON_DARK_BLUE} />
        <Text ta="center" mt={16} c={Colors.WHITE_2_5} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
          Search for Lumo-ies, venues and clubs
        </Text>
      </View>
    );
  return (
    <ScrollView
      keyboardShouldPersistTaps="always"
      keyboardDismissMode={keyboardDismissMode}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    >
      <View row ai="center" jc="space-between" ph={16} pt={16} pb={8}>
        <Text role="heading" style={Typo.CAPITALS_NEXA_BOLD_13}>
          RECENT SEARCHES
        </Text>
        <View
          onPress={() => remove(deleteAllSearchHistory({ user_id }))}
          testID="clear-all-searches"
          hitSlop={12}
        >
          <Text c={Colors.BLUE_BLUE_1} style={Typo.C_3_SEE_ALL_NEXA_BOLD_14_1}>
            Clear All
          </Text>
        </View>
      </View>
      {rows.map((row) => (
        <SearchItem
          key={row.entry._id}
          row={row}
          onPress={() => onOpen(row)}
          onRemove={() => remove(deleteSearchHistory(row.entry._id, { user_id }))}
        />
      ))}
    </ScrollView>
  );
};

const styles = {
  list: { paddingBottom: 40 },
} as const;
