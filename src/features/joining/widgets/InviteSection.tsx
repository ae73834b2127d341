import { StyleSheet } from 'react-native';
import type { GameInvite } from '@/domain/records';
import { push } from '@/platform/navigation';
import { CircularImage } from '@/ui/CircularImage';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { PlayerItem, playerItemStyles } from '@/ui/PlayerItem';
import { Colors, Text, View } from '@/ui/UiKit';
import { invitersOf } from '../inviters';

interface InviteSectionProps {
  /** The game is on the Lumo feed. */
  feed?: boolean;
  invites?: GameInvite[];
}

/** How the player came to know of the game. */
export const InviteSection = ({ feed = false, invites = [] }: InviteSectionProps) => (
  <PageSection heading="Invites from">
    <Text style={styles.hint}>How you’ve been invited to this game.</Text>
    <View style={styles.rows}>
      {feed && (
        <View row ai="center" style={playerItemStyles.row}>
          <View center style={styles.disc}>
            <Picture name="public_games" width={22} />
          </View>
          <Text style={playerItemStyles.handle}>Posted publicly on Lumo</Text>
        </View>
      )}
      {invitersOf(invites).map((inviter) => {
        if (inviter.kind === 'club') {
          const { club, by } = inviter;
          return (
            <View row key={club._id} style={playerItemStyles.row}>
              <CircularImage url={club.display_picture} size={44} />
              <View f={1}>
                <Text numberOfLines={1} style={playerItemStyles.handle}>
                  {club.name}
                </Text>
                <Text numberOfLines={2} style={playerItemStyles.name}>
                  {by}
                </Text>
              </View>
            </View>
          );
        }
        const { _id, profile_picture, handle, name } = inviter.player;
        const openProfile = () => push('UserProfile', { user_id: _id });
        return (
          <PlayerItem
            key={_id}
            club
            imageUrl={profile_picture}
            nickName={handle}
            name={name}
            onPlayerClick={openProfile}
            handleProfile={openProfile}
          />
        );
      })}
    </View>
  </PageSection>
);

const styles = StyleSheet.create({
  hint: {
    marginTop: -12,
    marginBottom: 22,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 15,
    lineHeight: 21,
    color: Colors.WHITE_2_5,
  },
  rows: { gap: 24 },
  disc: { width: 44, height: 44, borderRadius: 22, backgroundColor: '#1C53B3' },
});
