import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';
import { loadGame } from '@/features/games/actions';
import { useNoWayBack } from '@/features/hosting/useNoWayBack';
import { replace, thisScreen, useParams } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { useAppDispatch } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

const stays = 3500;

/** Celebrates a payment for a place in a game, and then shows the game. Going back leads there at once. */
const PaymentSucess = () => {
  const dispatch = useAppDispatch();
  const { game, channel } = useParams('PaymentSucess');
  const [isOver, setOver] = useState(false);
  const [grown] = useState(() => new Animated.Value(0));
  const showGame = () => {
    setOver(true);
    replace('GameInfoScreen', {
      screen: 'GameInfo',
      params: { channel: { _id: channel._id, game }, from: 'pay_to_join' },
    });
  };
  useNoWayBack(!isOver, showGame);

  useEffect(() => {
    const isStillOpen = thisScreen();
    dispatch(loadGame({ gameId: game._id }));
    Animated.timing(grown, {
      toValue: 1,
      duration: 700,
      easing: Easing.out(Easing.back(1.6)),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
    wait(stays).then(() => isStillOpen() && showGame());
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
          Payment successful!
        </Text>
        <Text mt={10} ta="center" numberOfLines={2} fs={16} lh={24} c={Colors.WHITE_2_5}>
          {game.name}
        </Text>
      </View>
    </View>
  );
};

export default PaymentSucess;
