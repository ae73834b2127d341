import { EmptyNote } from '@/ui/EmptyComponent';
import { View } from '@/ui/UiKit';

interface InviteHintProps {
  title?: string;
  text?: string;
}

/** Stands where there is nobody to invite. */
export const InviteHint = ({ title, text }: InviteHintProps) => (
  <View center ph={36} pt={72} pb={40}>
    <EmptyNote text={title} subtext={text} />
  </View>
);
