import { type ReactNode, useEffect, useState } from 'react';
import { type CreditMethodId, defaultMethodOf, kindOf } from '@/domain/refunds';
import { back, push, thisScreen, useParams } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { purple } from '@/ui/moneyText';
import { SaveFrame } from '@/ui/SaveFrame';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { useTask } from '@/ui/useTask';
import { setRefundMethods } from '../actions';
import { SourceCard, UpiSection, VeskCoinCard } from './MethodCards';
import { MethodSection } from './MethodSection';

interface MethodPickerProps {
  heading: string;
  /** How it stands; nothing while that isn't known. */
  current?: CreditMethodId;
  /** The source account is offered, too. */
  hasSource: boolean;
  /** The player says whether their choice becomes the default; otherwise it does. */
  canMark?: boolean;
  onSave: (method: CreditMethodId, isDefault: boolean) => Promise<Answer<unknown>>;
}

/** The player's ways for money to come back, one of which is saved. */
export const MethodPicker = ({ heading, current, hasSource, canMark = false, onSave }: MethodPickerProps) => {
  const params = useParams('PickCreditMethod');
  const { newUpiAdded, ...opener } = params;
  const dispatch = useAppDispatch();
  const { refundMethods: methods, tempUpi } = useAppSelector(
    ({ refundMethodReducer }) => refundMethodReducer,
  );
  const [picked, setPicked] = useState<CreditMethodId>();
  const [marked, setMarked] = useState<boolean>();
  const saving = useTask();

  // They change whenever a new UPI id was added.
  const { failure, load } = useLoad(() => dispatch(setRefundMethods()), [], [params]);
  useEffect(() => {
    if (!newUpiAdded) return;
    setPicked(tempUpi);
    setMarked(true);
  }, [params]);

  const chosen = picked || current;
  const kind = chosen && kindOf(chosen);
  const isOwnDefault = methods !== undefined && chosen === defaultMethodOf(methods);
  const isDefault = canMark ? (marked ?? isOwnDefault) : true;
  const isOffered =
    kind === 'upi' ? methods?.some(({ vpa }) => vpa?.address === chosen) : kind !== 'source' || hasSource;

  const pick = (method: CreditMethodId) => {
    setPicked(method);
    setMarked(undefined);
  };
  const save = () =>
    saving.run(async () => {
      if (!chosen) return undefined;
      const isStillOpen = thisScreen();
      const answer = await onSave(chosen, isDefault);
      if (answer.ok && isStillOpen()) back();
      return answer;
    });

  const section = (title: string, of: typeof kind, card: ReactNode) => (
    <MethodSection
      title={title}
      isDefault={kind === of ? isDefault : undefined}
      // Only another default can take its place.
      onMark={canMark && !isOwnDefault ? setMarked : undefined}
    >
      {card}
    </MethodSection>
  );

  return (
    <SaveFrame
      heading={heading}
      colors={purple}
      isReady={methods !== undefined && chosen !== undefined && Boolean(isOffered)}
      isBusy={saving.isBusy}
      failure={saving.failure}
      onSave={save}
    >
      {methods ? (
        <>
          {section(
            'Instant',
            'veskcoins',
            <VeskCoinCard selected={kind === 'veskcoins'} onClick={() => pick('veskcoins')} />,
          )}
          {section(
            'UPI - Within 30 minutes',
            'upi',
            <UpiSection tempSelected={chosen} onClick={pick} onAdd={() => push('AddRefundUpi', opener)} />,
          )}
          {hasSource &&
            section(
              'Source Account - Within 5 days',
              'source',
              <SourceCard selected={kind === 'source'} onClick={() => pick('source')} />,
            )}
        </>
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <View mh={-16}>
          <ShimmerReceipt />
        </View>
      )}
    </SaveFrame>
  );
};
