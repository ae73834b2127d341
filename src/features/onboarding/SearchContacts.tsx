import { askForContacts } from '@/platform/contacts';
import { go } from '@/platform/navigation';
import { readAddressBook } from '@/store/actions/people';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';
import { leaveFriends } from './actions';
import { contactsAnswered, friendsSearched } from './events';
import { contactsToSend } from './rules';
import { useStep } from './useStep';
import { PermissionFrame } from './widgets/PermissionFrame';

const SearchContacts = () => {
  const { dispatch, isBusy, failure, run } = useStep();

  const searchContacts = async () => {
    dispatch(friendsSearched('Do'));
    const granted = (await askForContacts()) === 'granted';
    dispatch(contactsAnswered(granted ? 'Granted' : 'Denied'));
    if (!granted) return;
    const contacts = await readAddressBook();
    if (!contacts) return dispatch(leaveFriends('unreadable'));
    go('SearchContactsResult', { contacts: contactsToSend(contacts) });
  };

  return (
    <PermissionFrame
      icon="contacts"
      title="Let’s find your friends!"
      text="Some of your friends might already be on Zendaro. We can help you find them."
      loading={isBusy}
      error={failure}
      allow={{
        text: 'Search your contacts',
        testID: 'syc_button',
        onPress: () => run(searchContacts),
      }}
      later={{
        text: 'Maybe later',
        testID: 'syc_notNowButton',
        onPress: () =>
          run(() => {
            dispatch(friendsSearched('Skip'));
            return dispatch(leaveFriends('skipped'));
          }),
      }}
    >
      <View center mt={36}>
        <Picture name="friends" width={200} />
      </View>
    </PermissionFrame>
  );
};

export default SearchContacts;
