import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { fadingGround } from '@/ui/gradient';
import { Colors, Text, View } from '@/ui/UiKit';

interface FirstOnesProps {
  /** How many show before "See More" is pressed. */
  most: number;
  testID: string;
  children: ReactNode[];
}

/** The first rows of a list, and all of them after a press. */
export const FirstOnes = ({ most, testID, children }: FirstOnesProps) => {
  const [isOpen, setOpen] = useState(false);
  const hasMore = !isOpen && children.length > most;
  return (
    <View>
      <View style={styles.rows}>{hasMore ? children.slice(0, most) : children}</View>
      {hasMore && (
        <LinearGradient
          colors={fadingGround}
          start={{ x: 0, y: 1 }}
          end={{ x: 0, y: 0 }}
          style={styles.band}
          pointerEvents="box-none"
        >
          <View center onPress={() => setOpen(true)} hitSlop={16} testID={testID} style={styles.pill}>
            <Text style={styles.text}>See More</Text>
          </View>
        </LinearGradient>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  rows: { gap: 28 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -8,
    height: 100,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  pill: {
    height: 36,
    paddingHorizontal: 20,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: '#3A3E45',
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
  text: { fontFamily: 'Nexa-Bold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
});
