import { useEffect } from 'react';
import { Loader } from './Loader';
import { View } from './View';

/** The last row of a list that goes on. Drawn before the player reaches it, and so asks in time. */
export const NextPage = ({ load }: { load: () => void }) => {
  useEffect(() => {
    load();
  }, []);
  return (
    <View center f={1} testID="next-page">
      <Loader color="#376DC8" />
    </View>
  );
};
