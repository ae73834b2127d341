import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { Colors } from './theme';
import { View } from './View';

export interface Option {
  /** Reported when the row is picked. Several rows may share one. */
  id: number;
  name: string;
  icon?: ReactNode;
  sub_text?: string;
}

interface OptionListProps {
  show?: boolean;
  list: readonly Option[];
  onClick?: (id: number) => void;
  cancel?: () => void;
  /** See `BottomSheet`. */
  onGone?: () => void;
  backdrop?: ColorValue;
  /** The player in question is a co-host: "Make co-host" takes it back. */
  host?: boolean;
  /** Style of the round badges. */
  bg?: StyleProp<ViewStyle>;
}

/** A sheet of actions. It stays open until its caller clears `show`. */
export const OptionList = ({
  show = false,
  list,
  onClick,
  cancel,
  onGone,
  backdrop = 'rgba(24,26,28,1)',
  host = false,
  bg,
}: OptionListProps) => (
  <BottomSheet
    visible={show}
    onBack={cancel}
    onGone={onGone}
    label="Options"
    backdrop={backdrop}
    slideOut={500}
    fadeOut={300}
  >
    {list.length > 0 && (
      <View scroll cStyle={styles.rows}>
        {list.map(({ id, name, icon, sub_text }, index) => {
          const title = host && name === 'Make co-host' ? 'Remove co-host' : name;
          return (
            <View key={index} row ai="center" pv={10} onPress={() => onClick?.(id)} testID={title}>
              <View center h={48} w={48} br={24} bg="#272A2E" mr={14} style={bg}>
                {icon}
              </View>
              <View f={1}>
                <Text style={styles.name}>{title}</Text>
                {sub_text ? <Text style={styles.explanation}>{sub_text}</Text> : null}
              </View>
            </View>
          );
        })}
      </View>
    )}
  </BottomSheet>
);

const styles = StyleSheet.create({
  rows: { paddingHorizontal: 16, paddingTop: 18, paddingBottom: 22 },
  name: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  explanation: {
    marginTop: 2,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 15,
    lineHeight: 19,
    letterSpacing: -0.16,
    color: Colors.WHITE_WHITE_3,
  },
});
