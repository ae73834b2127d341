import type { ClubPolicy } from '@/domain/records';
import { ChoiceCards } from '@/ui/ChoiceCards';
import { SaveFrame } from '@/ui/SaveFrame';
import { policyName } from './PolicyCard';

export interface PolicyTexts {
  heading: string;
  /** What each choice means. */
  all: string;
  captain: string;
}

interface PolicyChoiceProps extends PolicyTexts {
  picked: ClubPolicy;
  onPick: (policy: ClubPolicy) => void;
  isReady: boolean;
  onSave: () => void;
  isBusy?: boolean;
  failure?: string;
}

/** All members, or captains alone. */
export const PolicyChoice = ({ picked, onPick, all, captain, ...frame }: PolicyChoiceProps) => (
  <SaveFrame {...frame}>
    <ChoiceCards
      choices={[
        { value: 'all', title: policyName('all'), text: all },
        { value: 'captain', title: policyName('captain'), text: captain },
      ]}
      picked={picked}
      onPick={onPick}
    />
  </SaveFrame>
);
