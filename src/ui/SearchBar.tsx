import { useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { Picture } from './Picture';
import { plainField } from './plainField';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

interface SearchBarProps extends Omit<TextInputProps, 'style'> {
  /** The open form, a field that takes the keyboard at once. The closed one is a button that looks like it. */
  focused?: boolean;
  /** Of the closed form: opens the search. */
  setFocus?: () => void;
  /** The text of the open form; without it the field keeps what is typed. */
  value?: string;
  /** Offers a cross while there is a text. */
  handleClear?: () => void;
}

/** The pill to search with. Whatever else it is given goes to the open form's text field. */
export const SearchBar = ({
  placeholder = 'Venues, Lumoies and Clubs',
  focused = false,
  setFocus,
  testID = 'search',
  ...field
}: SearchBarProps) =>
  focused ? (
    <OpenBar {...field} placeholder={placeholder} testID={testID} />
  ) : (
    <View
      row
      ai="center"
      onPress={() => setFocus?.()}
      testID={testID}
      // The magnifier says so to those who see it.
      aria-label={placeholder.startsWith('Search') ? placeholder : `Search ${placeholder}`}
      style={styles.pill}
    >
      <Picture name="search_icon" width={20} />
      <Text numberOfLines={1} style={[styles.text, styles.placeholder]}>
        {placeholder}
      </Text>
    </View>
  );

const OpenBar = ({ value, handleClear, onChangeText, testID, ...field }: SearchBarProps) => {
  const [typed, setTyped] = useState('');
  const [isActive, setActive] = useState(true);
  const input = useRef<TextInput>(null);

  const clear = () => {
    handleClear?.();
    // In the browser the press took the keyboard away.
    input.current?.focus();
  };

  return (
    <View row ai="center" style={[styles.pill, isActive && styles.active]}>
      <Picture name="search_icon" width={20} tint={value ? Colors.WHITE_WHITE_1 : Colors.WHITE_2_5} />
      <View f={1} h="100%">
        {(value ?? typed) === '' && (
          <Text aria-hidden numberOfLines={1} style={[styles.text, styles.placeholder, styles.hint]}>
            {field.placeholder}
          </Text>
        )}
        <TextInput
          ref={input}
          autoFocus
          value={value}
          testID={testID}
          // The field's own hint would end within a letter on narrow phones.
          placeholderTextColor="transparent"
          aria-label={field.placeholder}
          selectionColor={Colors.BLUE_BLUE_1}
          autoCorrect={false}
          allowFontScaling={false}
          keyboardAppearance="dark"
          underlineColorAndroid="transparent"
          disableFullscreenUI
          returnKeyType="search"
          onFocus={() => setActive(true)}
          onBlur={() => setActive(false)}
          onChangeText={(text) => {
            setTyped(text);
            onChangeText?.(text);
          }}
          {...field}
          style={[styles.text, styles.field]}
        />
      </View>
      {value && handleClear ? (
        <View onPress={clear} testID="clear-search" aria-label="Clear" hitSlop={16}>
          <Picture name="close-circle-small" width={20} />
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  pill: {
    height: 46,
    paddingHorizontal: 16,
    gap: 10,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 23,
    backgroundColor: '#1C1E21',
  },
  active: { borderColor: Colors.BLUE_BLUE_1 },
  text: { flex: 1, fontFamily: 'Nexa-TextRegular', fontSize: 16, color: Colors.WHITE_WHITE_1 },
  placeholder: { lineHeight: 22, color: Colors.WHITE_WHITE_3 },
  field: {
    ...plainField,
    padding: 0,
  },
  // A press goes through it to the field.
  hint: { position: 'absolute', top: 11, left: 0, right: 0, pointerEvents: 'none' },
});
