import { back } from '@/platform/navigation';
import { fetchClubsToJoin } from '@/store/actions/profiles';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, List, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { ClubSuggestionCard } from './widgets/ClubSuggestionCard';

const ClubsToJoin = () => {
  const { data: clubs, failure, load } = useLoad(() => fetchClubsToJoin({ skip: 0, limit: 20 }));

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Clubs to join" onPress={() => back()} />
      {failure ? <LoadFailed message={failure} onRetry={load} /> : null}
      {clubs && (
        <List
          data={clubs}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <ClubSuggestionCard item={item} />}
          ccStyle={{ paddingHorizontal: 16, paddingTop: 16, paddingBottom: 64, gap: 16 }}
        />
      )}
    </View>
  );
};

export default ClubsToJoin;
