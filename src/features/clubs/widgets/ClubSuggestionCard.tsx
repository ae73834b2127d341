import { StyleSheet } from 'react-native';
import type { Club } from '@/domain/records';
import { openClub } from '@/doors/club';
import { CircularImage } from '@/ui/CircularImage';
import { Divider } from '@/ui/Divider';
import { FaceStack } from '@/ui/FaceStack';
import { Picture } from '@/ui/Picture';
import { getGreySportImage } from '@/ui/sportPictures';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { membersKnown } from '../rules';

/** A club that the player may like, with the members whom they know. */
export const ClubSuggestionCard = ({ item: club }: { item: Club }) => {
  const { name, description, display_picture, members = [], sport, mutuals = [] } = club;
  return (
    <View
      onPress={() => openClub({ club, from: 'users' })}
      ao={1}
      testID={`club ${name}`}
      style={styles.card}
    >
      <View row style={styles.upper}>
        <CircularImage url={display_picture} size={56} />
        <View f={1}>
          <Text numberOfLines={1} c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
            {name}
          </Text>
          {description ? (
            <Text numberOfLines={2} mt={2} fs={15} lh={21} c={Colors.WHITE_2_5}>
              {description}
            </Text>
          ) : null}
          <Text mt={6} fs={14} lh={19} c={Colors.WHITE_WHITE_3}>
            {`${members.length} Members`}
          </Text>
          <View row mt={10} style={styles.sports}>
            {sport.map((each) => (
              <Picture key={each} name={getGreySportImage(each)} width={17} label={each} />
            ))}
          </View>
        </View>
      </View>
      {mutuals.length > 0 && (
        <>
          <Divider styles={styles.divider} />
          <View row ai="center" style={styles.known}>
            <FaceStack
              pictures={mutuals.map(({ profile_picture }) => profile_picture)}
              size={24}
              overlap={8}
              ring={2}
              ground="#121315"
              lastOnTop
            />
            <Text numberOfLines={2} f={1} fs={14} lh={19} c={Colors.WHITE_2_5}>
              {membersKnown(mutuals)}
            </Text>
          </View>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    padding: 16,
    borderWidth: 1,
    borderColor: '#222426',
    borderRadius: 18,
    backgroundColor: '#121315',
  },
  upper: { gap: 14 },
  sports: { gap: 10 },
  divider: { marginVertical: 14 },
  known: { gap: 10 },
});
