import { Device } from '@/ui/Device';
import { EmptyNote, type EmptyTexts } from '@/ui/EmptyComponent';
import { View } from '@/ui/UiKit';

/** Stands below a game or a comment about which nobody has said anything. */
export const NoComments = (texts: EmptyTexts) => (
  <View animate delay={300} center h={Device.height * 0.4} ph={32}>
    <EmptyNote {...texts} />
  </View>
);
