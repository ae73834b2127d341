import { clubLink } from '@/domain/shareLinks';
import { ShareSheetShimmer } from '@/features/hosting/widgets/ShareSheetShimmer';
import { SocialLink } from '@/features/hosting/widgets/SocialLink';
import { back, go } from '@/platform/navigation';
import { share } from '@/platform/sharing';
import { clubInivtes } from '@/store/actions/clubInvites';
import { useAppDispatch } from '@/store/hooks';
import { Divider } from '@/ui/Divider';
import { EmptyNote } from '@/ui/EmptyComponent';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchBar } from '@/ui/SearchBar';
import { Colors, List, Text, Typo, View } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';
import { useLoad } from '@/ui/useLoad';
import { useLoadedClub } from './clubInfo';
import { ClubInviteRow } from './widgets/ClubInviteRow';
import { Gap } from './widgets/Gap';

const most = 22;

/** Brings players into the club: the viewer's followers, whoever is searched for, and whoever gets the link. */
const Invite = () => {
  const dispatch = useAppDispatch();
  const { bottom } = useInsets();
  const { club, news } = useLoadedClub();
  const { data: found, failure, load } = useLoad(() => dispatch(clubInivtes(club._id)), [club._id], [news]);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent onPress={() => back()} />
      {found ? (
        <List
          data={found.users.slice(0, most)}
          initialNumToRender={most}
          ccStyle={{ paddingTop: 28, paddingBottom: bottom }}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <ClubInviteRow player={item} />}
          separatorComponent={Gap}
          footerComponent={Gap}
          emptyComponent={<NoFollowers />}
          headerComponent={
            <View>
              <View ph={16}>
                <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
                  Add Members
                </Text>
                <Text mt={6} mb={24} fs={16} lh={23} c={Colors.WHITE_2_5}>
                  Who else would be great for this club?
                </Text>
                <Divider />
              </View>
              <SocialLink handleShare={(target) => share(clubLink(club._id, club.channel), target)} />
              <View ph={16} mt={20} mb={28}>
                <Divider />
                <View mt={24}>
                  <SearchBar placeholder="Search for players" setFocus={() => go('InviteSearch')} />
                </View>
              </View>
            </View>
          }
        />
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <ShareSheetShimmer />
      )}
    </View>
  );
};

const NoFollowers = () => (
  <View center ph={36} pt={28}>
    <EmptyNote text="No followers!" subtext="Lumoies you follow will start appearing here" />
  </View>
);

export default Invite;
