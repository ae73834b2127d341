import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { clubRole } from '@/domain/clubs';
import type { Club, PlayerSummary } from '@/domain/records';
import { fadingGround } from '@/ui/gradient';
import { Text, View } from '@/ui/UiKit';
import { ClubMemberRow } from './ClubMemberRow';

const first = 4;
const more = 20;

interface ClubMembersProps {
  club: Club;
  /** A press on another member than the viewer. */
  onSelect?: (member: PlayerSummary) => void;
}

/** The first members, and more with each press. The list keeps its length when somebody joins or leaves. */
export const ClubMembers = ({ club, onSelect }: ClubMembersProps) => {
  const [shown, setShown] = useState(first);
  const { members } = club;
  return (
    <View ph={16} style={styles.list}>
      {members.slice(0, shown).map((member) => (
        <ClubMemberRow
          key={member._id}
          member={member}
          isCaptain={clubRole(club, member._id).isCaptain}
          onSelect={onSelect}
        />
      ))}
      {members.length > shown && (
        <LinearGradient colors={fadingGround} {...upwards} style={styles.fade} pointerEvents="box-none">
          <View center onPress={() => setShown(shown + more)} testID="See More" style={styles.more}>
            <Text style={styles.label}>See More</Text>
          </View>
        </LinearGradient>
      )}
    </View>
  );
};

const upwards = { start: { x: 0, y: 1 }, end: { x: 0, y: 0 } };

const styles = StyleSheet.create({
  list: { gap: 24 },
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -12,
    height: 110,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  more: {
    height: 36,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: '#2E3336',
    borderRadius: 18,
    backgroundColor: '#191A1C',
  },
  label: { fontFamily: 'Nexa-Bold', fontSize: 14, lineHeight: 18, color: '#E8E9ED' },
});
