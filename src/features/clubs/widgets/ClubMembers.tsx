import { useState } from 'react';
import { clubRole } from '@/domain/clubs';
import type { Club, PlayerSummary } from '@/domain/records';
import { SeeMore } from '@/ui/SeeMore';
import { View } from '@/ui/UiKit';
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
    <View ph={16} style={{ gap: 24 }}>
      {members.slice(0, shown).map((member) => (
        <ClubMemberRow
          key={member._id}
          member={member}
          isCaptain={clubRole(club, member._id).isCaptain}
          onSelect={onSelect}
        />
      ))}
      {members.length > shown && <SeeMore onPress={() => setShown(shown + more)} />}
    </View>
  );
};
