import { useState } from 'react';
import type { SportKey } from '@/domain/records';
import { modifyUser } from '@/store/actions/account';
import { View } from '@/ui/UiKit';
import { givenPermissions } from './actions';
import { sportsPicked } from './events';
import { sports, sportsFields, stepForPermissions } from './rules';
import { useStep } from './useStep';
import { SportChips } from './widgets/SportChips';
import { StepFrame } from './widgets/StepFrame';
import { WideNextButton } from './widgets/WideNextButton';

const SportsInterst = () => {
  const { dispatch, user, isBusy, failure, run } = useStep();
  const [picked, setPicked] = useState<SportKey[]>([]);

  const selectSport = (sport: SportKey) =>
    setPicked(picked.includes(sport) ? picked.filter((other) => other !== sport) : [...picked, sport]);

  const goNext = () =>
    run(async () => {
      dispatch(sportsPicked(user, picked));
      const given = await givenPermissions();
      return dispatch(modifyUser(user._id, sportsFields(picked, given), stepForPermissions(given)));
    });

  return (
    <StepFrame
      title="What sports do you play?"
      text="Tell us your preferences so that we can personalize Zendaro for you."
      error={failure}
      loading={isBusy}
      bottom={<WideNextButton onPress={goNext} />}
    >
      <View mt={28}>
        <SportChips sports={sports} isPicked={(sport) => picked.includes(sport)} onPress={selectSport} />
      </View>
    </StepFrame>
  );
};

export default SportsInterst;
