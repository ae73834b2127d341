import { useState } from 'react';
import { back, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { EditFrame } from '@/ui/EditFrame';
import { StepField } from '@/ui/StepField';
import { Colors, Text, View } from '@/ui/UiKit';
import { addGuestUserDetails } from './actions';

const longest = 30;

/** Gives a guest a name, and hands it to the list below. */
const GuestUser = () => {
  const { gameId, guest, offline_users } = useParams('GuestUser');
  const dispatch = useAppDispatch();
  const [name, setName] = useState(guest.name.split(' ').includes('Guest') ? '' : guest.name);
  const isTaken = name !== guest.name && offline_users.some((other) => other.name === name);
  const canSave = name !== '' && !isTaken;

  const save = () => {
    dispatch(addGuestUserDetails({ gameId, key: guest.key, name }));
    back();
  };

  return (
    <EditFrame heading="Name an offline player" ready={canSave} onSave={save}>
      <StepField
        testID="guest-name"
        aria-label="Name"
        value={name}
        placeholder={guest.name}
        maxLength={longest}
        onChangeText={setName}
        onSubmitEditing={() => canSave && save()}
      />
      <View row mt={12} style={{ gap: 24 }}>
        <Text f={1} fs={15} lh={21} c={Colors.WHITE_WHITE_3}>
          Adding a name will help you track the player count and payment split easily.
        </Text>
        <Text fs={15} lh={21} c={Colors.WHITE_WHITE_1}>
          {name.length}
          <Text fs={15} lh={21} c={Colors.WHITE_WHITE_3}>{`/${longest}`}</Text>
        </Text>
      </View>
      {isTaken && (
        <Text role="alert" mt={20} fs={15} lh={21} c="#E5606B">
          {'A guest already exists with that name\nPlease pick another.'}
        </Text>
      )}
    </EditFrame>
  );
};

export default GuestUser;
