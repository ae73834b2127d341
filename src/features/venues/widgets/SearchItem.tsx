import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { getWhite3ImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Image, Text, Typo, View } from '@/ui/UiKit';
import type { SearchRow } from '../searchRows';

type SearchItemProps = {
  row: SearchRow;
  onPress: () => void;
  /** Shows a cross that takes the entry out of the list. */
  onRemove?: () => void;
};

/** A player, a venue or a club that was found. */
export const SearchItem = ({ row, onPress, onRemove }: SearchItemProps) => {
  const { picture, title, about } = looks(row);
  return (
    <View row ai="center" h={searchItemHeight} ph={16}>
      <View row f={1} ai="center" onPress={onPress} testID={`${row.kind} ${title}`}>
        {picture}
        <View f={1} ml={14}>
          <Text numberOfLines={1} c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
            {title}
          </Text>
          <View row ai="center" style={styles.about}>
            {about}
          </View>
        </View>
      </View>
      {onRemove && (
        <View
          onPress={onRemove}
          testID={`remove ${title}`}
          aria-label={`Remove ${title}`}
          hitSlop={10}
          pl={12}
        >
          <Picture name="close-circle-white" width={20} />
        </View>
      )}
    </View>
  );
};

export const searchItemHeight = 76;

const looks = (row: SearchRow): { picture: ReactNode; title: string; about: ReactNode } => {
  switch (row.kind) {
    case 'player':
      return {
        picture: (
          <CircularImage url={row.entry.profile_picture} size={48} defaultImage="empty_user_profile" />
        ),
        title: row.entry.handle,
        about: <Fact text={row.entry.name ? `${row.entry.name}  •  Lumo-ie` : 'Lumo-ie'} />,
      };
    case 'venue':
      return {
        picture: (
          <Image uri={row.entry.venue.venue_display_picture} resizeMode="cover" style={styles.venue} />
        ),
        title: row.entry.venue.name,
        about: (
          <>
            <Fact text="Venue" />
            <Picture
              name={getWhite3ImageBasedOnSport(row.entry.type)}
              width={15}
              tint={Colors.WHITE_WHITE_3}
              label={row.entry.type}
            />
            <Fact text={`•  ${row.entry.venue.area}`} />
          </>
        ),
      };
    case 'club':
      return {
        picture: <CircularImage url={row.entry.display_picture} size={48} defaultImage="empty_clubs" />,
        title: row.entry.name,
        about: (
          <>
            <Fact text="Club" />
            <Picture name="club-white" width={16} tint={Colors.WHITE_WHITE_3} />
          </>
        ),
      };
  }
};

const Fact = ({ text }: { text: string }) => (
  <Text numberOfLines={1} style={styles.fact}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  venue: { width: 48, height: 48, borderRadius: 8, backgroundColor: Colors.DARK_GREY },
  about: { gap: 6, marginTop: 2 },
  fact: {
    flexShrink: 1,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 14,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_3,
  },
});
