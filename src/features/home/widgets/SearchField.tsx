import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, View } from '@/ui/UiKit';

interface SearchFieldProps {
  text: string;
  placeholder: string;
  onChange: (text: string) => void;
}

/** The keyboard is up when its screen opens. */
export const SearchField = ({ text, placeholder, onChange }: SearchFieldProps) => {
  const [isFocused, setFocused] = useState(true);
  return (
    <View row ai="center" style={[styles.box, isFocused && styles.focused]}>
      <Picture name="search_icon" width={20} />
      <TextInput
        autoFocus
        value={text}
        onChangeText={onChange}
        placeholder={placeholder}
        placeholderTextColor={Colors.WHITE_WHITE_3}
        accessibilityLabel="search-place"
        testID="search-place"
        autoCorrect={false}
        allowFontScaling={false}
        keyboardAppearance="dark"
        returnKeyType="search"
        selectionColor={Colors.BLUE_BLUE_1}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
      />
      {text ? (
        <View testID="clear-search" hitSlop={12} onPress={() => onChange('')}>
          <Picture name="close-circle-small" width={20} />
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    height: 48,
    marginHorizontal: 16,
    marginTop: 20,
    paddingHorizontal: 18,
    gap: 10,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 24,
    backgroundColor: '#1C1E21',
  },
  focused: { borderColor: Colors.BLUE_BLUE_1 },
  input: {
    flex: 1,
    // Lets the browser's field grow narrower than its usual width.
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    color: Colors.WHITE_WHITE_1,
    // The box shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
