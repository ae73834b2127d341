import type { ReactNode } from 'react';
import { moneyText } from '@/ui/moneyText';
import { SaveChoice } from '@/ui/SaveChoice';
import { Text, View } from '@/ui/UiKit';

interface MethodSectionProps {
  title: string;
  children: ReactNode;
  /** Whether the method becomes the default; nothing for one that isn't chosen. */
  isDefault?: boolean;
  onMark?: (isDefault: boolean) => void;
}

/** One kind of refund method. */
export const MethodSection = ({ title, children, isDefault, onMark }: MethodSectionProps) => (
  <View mb={36}>
    <Text role="heading" mb={16} style={moneyText.heading}>
      {title}
    </Text>
    {children}
    {isDefault !== undefined && (
      <SaveChoice isSaved={isDefault} onChange={onMark} testID="default-method">
        <Text style={moneyText.itemSubtitle}>Set this method as default for future refunds</Text>
      </SaveChoice>
    )}
  </View>
);
