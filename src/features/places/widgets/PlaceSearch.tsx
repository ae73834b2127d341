import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import type { Answer } from '@/server/ask';
import { keyboardDismissMode } from '@/ui/keyboard';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchBar } from '@/ui/SearchBar';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { usePlaceSearch } from '../usePlaceSearch';
import { PickerFrame, type PickerFrameProps } from './PickerFrame';
import { PlacesShimmer } from './PlaceRow';

interface PlaceSearchProps<Found> extends Omit<PickerFrameProps, 'children'> {
  placeholder: string;
  search: (text: string) => Promise<Answer<Found[]>>;
  /** Draws what was found. */
  found: (places: Found[]) => ReactNode;
  /** Shown while too little is typed to search for. */
  children: ReactNode;
}

/** A picker that finds places by their names. */
export const PlaceSearch = <Found,>({
  placeholder,
  search: ask,
  found,
  children,
  ...frame
}: PlaceSearchProps<Found>) => {
  const { text, change, search } = usePlaceSearch(ask);

  const outcome = () => {
    if (search.state === 'idle') return children;
    if (search.state === 'searching') return <PlacesShimmer rows={2} hasTitle={false} />;
    if (search.state === 'failed')
      return <LoadFailed message={search.message} onRetry={() => change(text)} />;
    return search.places.length > 0 ? found(search.places) : <NothingFound text={text.trim()} />;
  };

  return (
    <PickerFrame {...frame}>
      <View mh={16} mt={20}>
        <SearchBar
          focused
          testID="search-place"
          placeholder={placeholder}
          value={text}
          onChangeText={change}
          handleClear={() => change('')}
        />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={keyboardDismissMode}
        contentContainerStyle={{ flexGrow: 1, paddingTop: 8, paddingBottom: 48 }}
      >
        {outcome()}
      </ScrollView>
    </PickerFrame>
  );
};

const NothingFound = ({ text }: { text: string }) => (
  <View ph={16} pt={32}>
    <Text role="status" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
      {`Couldn’t find “${text}”`}
    </Text>
    <Text mt={8} c={Colors.WHITE_2_5} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
      Try searching again using a different spelling or keyword.
    </Text>
  </View>
);

/** Whose map the places come from. */
export const PoweredBy = () => (
  <View center pv={24}>
    <Text c={Colors.WHITE_WHITE_3} fs={12} lh={16}>
      Powered by
    </Text>
    <Text mt={2} c={Colors.WHITE_2_5} ff="Nexa-ExtraBold" fs={16} lh={22}>
      MapmyIndia
    </Text>
  </View>
);
