import { ScrollView, StyleSheet } from 'react-native';
import type { Game } from '@/domain/records';
import { formatLabel, gameFormats } from '@/domain/sports';
import { takenSpots } from '@/domain/spots';
import { BottomSheet } from '@/ui/BottomSheet';
import { LineComponent } from '@/ui/LineComponent';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { WideCapsuleButton } from '@/ui/WideCapsuleButton';
import type { GameCustomisation } from '../requests';
import { PlayerLimitPicker } from './PlayerLimitPicker';

interface SplitupModalProps {
  open: boolean;
  close: () => void;
  game: Game;
  form: GameCustomisation;
  /** Each choice counts at once. */
  onChange: (change: Partial<GameCustomisation>) => void;
}

/** How the game is played, and by how many. */
export const SplitupModal = ({ open, close, game, form, onChange }: SplitupModalProps) => {
  const { sport_name, venue_type } = game;
  const isPool = sport_name === 'swimming';
  return (
    <BottomSheet visible={open} onBack={close} label="How many players?">
      <View pt={28} pb={20} ph={16} style={{ gap: 20 }}>
        {!isPool && venue_type !== 'net' && (
          <>
            <Heading text="What will you be playing?" />
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.formats}
            >
              {gameFormats(sport_name).map((format) => (
                <View
                  key={format}
                  testID={`format ${format}`}
                  aria-pressed={format === form.type}
                  onPress={() => onChange({ type: format })}
                  style={[styles.format, format === form.type && styles.picked]}
                >
                  <Text style={[styles.label, format === form.type && styles.pickedLabel]}>
                    {formatLabel(format, sport_name, venue_type)}
                  </Text>
                </View>
              ))}
            </ScrollView>
          </>
        )}
        {!isPool && <LineComponent />}
        <Heading text="How many players?" />
        <PlayerLimitPicker
          players={form.limit}
          setLimit={(limit) => onChange({ limit })}
          lower_limit={takenSpots(game)}
        />
        <View row style={{ gap: 12 }}>
          <View f={1} center h={51} onPress={close} testID="Cancel" style={styles.cancel}>
            <Text c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
              Cancel
            </Text>
          </View>
          <View f={1}>
            <WideCapsuleButton text="Confirm" height={51} onPress={close} textstyles={styles.confirm} />
          </View>
        </View>
      </View>
    </BottomSheet>
  );
};

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  formats: { gap: 8, paddingRight: 32 },
  format: { paddingHorizontal: 16, paddingVertical: 8, borderRadius: 20 },
  picked: { backgroundColor: Colors.BLUE_BLUE_2 },
  label: { fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_3 },
  pickedLabel: { fontFamily: 'Nexa-Bold', color: Colors.WHITE_WHITE_1 },
  cancel: { borderWidth: 1, borderColor: '#2F3235', borderRadius: 26 },
  confirm: { ...Typo.HEADLINEE_NEXA_BOLD_16, color: Colors.WHITE_WHITE_1 },
});
