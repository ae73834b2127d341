import { useEffect } from 'react';
import { Loader, View } from '@/ui/UiKit';

/** The last row of a list that goes on. Drawn before the player reaches it, and so asks in time. */
export const NextGames = ({ load }: { load: () => void }) => {
  useEffect(() => {
    load();
  }, []);
  return (
    <View center f={1} testID="next-games">
      <Loader color="#376DC8" />
    </View>
  );
};
