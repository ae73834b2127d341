import { PrimaryButton } from './PrimaryButton';
import { SaidAloud } from './SaidAloud';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

interface LoadFailedProps {
  /** The answer's own words. */
  message: string;
  onRetry: () => void;
  loading?: boolean;
}

/** Stands where something should be that could not be loaded; on an empty page as high as other notes do. */
export const LoadFailed = ({ message, onRetry, loading }: LoadFailedProps) => (
  <View ai="center" ph={32} pv={40} role="alert" style={{ flexGrow: 1 }}>
    <SaidAloud words={message} />
    <View style={{ flexGrow: 3 }} />
    <Text ta="center" fs={16} lh={24} c={Colors.WHITE_2_5} mb={20}>
      {message}
    </Text>
    <View w={132}>
      <PrimaryButton
        text="Retry"
        height={44}
        textstyles={{ color: Colors.WHITE_WHITE_1 }}
        onPress={onRetry}
        loading={loading}
      />
    </View>
    <View style={{ flexGrow: 4 }} />
  </View>
);
