import { StyleSheet } from 'react-native';
import { askForContacts } from '@/platform/contacts';
import { back } from '@/platform/navigation';
import { PlayersmightKnow, readAddressBook } from '@/store/actions/people';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { PlayersList } from './widgets/PlayersList';

const unreadable = {
  ok: false as const,
  message: "Your contacts couldn't be read. Check that Zendaro may see them, and try again.",
  offline: false,
};

const search = async () => {
  const contacts = (await askForContacts()) === 'granted' && (await readAddressBook());
  return contacts ? PlayersmightKnow(contacts) : unreadable;
};

/** The players in the phone's address book, or others where it has none. */
const PlayermightKnow = () => {
  const { data: found, failure, load } = useLoad(search);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Players you might know" onPress={() => back()} />
      {failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : found ? (
        <PlayersList
          players={found.contacts.length > 0 ? found.contacts : found.suggestions}
          header={found.contacts.length > 0 ? undefined : <NoMatch hasMore={found.suggestions.length > 0} />}
        />
      ) : (
        <View ph={16} pt={24}>
          <SearchShimmer />
        </View>
      )}
    </View>
  );
};

const NoMatch = ({ hasMore }: { hasMore: boolean }) => (
  <View>
    <Text role="heading" style={styles.label}>
      FROM YOUR CONTACTS
    </Text>
    <View style={styles.card}>
      <Text style={styles.title}>No matches found</Text>
      <Text mt={6} fs={15} lh={22} c={Colors.WHITE_2_5}>
        None of your contacts seems to be on Zendaro.
      </Text>
    </View>
    {hasMore && (
      <Text role="heading" style={[styles.label, styles.second]}>
        SUGGESTIONS FOR YOU
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  label: { ...Typo.CAPITALS_NEXA_BOLD_13, marginBottom: 14 },
  second: { marginTop: 32, marginBottom: 0 },
  card: {
    padding: 20,
    borderWidth: 1,
    borderColor: Colors.CARD_BORDER,
    borderRadius: 16,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
  title: { fontFamily: 'Nexa-Bold', fontSize: 18, lineHeight: 25, color: Colors.WHITE_WHITE_1 },
});

export default PlayermightKnow;
