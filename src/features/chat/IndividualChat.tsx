import { useEffect, useState } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import type { Channel, ChatMessage, UnsentMessage } from '@/domain/records';
import type { ChatParams } from '@/domain/routes';
import { settings } from '@/domain/settings';
import { back, useParams } from '@/platform/navigation';
import { setMessageNotificationStatus } from '@/store/actions/tabs';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { startConversation, startSupport } from './requests';
import { newMessage } from './rules';
import { keepUnsent } from './unsent';
import { useRoom } from './useRoom';
import { ChatThread } from './widgets/ChatThread';
import { MessageWithList } from './widgets/MessageWithList';

/** A chat with one other player, or with the support. */
const IndividualChat = () => {
  const { params } = useParams('IndividualChat');
  const { selectedUser, support, supportItem, id } = params;
  // Opened again for somebody or something else, it begins anew.
  return <Conversation key={[selectedUser?._id, support, supportItem?._id, id].join()} {...params} />;
};

export default IndividualChat;

const Conversation = ({ selectedUser, support, supportItem, id, newChat = false }: ChatParams) => {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ loginReducer }) => loginReducer.user);
  const [channel, setChannel] = useState<Partial<Channel> | undefined>(supportItem);
  /** Written before there was a chat. */
  const [first, setFirst] = useState<UnsentMessage[]>([]);
  const isSupport = Boolean(support);
  const starting = useTask();
  const room = useRoom(channel?._id, { isSupport });
  const beginsEmpty = newChat || (isSupport && !supportItem);

  const start = () =>
    starting.run(async () => {
      const answer = await (support && support !== 'support'
        ? startSupport(support, id)
        : startConversation(selectedUser?._id ?? ''));
      if (answer.ok) setChannel(answer.data);
      return answer;
    });

  useEffect(() => {
    if (!channel && !beginsEmpty) start();
    return () => {
      dispatch(setMessageNotificationStatus(false));
    };
  }, []);

  useEffect(() => {
    if (!channel?._id) return;
    for (const message of first) dispatch(keepUnsent({ ...message, channel: channel._id }));
    setFirst([]);
  }, [channel?._id]);

  const send = (text: string) => {
    if (channel) return room.send(text);
    setFirst((held) => [...held, newMessage(user, '', text, isSupport)]);
    start();
  };

  const shownRoom = {
    ...room,
    unsent: [...first, ...room.unsent],
    isLoaded: channel ? room.isLoaded : beginsEmpty,
    failure: channel ? room.failure : starting.failure,
    load: channel ? room.load : start,
    remove: async (message: ChatMessage) => {
      if (message.channel) return room.remove(message);
      setFirst((held) => held.filter(({ messageId }) => messageId !== message.messageId));
    },
  };

  const peer = support ? { _id: '', handle: '', ...pictured(channel) } : selectedUser;
  const hasGreeting = support === 'game' || support === 'general';
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={peer?.name} onPress={() => back()} />
      <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }}>
        <ChatThread
          room={shownRoom}
          send={send}
          userId={user._id}
          greeting={
            hasGreeting ? (
              <MessageWithList
                url={peer?.profile_picture}
                message="Hi there! I am the Zendaro bot and i’m here to help you. Please choose the option which best describes your issue."
                clickedMesage={send}
              />
            ) : undefined
          }
        >
          {first.length > 0 && starting.failure ? (
            <LoadFailed message={starting.failure} onRetry={start} loading={starting.isBusy} />
          ) : null}
        </ChatThread>
      </KeyboardAvoidingView>
    </View>
  );
};

const pictured = ({
  name = 'Support',
  profile_picture = settings.defaultSupportAvatar,
}: Partial<Channel> = {}) => ({
  name,
  profile_picture,
});
