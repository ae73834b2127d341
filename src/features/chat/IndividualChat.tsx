import { useEffect } from 'react';
import type { Channel, ChatStart } from '@/domain/records';
import type { ChatParams } from '@/domain/routes';
import { settings } from '@/domain/settings';
import { GameInfoHeader } from '@/features/games/widgets/GameInfoHeader';
import { back, useParams } from '@/platform/navigation';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { nameOf, startChat } from './actions';
import { newMessage } from './rules';
import { keepUnsent } from './unsent';
import { useRoom } from './useRoom';
import { ChatThread } from './widgets/ChatThread';
import { openProfile } from './widgets/Message';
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
  const user = useUser();
  const isSupport = Boolean(support);
  const opens: ChatStart =
    support && support !== 'support' ? { support, id } : { user: selectedUser?._id ?? '' };
  const name = nameOf(opens);
  const started = useAppSelector(({ chatRoomReducer }) => chatRoomReducer.started[name]);
  // Written before there was a chat.
  const first = useAppSelector(({ chatRoomReducer }) => chatRoomReducer.unsent[name]);
  const channel = supportItem ?? started;
  const starting = useTask();
  const room = useRoom(channel?._id, { isSupport });
  const beginsEmpty = newChat || isSupport;

  const start = () => starting.run(() => dispatch(startChat(opens)));
  useEffect(() => {
    if (!channel && !beginsEmpty) start();
  }, []);

  const send = (text: string) => {
    if (channel) return room.send(text);
    dispatch(keepUnsent({ ...newMessage(user, name, text, isSupport), opens }));
    start();
  };

  const shownRoom = channel
    ? room
    : { ...room, unsent: first ?? [], isLoaded: beginsEmpty, failure: starting.failure, load: start };

  const peer = support ? { _id: '', handle: '', ...pictured(channel) } : selectedUser;
  const hasGreeting = support === 'game' || support === 'general';
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <GameInfoHeader
        header={peer?.name ?? ''}
        subHeader={peer?.handle}
        image={peer?.profile_picture}
        defaultImage="empty_user_profile"
        clickProfile={selectedUser && !support ? () => openProfile(selectedUser._id) : undefined}
        handleBackAction={() => back()}
      />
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
        {first && starting.failure ? (
          <LoadFailed message={starting.failure} onRetry={start} loading={starting.isBusy} />
        ) : null}
      </ChatThread>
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
