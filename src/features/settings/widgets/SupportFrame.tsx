import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, Text, View } from '@/ui/UiKit';
import { subHeading } from '../subHeading';

/** A screen of the support. */
export const SupportFrame = ({ children }: { children: ReactNode }) => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent heading="Support" onPress={() => back()} />
    <View scroll f={1} cStyle={styles.page}>
      {children}
    </View>
  </View>
);

export const SupportTitle = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.title}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: 16, paddingTop: 28, paddingBottom: 60, gap: 16 },
  title: { ...subHeading, marginTop: 16 },
});
