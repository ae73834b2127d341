import { useState } from 'react';
import type { ClubPolicy } from '@/domain/records';
import { back, thisScreen } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { useTask } from '@/ui/useTask';
import { type PolicyName, useClubInfo } from '../clubInfo';
import { PolicyChoice, type PolicyTexts } from './PolicyChoice';

interface PolicyScreenProps {
  name: PolicyName;
  /** The club is there, and "Save" changes it; a new club gets the policy when it is created. */
  edit: boolean;
  texts: PolicyTexts;
}

/** Where one of a club's two policies is picked. */
export const PolicyScreen = ({ name, edit, texts }: PolicyScreenProps) => {
  const { policies, actions } = useClubInfo();
  const [before] = useState(policies[name]);
  // Without "Save" it goes with the screen.
  const [change, setChange] = useState<ClubPolicy>();
  const { isBusy, failure, run } = useTask();
  const pick = change ?? policies[name];
  const saved = edit ? policies[name] : before;

  const save = async () => {
    const isStillOpen = thisScreen();
    const answer = await actions.updateClub(
      { [name]: pick },
      { subtext: 'Club rules have been edited', icon: 'SentInviteToastIcon' },
    );
    if (answer.ok) await wait(200);
    if (answer.ok && isStillOpen()) back();
    return answer;
  };

  return (
    <PolicyChoice
      {...texts}
      picked={pick}
      onPick={(policy) => (edit ? setChange(policy) : actions.pickPolicy(name, policy))}
      isReady={pick !== saved}
      onSave={() => (edit ? run(save) : back())}
      isBusy={isBusy}
      failure={failure}
    />
  );
};
