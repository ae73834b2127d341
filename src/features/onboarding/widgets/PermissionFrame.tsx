import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { LoadingCover } from '@/ui/LoadingCover';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, View } from '@/ui/UiKit';
import { stepTexts } from './StepFrame';
import { useBackButton } from './useBackButton';

interface Choice {
  text: string;
  testID: string;
  onPress: () => void;
}

interface PermissionFrameProps {
  /** The picture in the round badge. */
  icon: string;
  title: string;
  text: string;
  /** Below the text. */
  children?: ReactNode;
  allow: Choice;
  later: Choice;
  loading?: boolean;
  /** Slides in from the top for a while. */
  error?: string;
}

/** A screen on the way in that asks for one of the phone's permissions, and takes a no for an answer. */
export const PermissionFrame = ({
  icon,
  title,
  text,
  children,
  allow,
  later,
  loading = false,
  error,
}: PermissionFrameProps) => {
  const insets = useSafeAreaInsets();
  useBackButton();
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <StatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      <LinearGradient colors={glow} style={styles.glow} pointerEvents="none" />
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: insets.top + 40 }]}>
        <View center style={styles.halo}>
          <View center style={styles.badge}>
            <Picture name={icon} width={44} />
          </View>
        </View>
        <Text role="heading" style={[stepTexts.title, styles.centred]}>
          {title}
        </Text>
        <Text style={[stepTexts.text, styles.centred]}>{text}</Text>
        {children}
      </ScrollView>
      <View ph={16} pt={12} pb={Math.max(insets.bottom, 16)}>
        <PrimaryButton {...allow} height={54} textstyles={styles.label} />
        <View center h={52} mt={6} onPress={later.onPress} testID={later.testID}>
          <Text style={[styles.label, styles.later]}>{later.text}</Text>
        </View>
      </View>
      {error ? <ErrorBanner text={error} /> : null}
      {loading && <LoadingCover />}
    </View>
  );
};

const glow = ['rgba(9, 72, 190, 0.5)', 'rgba(8, 46, 118, 0.2)', 'rgba(12, 12, 13, 0)'] as const;

const styles = StyleSheet.create({
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 420 },
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 28, paddingBottom: 24 },
  halo: {
    alignSelf: 'center',
    width: 132,
    height: 132,
    marginBottom: 32,
    borderRadius: 66,
    backgroundColor: 'rgba(81, 140, 240, 0.1)',
  },
  badge: {
    width: 100,
    height: 100,
    borderWidth: 1,
    borderColor: 'rgba(81, 140, 240, 0.35)',
    borderRadius: 50,
    backgroundColor: '#12161F',
  },
  centred: { textAlign: 'center' },
  label: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
  later: { color: Colors.WHITE_2_5 },
});
