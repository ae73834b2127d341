import { askForLocation } from '@/platform/location';
import { modifyUser } from '@/store/actions/account';
import { locationLoading } from '@/store/actions/places';
import { givenPermissions } from './actions';
import { type Access, locationAnswered } from './events';
import { locationFields, stepForPermissions } from './rules';
import { useStep } from './useStep';
import { PermissionFrame } from './widgets/PermissionFrame';

const LocationPermission = () => {
  const { dispatch, user, failure, run, goOnWith } = useStep();

  const finish = async (access: Access) => {
    // Home waits for a position only where one may come.
    if (access !== 'Shared') dispatch(locationLoading(false));
    dispatch(locationAnswered(user.phone, access));
    const { notifications } = await givenPermissions();
    const next = stepForPermissions({ location: true, notifications });
    return dispatch(modifyUser(user._id, locationFields, next));
  };

  return (
    <PermissionFrame
      icon="location-permission"
      title="Where you at?"
      text="Tell us your location to help find venues & games closest to you."
      error={failure}
      allow={{
        text: 'Share location',
        testID: 'shareLocationButton',
        onPress: () =>
          goOnWith(askForLocation, (answer) => finish(answer === 'granted' ? 'Shared' : 'Denied')),
      }}
      later={{
        text: 'Maybe later',
        testID: 'shareLocationNotNowButton',
        onPress: () => run(() => finish('Skip')),
      }}
    />
  );
};

export default LocationPermission;
