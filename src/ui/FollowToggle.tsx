import type { ComponentProps } from 'react';
import { FollowButton } from './FollowButton';
import { Picture } from './Picture';
import { View } from './View';

type FollowToggleProps = Pick<
  ComponentProps<typeof FollowButton>,
  'of' | 'colors' | 'loading' | 'onPress' | 'testID'
> & {
  isFollowing: boolean;
};

/** Waits for a use. A round `FollowButton` for where there is no room for its words. */
export const FollowToggle = ({ isFollowing, ...button }: FollowToggleProps) => (
  <FollowButton
    {...button}
    outlined={isFollowing}
    aria-pressed={isFollowing}
    accessibilityState={{ selected: isFollowing }}
    containerStyle={styles.disc}
  >
    <View>
      <Picture name="close" width={12} />
    </View>
  </FollowButton>
);

const styles = { disc: { width: 30, height: 30, borderRadius: 15 } };
