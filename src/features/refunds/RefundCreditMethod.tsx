import { useState } from 'react';
import { back } from '@/platform/navigation';
import { SaveFrame } from '@/ui/SaveFrame';
import { SourceCard, VeskCoinCard } from './widgets/MethodCards';
import { MethodSection } from './widgets/MethodSection';

/** A choice that is shown, but kept nowhere. */
const RefundCreditMethod = () => {
  const [isCoins, setCoins] = useState(true);
  return (
    <SaveFrame heading="Pick a credit method" isReady onSave={() => back()}>
      <MethodSection title="Instant" isDefault={false}>
        <VeskCoinCard selected={isCoins} onClick={() => setCoins(true)} />
      </MethodSection>
      <MethodSection title="Source Account - Within 5 days">
        <SourceCard selected={!isCoins} onClick={() => setCoins(false)} />
      </MethodSection>
    </SaveFrame>
  );
};

export default RefundCreditMethod;
