import { LinearGradient } from 'expo-linear-gradient';
import { use } from 'react';
import { StatusBar, TextInput } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { BackArrow } from './BackArrow';
import { Colors } from './theme';

interface SearchHeaderProps {
  backAction?: () => void;
  /** Told the whole text after every change, as it was typed. */
  onChangeText?: (text: string) => void;
  /** The text, where the caller owns it. */
  search?: string;
}

/** A header to search with: the keyboard opens along with it. */
export const SearchHeader = ({ backAction, onChangeText, search }: SearchHeaderProps) => {
  const top = use(SafeAreaInsetsContext)?.top ?? 0;
  return (
    <LinearGradient
      colors={[Colors.BLACK_BG_BLACK, 'rgba(12, 12, 13, 0)']}
      locations={[0.8, 0.9]}
      style={[styles.header, { paddingTop: Math.max(36, top) }]}
    >
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <BackArrow onPress={backAction} />
      <TextInput
        testID="mobileTextBox"
        accessibilityLabel="mobileTextBox"
        value={search}
        onChangeText={onChangeText}
        placeholder="Search for players and clubs"
        placeholderTextColor={Colors.WHITE_WHITE_3}
        maxLength={30}
        autoFocus
        allowFontScaling={false}
        keyboardAppearance="dark"
        underlineColorAndroid="transparent"
        disableFullscreenUI
        returnKeyType="search"
        style={styles.field}
      />
    </LinearGradient>
  );
};

const styles = {
  header: { height: 116, flexDirection: 'row', alignItems: 'center' },
  field: {
    flex: 1,
    minWidth: 0,
    height: 46,
    marginRight: 16,
    paddingHorizontal: 18,
    paddingVertical: 0,
    borderRadius: 30,
    backgroundColor: '#1C1E21',
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    lineHeight: 24,
    color: Colors.WHITE_WHITE_1,
  },
} as const;
