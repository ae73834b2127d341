import { LinearGradient } from 'expo-linear-gradient';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface NotesProps {
  title: string;
  subText: string;
  subText2: string;
}

export const InfoBox = ({ title, ...texts }: NotesProps) => (
  <LinearGradient colors={['#1C2029', Colors.BLACK_CARD_BLACK]} style={styles.box}>
    <Text c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
      {title}
    </Text>
    <Texts {...texts} />
  </LinearGradient>
);

export const NoteBox = ({ title, ...texts }: NotesProps) => (
  <View style={[styles.box, styles.outlined]}>
    <Text ul c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
      {title}
    </Text>
    <Texts {...texts} />
  </View>
);

const Texts = ({ subText, subText2 }: Omit<NotesProps, 'title'>) =>
  [subText, subText2].map((text) => (
    <Text key={text} fs={15} lh={22} c={Colors.WHITE_2_5}>
      {text}
    </Text>
  ));

const styles = {
  box: { gap: 10, padding: 16, borderRadius: 14 },
  outlined: { borderWidth: 1, borderColor: Colors.BUTTON_BUTTON_GREY },
};
