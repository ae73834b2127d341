import { useState } from 'react';
import type { SportKey } from '@/domain/records';
import { SportChips } from '@/features/onboarding/widgets/SportChips';
import { useSave } from '@/features/profiles/useSave';
import { useAppSelector } from '@/store/hooks';
import { SaveFrame } from '@/ui/SaveFrame';

/** Changes which sports the player likes to play. */
const PreferredSports = () => {
  const stored = useAppSelector(({ loginReducer }) => loginReducer.user.fav_sports) ?? [];
  const [picked, setPicked] = useState(stored);
  const { isBusy, failure, save } = useSave();
  const isChanged = picked.length !== stored.length || picked.some((sport) => !stored.includes(sport));

  // Older records write them with a capital letter.
  const isSame = (sport: SportKey) => (other: string) => other.toLowerCase() === sport;
  const toggle = (sport: SportKey) => {
    const others = picked.filter((other) => !isSame(sport)(other));
    setPicked(others.length < picked.length ? others : [...picked, sport]);
  };

  return (
    <SaveFrame
      heading="Preferred Sports"
      isReady={isChanged || picked.length === 0}
      onSave={() => save({ fav_sports: picked })}
      isBusy={isBusy}
      failure={failure}
      testID="GradientOptionButton"
    >
      <SportChips
        iconsOfPicked
        testID="GradientOptionButton"
        sports={sports}
        isPicked={(sport) => picked.some(isSame(sport))}
        onPress={toggle}
      />
    </SaveFrame>
  );
};

const sports: SportKey[] = [
  'football',
  'badminton',
  'cricket',
  'basketball',
  'swimming',
  'pickleball',
  'tennis',
  'squash',
  'padel',
];

export default PreferredSports;
