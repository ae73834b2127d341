import { Picture } from './Picture';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';

/** Everything is answered. */
export const NoMoreRequests = ({ kind }: { kind: 'join' | 'follow' }) => (
  <View animate f={1} center ph={48} pb={96}>
    <Picture name="friends" width={96} />
    <Text
      role="heading"
      ta="center"
      mt={28}
      mb={12}
      c={Colors.WHITE_WHITE_1}
      style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
    >
      {`No more ${kind} requests!`}
    </Text>
    <Text ta="center" ff="Nexa-TextRegular" fs={15} lh={22} c={Colors.WHITE_2_5}>
      There are no other player requests for you to review.
    </Text>
  </View>
);
