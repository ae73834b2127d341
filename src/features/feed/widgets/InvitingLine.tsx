import { StyleSheet } from 'react-native';
import type { ListedGame, ShoutoutGiver } from '@/domain/records';
import { push } from '@/platform/navigation';
import { FaceStack } from '@/ui/FaceStack';
import { Colors, Text, View } from '@/ui/UiKit';
import { isPlayer, nameOf, postPage } from '../rules';
import { GameOptions } from './GameOptions';

interface InvitingLineProps {
  game: ListedGame;
  inviting: ShoutoutGiver[];
}

const shown = 3;

/** Above the card of a game that the player is invited to: by whom, the way to all of them, and what else can be done. */
export const InvitingLine = ({ game, inviting }: InvitingLineProps) => {
  const first = inviting.slice(0, shown);
  const names = first.map(nameOf).join(', ');
  return (
    <View row ai="center" h={42} mb={12} style={styles.line}>
      <View
        row
        ai="center"
        f={1}
        style={styles.line}
        onPress={() => push('Shoutouts', { game: postPage(game), type: 'invites', inviters: inviting })}
        testID={`invited to ${game.name} by`}
      >
        <FaceStack
          lastOnTop
          pictures={first.map((one) => (isPlayer(one) ? one.profile_picture : one.display_picture))}
          defaultImage={first.map((one) => (isPlayer(one) ? 'empty_user_profile' : 'empty_clubs'))}
          size={28}
          overlap={10}
          ring={2}
          ground={Colors.BLACK_BG_BLACK}
        />
        <Text numberOfLines={1} f={1} says={`Invited by ${names}`} style={styles.names}>
          {names}
        </Text>
      </View>
      <GameOptions game={game} isInvited />
    </View>
  );
};

const styles = StyleSheet.create({
  line: { gap: 10 },
  names: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});
