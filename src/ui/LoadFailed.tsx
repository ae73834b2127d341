import { PrimaryButton } from './PrimaryButton';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

interface LoadFailedProps {
  /** The answer's own words. */
  message: string;
  onRetry: () => void;
  loading?: boolean;
}

/** Stands where something should be that could not be loaded. */
export const LoadFailed = ({ message, onRetry, loading }: LoadFailedProps) => (
  <View center ph={32} pv={40} role="alert">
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
  </View>
);
