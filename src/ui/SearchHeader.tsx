import { LinearGradient } from 'expo-linear-gradient';
import { StatusBar, StyleSheet, type TextInputProps } from 'react-native';
import { BackArrow } from './BackArrow';
import { SearchBar } from './SearchBar';
import { Colors } from './theme';
import { useInsets } from './useInsets';
import { View } from './View';

/** Whatever else it is given goes to the text field. */
interface SearchHeaderProps extends Omit<TextInputProps, 'style' | 'value'> {
  backAction?: () => void;
  /** Told the whole text after every change, as it was typed. */
  onChangeText?: (text: string) => void;
  /** The text, where the caller owns it. */
  search?: string;
}

/** A header to search with: the keyboard opens along with it. */
export const SearchHeader = ({ backAction, onChangeText, search, ...field }: SearchHeaderProps) => {
  const { top } = useInsets();
  return (
    <LinearGradient
      colors={[Colors.BLACK_BG_BLACK, 'rgba(12, 12, 13, 0)']}
      locations={[0.8, 0.9]}
      style={[styles.header, { paddingTop: Math.max(36, top) }]}
    >
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <BackArrow onPress={backAction} />
      <View f={1} mr={16}>
        <SearchBar
          focused
          testID="mobileTextBox"
          placeholder="Search for players and clubs"
          maxLength={30}
          value={search}
          onChangeText={onChangeText}
          handleClear={() => onChangeText?.('')}
          {...field}
        />
      </View>
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  header: { height: 116, flexDirection: 'row', alignItems: 'center' },
});
