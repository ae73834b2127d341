import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { back } from '@/platform/navigation';
import { BackArrow } from '@/ui/BackArrow';
import { SearchBar } from '@/ui/SearchBar';
import { Colors, View } from '@/ui/UiKit';

type SearchBoxProps = {
  text: string;
  onChangeText: (text: string) => void;
};

/** The search's header: the keyboard opens along with it. */
export const SearchBox = ({ text, onChangeText }: SearchBoxProps) => (
  <LinearGradient
    colors={[Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK, 'rgba(12, 12, 13, 0)']}
    style={[styles.header, { paddingTop: Math.max(useSafeAreaInsets().top, 12) }]}
  >
    <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
    <BackArrow onPress={back} />
    <View f={1}>
      <SearchBar
        focused
        value={text}
        onChangeText={onChangeText}
        handleClear={() => onChangeText('')}
        placeholder="Search for players and clubs "
        testID="search-input"
      />
    </View>
  </LinearGradient>
);

const styles = {
  header: { flexDirection: 'row', alignItems: 'center', paddingRight: 16, paddingBottom: 10, zIndex: 1 },
} as const;
