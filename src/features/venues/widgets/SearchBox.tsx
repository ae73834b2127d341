import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar, TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { back } from '@/platform/navigation';
import { BackArrow } from '@/ui/BackArrow';
import { Picture } from '@/ui/Picture';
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
    <View row style={styles.box}>
      <Picture name="search_dark_grey" width={20} />
      <TextInput
        testID="search-input"
        accessibilityLabel="search-input"
        value={text}
        onChangeText={onChangeText}
        placeholder="Search for players and clubs "
        placeholderTextColor={Colors.WHITE_WHITE_3}
        autoFocus
        autoCorrect={false}
        allowFontScaling={false}
        keyboardAppearance="dark"
        underlineColorAndroid="transparent"
        disableFullscreenUI
        returnKeyType="search"
        style={styles.field}
      />
      {text !== '' && (
        <View onPress={() => onChangeText('')} testID="clear-search" hitSlop={16}>
          <Picture name="close-circle-small" width={20} />
        </View>
      )}
    </View>
  </LinearGradient>
);

const styles = {
  header: { flexDirection: 'row', alignItems: 'center', paddingRight: 16, paddingBottom: 10, zIndex: 1 },
  box: {
    flex: 1,
    height: 46,
    paddingHorizontal: 16,
    borderRadius: 23,
    alignItems: 'center',
    gap: 10,
    backgroundColor: '#1C1E21',
  },
  field: {
    flex: 1,
    minWidth: 0,
    height: 46,
    padding: 0,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    color: Colors.WHITE_WHITE_1,
  },
} as const;
