import { useAppSelector } from '@/store/hooks';
import { keyboardDismissMode } from '@/ui/keyboard';
import { RowList } from '@/ui/RowList';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { SwipeTabs } from '@/ui/SwipeTabs';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { type SearchRow, searchRows } from '../searchRows';
import { SearchItem, searchItemHeight } from './SearchItem';

type SearchResultsProps = {
  text: string;
  isSearching: boolean;
  onOpen: (row: SearchRow) => void;
};

export const SearchResults = ({ text, isSearching, onOpen }: SearchResultsProps) => {
  const found = useAppSelector(({ userReducer }) => userReducer);

  const content = (rows: SearchRow[], place: string) => {
    if (isSearching)
      return (
        <View ph={16} pt={20}>
          <SearchShimmer />
        </View>
      );
    if (rows.length === 0)
      return (
        <View ai="center" ph={32} pt={120}>
          <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
            Uh-oh!
          </Text>
          <Text
            // Of several pages, only the first one says aloud that it has nothing.
            role={place ? undefined : 'status'}
            ta="center"
            mt={12}
            c={Colors.WHITE_2_5}
            style={Typo.BODY_NEXA_TEXT_REGULAR_16}
          >
            {`No results for "${text}"${place}. Please try something else.`}
          </Text>
        </View>
      );
    return (
      <RowList
        rows={rows}
        keyOf={({ entry }) => entry._id}
        heightOf={() => searchItemHeight}
        renderRow={(row) => <SearchItem row={row} onPress={() => onOpen(row)} />}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode={keyboardDismissMode}
      />
    );
  };

  return (
    <SwipeTabs
      tabs={[
        { title: 'Top', content: content(searchRows(found.search_top_res), '') },
        { title: 'Venues', content: content(searchRows(found.search_venue_res), ' in Venues') },
        { title: 'Lumo-ies', content: content(searchRows(found.search_user_res), ' in Lumo-ies') },
        { title: 'Clubs', content: content(searchRows(found.search_club_res), ' in Clubs') },
      ]}
    />
  );
};
