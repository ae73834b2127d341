import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { back } from '@/platform/navigation';
import { AboveKeyboard } from '@/ui/AboveKeyboard';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { keyboardDismissMode } from '@/ui/keyboard';
import { LoadingCover } from '@/ui/LoadingCover';
import { asWayBack } from '@/ui/lastPress';
import { Picture } from '@/ui/Picture';
import { ScreenFoot } from '@/ui/ScreenFoot';
import { scaled } from '@/ui/scaled';
import { Colors, Text, View } from '@/ui/UiKit';
import { useBackButton } from './useBackButton';

interface StepFrameProps {
  title: string;
  text?: ReactNode;
  /** Mostly a `StepField`. It scrolls where the screen is too low for it. */
  children?: ReactNode;
  /** Stays above the keyboard: a `NextLine`, or buttons. */
  bottom: ReactNode;
  /** The first step has no way back of its own. */
  first?: boolean;
  /** Covers the whole screen and takes all touches. */
  loading?: boolean;
  /** Slides in from the top for a while. The screen empties it with the next edit. */
  error?: string;
  /** How long the error stays, in milliseconds. */
  errorTime?: number;
}

/** A screen on the way in that asks for one thing. */
export const StepFrame = ({
  title,
  text,
  children,
  bottom,
  first = false,
  loading = false,
  error,
  errorTime,
}: StepFrameProps) => {
  const insets = useSafeAreaInsets();
  const hasWayBack = useNavigation().canGoBack() && !first;
  useBackButton(!first);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <StatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      <LinearGradient colors={glow} style={styles.glow} pointerEvents="none" />
      <AboveKeyboard>
        <View style={[styles.header, { marginTop: Math.max(insets.top, 8) }]}>
          {hasWayBack && (
            <View center w={44} h={44} onPress={asWayBack(back)} testID="back" aria-label="Back">
              <Picture name="back-button-new" width={22} />
            </View>
          )}
        </View>
        <ScrollView
          style={styles.frame}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={keyboardDismissMode}
          showsVerticalScrollIndicator={false}
        >
          <Text role="heading" style={stepTexts.title}>
            {title}
          </Text>
          {text ? <Text style={stepTexts.text}>{text}</Text> : null}
          {children}
        </ScrollView>
        <ScreenFoot>{bottom}</ScreenFoot>
      </AboveKeyboard>
      {error ? <ErrorBanner key={error} text={error} time={errorTime} /> : null}
      {loading && <LoadingCover />}
    </View>
  );
};

const glow = ['rgba(9, 72, 190, 0.42)', 'rgba(8, 46, 118, 0.16)', 'rgba(12, 12, 13, 0)'] as const;

export const stepTexts = StyleSheet.create({
  title: {
    fontFamily: 'Nexa-ExtraBold',
    fontSize: scaled(30),
    lineHeight: scaled(38),
    letterSpacing: -0.4,
    color: Colors.WHITE_WHITE_1,
  },
  text: { marginTop: 10, fontSize: 16, lineHeight: 24, color: Colors.WHITE_2_5 },
});

const styles = StyleSheet.create({
  frame: { flex: 1 },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 260 },
  header: { height: 52, paddingHorizontal: 5, justifyContent: 'center' },
  content: { paddingHorizontal: 16, paddingTop: 20, paddingBottom: 24 },
});
