import { ClubInfoProvider } from '@/features/clubs/ClubInfoProvider';
import { useClubInfo } from '@/features/clubs/clubInfo';
import { back, useParams } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, Loader, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { ClubStack } from './ClubScreens';

/** Brings players into a club whose page isn't open. */
const ClubInvite = () => (
  <ClubInfoProvider>
    <OnceLoaded />
  </ClubInfoProvider>
);

const OnceLoaded = () => {
  const { clubId = '' } = useParams('Invite') ?? {};
  const { club, actions } = useClubInfo();
  const { failure, load } = useLoad(() => actions.getClubDetails(clubId), [clubId]);

  if (club) return <ClubStack first="Invite" />;
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent onPress={() => back()} />
      <View f={1} center>
        {failure ? <LoadFailed message={failure} onRetry={load} /> : <Loader />}
      </View>
    </View>
  );
};

export default ClubInvite;
