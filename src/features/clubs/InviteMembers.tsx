import { useState } from 'react';
import type { ClubPolicy } from '@/domain/records';
import { back } from '@/platform/navigation';
import { PolicyChoice } from './widgets/PolicyChoice';

/** Belongs to no club, so there is nothing to save. */
const InviteMembers = () => {
  const [picked, setPicked] = useState<ClubPolicy>('all');
  return (
    <PolicyChoice
      heading="Who can send member invites?"
      all="Invites can be sent by all members of the club."
      captain="Invites can be sent only by captains of the club."
      picked={picked}
      onPick={setPicked}
      isReady
      onSave={() => back()}
    />
  );
};

export default InviteMembers;
