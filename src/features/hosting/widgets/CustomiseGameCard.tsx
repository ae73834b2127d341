import { useRef } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import type { Game } from '@/domain/records';
import { formatLabel } from '@/domain/sports';
import { CircularImage } from '@/ui/CircularImage';
import { useEndWithKeyboard } from '@/ui/keyboard';
import { LineComponent } from '@/ui/LineComponent';
import { Picture } from '@/ui/Picture';
import { plainField } from '@/ui/plainField';
import { getWhiteImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import type { GameCustomisation } from '../requests';

interface CustomiseGameCardProps {
  game: Game;
  form: GameCustomisation;
  onChange: (change: Partial<GameCustomisation>) => void;
  /** A tap on the line with format and number of players. */
  handlePress: () => void;
  /** Puts the cursor into the description. */
  autoFocus?: boolean;
}

/** What the game is called, what its host says about it, and how it is played. */
export const CustomiseGameCard = ({
  game,
  form,
  onChange,
  handlePress,
  autoFocus,
}: CustomiseGameCardProps) => {
  const nameField = useRef<TextInput>(null);
  useEndWithKeyboard();
  return (
    <View mh={16} style={{ gap: 12 }}>
      <View style={styles.panel}>
        <View row ai="center" style={styles.first}>
          <CircularImage url={game.image ?? ''} size={44} defaultImage="GameIcon" />
          <TextInput
            ref={nameField}
            testID="game-name"
            aria-label="Name"
            value={form.name}
            placeholder={game.name}
            maxLength={35}
            onChangeText={(name) => onChange({ name })}
            // The old name is rarely kept in part: it makes room, and comes back when nothing takes its place.
            onFocus={() => form.name === game.name && onChange({ name: '' })}
            onBlur={() => form.name === '' && onChange({ name: game.name })}
            allowFontScaling={false}
            placeholderTextColor={Colors.WHITE_WHITE_3}
            selectionColor={Colors.BLUE_BLUE_1}
            keyboardAppearance="dark"
            style={[styles.field, styles.name]}
          />
          <View
            center
            isEcho
            hitSlop={20}
            testID="edit-name"
            onPress={() => nameField.current?.focus()}
            style={styles.pencil}
          >
            <Picture name="Edit_post" width={16} />
          </View>
        </View>
        <LineComponent />
        <TextInput
          testID="game-description"
          aria-label="Description"
          value={form.description ?? ''}
          placeholder="Add a description to go with your game"
          maxLength={1000}
          multiline
          autoFocus={autoFocus}
          onChangeText={(description) => onChange({ description })}
          allowFontScaling={false}
          placeholderTextColor={Colors.WHITE_WHITE_3}
          selectionColor={Colors.BLUE_BLUE_1}
          keyboardAppearance="dark"
          style={[styles.field, styles.description]}
        />
      </View>
      <View row ai="center" onPress={handlePress} testID="game-format" style={[styles.panel, styles.format]}>
        <Picture name={getWhiteImageBasedOnSport(game.sport_name)} width={22} />
        <View style={styles.dot} />
        <Text style={styles.pill}>{formatLabel(form.type, game.sport_name, game.venue_type)}</Text>
        <View style={styles.dot} />
        <Text numberOfLines={1} f={1} c={Colors.WHITE_WHITE_1} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
          {`${form.limit} ${form.limit === 1 ? 'Player' : 'Players'}`}
        </Text>
        <Picture name="Edit_post" width={16} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { padding: 16, gap: 14, borderRadius: 16, backgroundColor: Colors.BLACK_CARD_BLACK },
  first: { gap: 14 },
  field: {
    ...plainField,
    padding: 0,
    fontSize: 16,
    color: Colors.WHITE_WHITE_1,
  },
  name: {
    flex: 1,
    height: 44,
    fontFamily: 'Nexa-Bold',
  },
  pencil: { width: 32, height: 32, borderRadius: 16, backgroundColor: '#2E3336' },
  description: { minHeight: 66, fontFamily: 'Nexa-TextRegular', lineHeight: 22, textAlignVertical: 'top' },
  format: { gap: 8 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.WHITE_WHITE_3 },
  pill: {
    ...Typo.HEADLINEE_NEXA_BOLD_16,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: '#2F3235',
    borderRadius: 16,
    color: Colors.WHITE_WHITE_1,
  },
});
