import { StyleSheet } from 'react-native';
import type { GamePlayer } from '@/domain/records';
import { BottomSheet } from '@/ui/BottomSheet';
import { FaceStack } from '@/ui/FaceStack';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface ThanksSheetProps {
  visible: boolean;
  players: GamePlayer[];
  onRate: () => void;
  onSkip: () => void;
}

const faces = 4;

/** After a vote: whoever has just thought about the others may rate them, too. */
export const ThanksSheet = ({ visible, players, onRate, onSkip }: ThanksSheetProps) => (
  <BottomSheet
    visible={visible}
    onBack={onSkip}
    label="Thank you for voting!"
    backdrop="rgba(24,26,28,1)"
    slideOut={500}
    fadeOut={300}
  >
    <View ph={16} pt={28} pb={16}>
      <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
        Thank you for voting!
      </Text>
      <Text mt={12} fs={16} lh={24} c={Colors.WHITE_WHITE_2}>
        Before you go, tell us how well the others played and help us gauge their skill level.
      </Text>
      <View as="flex-start" mt={28} mb={36}>
        <FaceStack
          pictures={players.map(({ profile_picture }) => profile_picture)}
          most={faces}
          size={44}
          overlap={8}
          ring={4}
          ground={Colors.BLACK_BG_BLACK}
          lastOnTop
        />
        {players.length > faces && (
          <View center style={styles.rest}>
            <Text ff="Nexa-Bold" fs={15} lh={20} c={Colors.WHITE_WHITE_1}>
              {`+${players.length - faces}`}
            </Text>
          </View>
        )}
      </View>
      <PrimaryButton text="Give Player Ratings" height={54} textstyles={styles.button} onPress={onRate} />
      <View center h={46} mt={10} onPress={onSkip} testID="Skip">
        <Text style={[styles.button, { color: Colors.WHITE_2_5 }]}>Skip</Text>
      </View>
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  rest: {
    position: 'absolute',
    right: -1,
    top: -1,
    width: 46,
    height: 46,
    borderRadius: 23,
    zIndex: 1,
    backgroundColor: 'rgba(25, 26, 28, 0.75)',
  },
  button: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});
