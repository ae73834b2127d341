import { StyleSheet } from 'react-native';
import type { ListedGame, ShoutoutGiver } from '@/domain/records';
import { push } from '@/platform/navigation';
import { CircularImage } from '@/ui/CircularImage';
import { Colors, Text, View } from '@/ui/UiKit';
import { isPlayer, nameOf, postPage } from '../rules';

interface InvitingLineProps {
  game: ListedGame;
  inviting: ShoutoutGiver[];
}

const shown = 3;

/** Above the card of a game that the player is invited to: by whom, and the way to all of them. */
export const InvitingLine = ({ game, inviting }: InvitingLineProps) => {
  const first = inviting.slice(0, shown);
  return (
    <View
      row
      ai="center"
      h={42}
      mb={12}
      style={{ gap: 10 }}
      onPress={() => push('Shoutouts', { game: postPage(game), type: 'invites', inviters: inviting })}
      testID={`invited to ${game.name} by`}
    >
      <View row>
        {first.map((one, at) => (
          <View key={one._id || one.name} style={[styles.face, at > 0 && styles.next]}>
            {isPlayer(one) ? (
              <CircularImage url={one.profile_picture} size={28} defaultImage="empty_user_profile" />
            ) : (
              <CircularImage url={one.display_picture} size={28} />
            )}
          </View>
        ))}
      </View>
      <Text numberOfLines={1} f={1} style={styles.names}>
        {first.map(nameOf).join(', ')}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  face: { padding: 2, borderRadius: 16, backgroundColor: Colors.BLACK_BG_BLACK },
  next: { marginLeft: -12 },
  names: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});
