import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { HeaderComponent } from './HeaderComponent';
import { Picture } from './Picture';
import { SaidAloud } from './SaidAloud';
import { Colors, Text, Typo, View } from './UiKit';
import { useLeadOn } from './useLeadOn';
import { useNoWayBack } from './useNoWayBack';

interface CelebrationProps {
  heading: string;
  text?: string;
  /** Milliseconds. */
  stays: number;
  /** Opens what comes next in place of this screen. */
  onEnd: () => void;
}

/** Fills a screen for a moment after something worked out. Going back leads on at once. */
export const Celebration = ({ heading, text = '', stays, onEnd }: CelebrationProps) => {
  const [isOver, setOver] = useState(false);
  const [grown] = useState(() => new Animated.Value(0));
  const end = () => {
    setOver(true);
    onEnd();
  };
  useNoWayBack(!isOver, end);
  useLeadOn(stays, end);

  useEffect(() => {
    Animated.timing(grown, {
      toValue: 1,
      duration: 700,
      easing: Easing.out(Easing.back(1.6)),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, []);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent type />
      <View f={1} center ph={32} pb={120}>
        <Animated.View style={{ transform: [{ scale: grown }], opacity: grown }}>
          <View center w={144} h={144} br={72} bg="rgba(105, 156, 90, 0.18)">
            <View center w={104} h={104} br={52} bg="#699C5A">
              <Picture name="tick" width={56} />
            </View>
          </View>
        </Animated.View>
        <Text
          role="heading"
          mt={36}
          ta="center"
          c={Colors.WHITE_WHITE_1}
          style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
        >
          {heading}
        </Text>
        <Text mt={10} ta="center" numberOfLines={2} fs={16} lh={24} c={Colors.WHITE_2_5}>
          {text}
        </Text>
        {/* A phone's screen reader begins with the heading, and may not get any further. */}
        <SaidAloud words={text} />
      </View>
    </View>
  );
};
