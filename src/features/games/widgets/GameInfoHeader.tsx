import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { inPlayers } from '@/domain/text';
import { CircularImage } from '@/ui/CircularImage';
import { HeaderBand } from '@/ui/HeaderBand';
import { asWayBack } from '@/ui/lastPress';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, Text, View } from '@/ui/UiKit';

interface GameInfoHeaderProps {
  header: string;
  subHeader?: string;
  image?: string;
  /** The picture that stands in while there is no `image`. */
  defaultImage?: string;
  handleBackAction: () => void;
  clickProfile?: () => void;
  count?: number;
  /** 0 for players without a limit. */
  total?: number;
  loading?: boolean;
  /** Only members see the picture. */
  isMember?: boolean;
  /** Dims the status bar while a sheet covers the page. */
  bg?: boolean;
  colors?: ComponentProps<typeof HeaderBand>['colors'];
  /** The drawing on the control that leads back. */
  svg?: ReactNode;
}

/** Over what people share a chat in: a game, a club, a conversation. */
export const GameInfoHeader = ({
  header,
  subHeader,
  image,
  defaultImage = 'club_empty_profile',
  handleBackAction,
  clickProfile,
  count = 0,
  total = 0,
  loading = false,
  isMember = true,
  bg,
  colors,
  svg = <Picture name="back-button-new" width={24} />,
}: GameInfoHeaderProps) => (
  <HeaderBand dimmed={bg} colors={colors}>
    <View onPress={asWayBack(handleBackAction)} testID="back" aria-label="Back" style={styles.back}>
      {svg}
    </View>
    {loading && isMember ? (
      <View row ai="center" style={styles.who}>
        <ShimmerBlock disc={pictureSize} />
        <ShimmerBlock w={140} h={16} />
      </View>
    ) : (
      <>
        <View row ai="center" onPress={clickProfile} ao={1} testID="profile" style={styles.who}>
          {isMember && <CircularImage url={image} size={pictureSize} defaultImage={defaultImage} />}
          <View f={1}>
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {header}
            </Text>
            {subHeader ? (
              <Text numberOfLines={1} style={styles.subtitle}>
                {subHeader}
              </Text>
            ) : null}
          </View>
        </View>
        {(count > 0 || total > 0) && (
          <View row ai="center" style={{ gap: 6 }}>
            <Picture name="no_of_players" width={20} />
            <Text
              testID="players"
              says={total > 0 ? `${count} of ${total} players` : inPlayers(count)}
              style={styles.count}
            >
              {count}
              {total > 0 && <Text style={[styles.count, styles.total]}>{`/${total}`}</Text>}
            </Text>
          </View>
        )}
      </>
    )}
  </HeaderBand>
);

const pictureSize = 36;

const styles = StyleSheet.create({
  // The room around the arrow is for the thumb.
  back: { padding: 12, margin: -12 },
  who: { flex: 1, gap: 12 },
  title: { fontFamily: 'Nexa-Bold', fontSize: 18, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
  subtitle: { fontSize: 13, lineHeight: 17, color: Colors.WHITE_2_5 },
  count: { fontFamily: 'Nexa-TextBold', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  total: { color: Colors.WHITE_WHITE_3 },
});
