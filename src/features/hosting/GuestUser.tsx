import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { back, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, Text, View } from '@/ui/UiKit';
import { NextButton } from '../onboarding/widgets/NextButton';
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
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Name an offline player" onPress={() => back()} />
      <View mh={16} mt={24}>
        <TextInput
          autoFocus
          testID="guest-name"
          accessibilityLabel="guest-name"
          value={name}
          placeholder={guest.name}
          maxLength={longest}
          onChangeText={setName}
          onSubmitEditing={() => canSave && save()}
          allowFontScaling={false}
          placeholderTextColor={Colors.WHITE_WHITE_3}
          selectionColor={Colors.BLUE_BLUE_1}
          keyboardAppearance="dark"
          style={styles.field}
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
      </View>
      <View absolute b={40} r={16}>
        <NextButton ready={canSave} saves onPress={save} />
      </View>
    </View>
  );
};

export default GuestUser;

const styles = StyleSheet.create({
  field: {
    height: 56,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.BUTTON_BUTTON_GREY,
    borderRadius: 12,
    fontFamily: 'Nexa-Bold',
    fontSize: 18,
    color: Colors.WHITE_WHITE_1,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
