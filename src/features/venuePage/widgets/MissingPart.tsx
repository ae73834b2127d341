import { LoadFailed } from '@/ui/LoadFailed';
import { PageSection } from '@/ui/PageSection';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';

interface MissingPartProps {
  heading: string;
  /** Why it isn't there, once it isn't on its way any more. */
  message: string;
  isLoading?: boolean;
  onRetry: () => void;
}

/** Stands in a venue's page for a part that the venue doesn't wait for. */
export const MissingPart = ({ heading, message, isLoading, onRetry }: MissingPartProps) => (
  <PageSection heading={heading}>
    {isLoading ? (
      <View animate testID="part-loading">
        <ShimmerBlock h={140} br={12} />
      </View>
    ) : (
      <LoadFailed message={message} onRetry={onRetry} />
    )}
  </PageSection>
);
