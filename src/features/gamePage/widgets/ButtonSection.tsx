import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import type { BottomAction } from '@/features/games/rules';
import { type Gradient, gold } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';

interface ButtonSectionProps {
  action?: BottomAction;
  onPress: (action: BottomAction) => void;
}

interface Look {
  text: string;
  icon?: string;
  colors?: Gradient;
}

const purple: Gradient = ['#66459E', '#4A2C7D'];

const looks: Record<BottomAction, Look> = {
  pay: { text: 'Pay your share', icon: 'front-button-white', colors: purple },
  reward: { text: 'Claim your reward' },
  invite: { text: 'Invite players', icon: 'WhiteSend' },
  split: { text: 'Split the bill', icon: 'front-button-white', colors: purple },
  vote: { text: 'Vote for the MVP', icon: 'front-button-white', colors: gold },
};

/** What the page asks for stands over its lower edge. Another deed slides up while the old one slides away. */
export const ButtonSection = ({ action, onPress }: ButtonSectionProps) => {
  const [shown, setShown] = useState<BottomAction[]>([]);
  if (action && !shown.includes(action)) setShown([...shown, action]);
  const forget = (gone: BottomAction) => setShown((held) => held.filter((each) => each !== gone));
  return shown.map((each) => (
    <ButtonComponent
      key={each}
      {...looks[each]}
      visible={each === action}
      onClick={() => onPress(each)}
      onGone={() => forget(each)}
    />
  ));
};

interface ButtonComponentProps extends Look {
  visible: boolean;
  onClick: () => void;
  /** It has slid away. */
  onGone: () => void;
}

const ButtonComponent = ({ text, icon, colors, visible, onClick, onGone }: ButtonComponentProps) => {
  const [away] = useState(() => new Animated.Value(1));
  const height = useBottomButtonHeight();
  useEffect(() => {
    const movement = Animated.timing(away, {
      toValue: visible ? 0 : 1,
      duration: 500,
      useNativeDriver: Platform.OS !== 'web',
    });
    movement.start(({ finished }) => finished && !visible && onGone());
    return () => movement.stop();
  }, [away, visible]);

  const translateY = away.interpolate({ inputRange: [0, 1], outputRange: [0, height] });
  return (
    <Animated.View
      pointerEvents={visible ? 'box-none' : 'none'}
      aria-hidden={!visible}
      style={[styles.panel, { height, transform: [{ translateY }] }]}
    >
      <LinearGradient
        pointerEvents="none"
        colors={['rgba(12, 12, 13, 0)', 'rgba(12, 12, 13, 1)']}
        locations={[0, 0.5]}
        style={StyleSheet.absoluteFill}
      />
      <PrimaryButton
        text={text}
        height={54}
        colors={colors}
        disabled={!visible}
        rightIcon={icon && <Picture name={icon} width={20} tint={Colors.WHITE_WHITE_1} />}
        textstyles={styles.text}
        onPress={onClick}
      />
    </Animated.View>
  );
};

/** The phone's own bar may take more than the room that is there anyway. */
export const useBottomButtonHeight = () => Math.max(124, 98 + useInsets().bottom);

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 32,
    paddingHorizontal: 16,
  },
  text: { fontFamily: 'Nexa-Bold', fontSize: 17, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});
