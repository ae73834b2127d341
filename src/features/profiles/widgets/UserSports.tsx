import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { PlayerProfile, SportKey } from '@/domain/records';
import { DashedLine } from '@/ui/DashedLine';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { Strip } from '@/ui/Strip';
import { getGreySportImage } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';
import { counted, type SportCard, sportCards } from '../rules';

interface UserSportsProps {
  user: PlayerProfile;
  /** Without it the cards don't respond. */
  handleNavigate?: (sport: SportKey) => void;
}

/** What a player plays, and how well. */
export const UserSports = ({ user, handleNavigate }: UserSportsProps) => (
  <PageSection heading="Sports" wide>
    <Strip
      items={sportCards(user)}
      keyOf={({ sport }) => sport}
      itemWidth={cardWidth}
      renderItem={(card) => (
        <View
          onPress={handleNavigate && (() => handleNavigate(card.sport))}
          testID={`sport-${card.sport}`}
          style={styles.card}
        >
          <View row style={styles.upper}>
            <View center w={84}>
              <Picture name={getGreySportImage(card.sport)} width={48} label={card.sport} />
              <Text numberOfLines={1} style={styles.position}>
                {card.position}
              </Text>
            </View>
            <View f={1} jc="center">
              {card.skill ? <Rating {...card.skill} /> : <Unrated />}
            </View>
          </View>
          <DashedLine />
          <Text fs={15} lh={20} c={Colors.WHITE_2_5}>
            {`${counted(card.games, 'Game')}  •  ${counted(card.mvps, 'MVP')}`}
          </Text>
        </View>
      )}
    />
  </PageSection>
);

const Rating = ({ img, tag, colors, fill, rating }: NonNullable<SportCard['skill']>) => (
  <>
    <View row ai="center" style={styles.line}>
      <Picture name={img} width={18} />
      <Text style={styles.tag}>{tag}</Text>
    </View>
    <View row ai="center" mt={12} style={styles.line}>
      <View f={1} h={6} br={3} bg="#2B2E33" style={styles.track}>
        <LinearGradient colors={colors} style={{ width: `${fill}%`, height: 6, borderRadius: 3 }} />
      </View>
      <Text style={styles.tag}>{rating}</Text>
      <Picture name="star-white1" width={14} />
    </View>
  </>
);

const Unrated = () => (
  <>
    <View row ai="center" style={styles.line}>
      <View style={styles.dashed} />
      <Text style={styles.tag}>Unrated</Text>
    </View>
    <Text mt={8} fs={14} lh={20} c="#C98F60">
      More ratings needed
    </Text>
  </>
);

const cardWidth = 292;

const styles = StyleSheet.create({
  card: {
    width: cardWidth,
    padding: 16,
    borderWidth: 1,
    borderColor: '#222426',
    borderRadius: 16,
    backgroundColor: '#121315',
  },
  upper: { gap: 16 },
  position: { marginTop: 8, fontFamily: 'Nexa-Bold', fontSize: 13, lineHeight: 18, color: Colors.WHITE_2_5 },
  line: { gap: 8 },
  tag: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  track: { overflow: 'hidden' },
  dashed: {
    width: 18,
    height: 18,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#7B818C',
    borderRadius: 9,
  },
});
