import { useState } from 'react';
import { userAccountUpdate } from '@/store/actions/preferences';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ChoiceCards } from '@/ui/ChoiceCards';
import { ModalComponent } from '@/ui/ModalComponent';
import { SaveFrame } from '@/ui/SaveFrame';
import { useTask } from '@/ui/useTask';

/** Whether anybody may follow the player, or only whom they let. */
const Privacy = () => {
  const dispatch = useAppDispatch();
  const isPublic = useAppSelector(({ loginReducer }) => loginReducer.user.visibility === 'public');
  const [picked, setPicked] = useState<'public' | 'private'>();
  const [asks, setAsks] = useState(false);
  const { isBusy, failure, run } = useTask();

  // The screen closes with it.
  const save = (visibility = picked) => run(() => dispatch(userAccountUpdate({ visibility })));
  const pick = (visibility: 'public' | 'private') => {
    setPicked(visibility);
    setAsks(visibility === 'public' && !isPublic);
  };
  const stayPrivate = () => {
    setAsks(false);
    setPicked('private');
  };

  return (
    <>
      <SaveFrame
        heading="Privacy"
        isReady={picked === 'private' || (picked === 'public' && !isPublic)}
        onSave={save}
        isBusy={isBusy}
        failure={failure}
      >
        <ChoiceCards choices={choices} picked={picked ?? (isPublic ? 'public' : 'private')} onPick={pick} />
      </SaveFrame>
      <ModalComponent
        valid={asks}
        heading="Switch to public account?"
        body_1="All pending follow requests will be approved unless you delete them."
        button_text_1="Cancel"
        button_text_2="Yes"
        cancel={stayPrivate}
        onBackPress={stayPrivate}
        continue={() => {
          setAsks(false);
          save('public');
        }}
      />
    </>
  );
};

const choices = [
  {
    value: 'private' as const,
    title: 'Private account',
    text: 'Only people approved by you can follow you.',
  },
  { value: 'public' as const, title: 'Public account', text: 'Anyone is permitted to follow you.' },
];

export default Privacy;
