import { useParams } from '@/platform/navigation';
import { PolicyScreen } from './widgets/PolicyScreen';

const ShareClubInvite = () => (
  <PolicyScreen name="invite_policy" edit={useParams('ShareClubInvite')?.edit ?? false} texts={texts} />
);

const texts = {
  heading: 'Who can invite members?',
  all: 'Anyone who is the part of the club can invite other members.',
  captain: 'Only Captains can invite members to this club.',
};

export default ShareClubInvite;
