import { StyleSheet } from 'react-native';
import type { Club, PlayerProfile } from '@/domain/records';
import { openClub, openNewClub } from '@/doors/club';
import { useAppSelector } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { Strip } from '@/ui/Strip';
import { getGreySportImage } from '@/ui/sportPictures';
import { Colors, Device, Text, View } from '@/ui/UiKit';

/** A player's clubs, the latest first. On one's own profile another one can be created. */
export const UserClubs = ({ user }: { user: PlayerProfile }) => {
  const isMe = useAppSelector(({ loginReducer }) => loginReducer.user._id === user._id);
  const clubs = [...user.new_clubs].reverse();
  return (
    <PageSection heading="Clubs" wide>
      <Strip
        items={isMe ? ['new' as const, ...clubs] : clubs}
        keyOf={(item) => (item === 'new' ? item : item._id)}
        itemWidth={cardWidth()}
        renderItem={(item) => (item === 'new' ? <NewClubCard /> : <ClubCard club={item} />)}
      />
    </PageSection>
  );
};

const ClubCard = ({ club }: { club: Club }) => (
  <View
    center
    w={cardWidth()}
    testID={`club ${club.name}`}
    onPress={() => openClub({ club, from: 'users' })}
    style={styles.card}
  >
    <CircularImage url={club.display_picture} size={64} />
    <Text numberOfLines={2} style={styles.name}>
      {club.name}
    </Text>
    <View row center style={styles.sports}>
      {club.sport.map((sport) => (
        <Picture key={sport} name={getGreySportImage(sport)} width={16} label={sport} />
      ))}
    </View>
  </View>
);

const NewClubCard = () => (
  <View center w={cardWidth()} testID="new-club" onPress={openNewClub} style={styles.card}>
    <Picture name="club_blue" width={44} />
    <Text numberOfLines={2} style={styles.name}>
      Create a new club
    </Text>
    <View row center style={styles.button}>
      <Text numberOfLines={1} style={styles.label}>
        New Club
      </Text>
      <Picture name="white_arrow_icon" width={16} />
    </View>
  </View>
);

/** Two side by side, and a little of the third. */
const cardWidth = () => Math.round(Device.width * 0.42);

const styles = StyleSheet.create({
  card: {
    height: 176,
    padding: 12,
    borderWidth: 1,
    borderColor: '#222426',
    borderRadius: 16,
    backgroundColor: '#121315',
  },
  name: {
    marginVertical: 10,
    // Else a browser cuts off the end of "…".
    paddingHorizontal: 4,
    fontFamily: 'Nexa-Bold',
    fontSize: 15,
    lineHeight: 20,
    textAlign: 'center',
    color: Colors.WHITE_WHITE_1,
  },
  sports: { gap: 8 },
  button: { height: 32, gap: 4, paddingHorizontal: 11, borderRadius: 16, backgroundColor: '#2B69D6' },
  label: { fontFamily: 'Nexa-Bold', fontSize: 13, lineHeight: 18, color: Colors.WHITE_WHITE_1 },
});
