import { StyleSheet } from 'react-native';
import type { PlayerProfile } from '@/domain/records';
import { push } from '@/platform/navigation';
import { CircularImage } from '@/ui/CircularImage';
import { PageSection } from '@/ui/PageSection';
import { Strip } from '@/ui/Strip';
import { Colors, Text, View } from '@/ui/UiKit';
import { mostFirst } from '../rules';

const width = 88;

export const FrequentPartners = ({ user }: { user: PlayerProfile }) => (
  <PageSection heading="Frequently plays with" wide>
    <Strip
      items={mostFirst(user.frequently_play_with)}
      keyOf={({ user: partner }) => partner._id}
      itemWidth={width}
      renderItem={({ user: { _id, handle, name, profile_picture } }) => (
        <View
          ai="center"
          w={width}
          onPress={() => push('UserProfile', { user_id: _id })}
          testID={`partner ${handle}`}
        >
          <CircularImage url={profile_picture} size={68} defaultImage="empty_user_profile" />
          <Text numberOfLines={1} style={styles.handle}>
            {handle}
          </Text>
          <Text numberOfLines={1} fs={13} lh={18} c={Colors.WHITE_WHITE_3}>
            {name}
          </Text>
        </View>
      )}
    />
  </PageSection>
);

const styles = StyleSheet.create({
  handle: {
    marginTop: 10,
    fontFamily: 'Nexa-Bold',
    fontSize: 15,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_1,
  },
});
