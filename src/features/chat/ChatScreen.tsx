import { useEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { Capsule } from '@/ui/Capsule';
import { IconText } from '@/ui/IconText';
import { OptionList } from '@/ui/OptionList';
import { Picture } from '@/ui/Picture';
import { Colors, View } from '@/ui/UiKit';
import { useToday } from '@/ui/useToday';
import { ChatDate } from './widgets/ChatDate';
import { ChatInput } from './widgets/ChatInput';
import { DeleteMessageDialog } from './widgets/DeleteMessageDialog';
import { Message } from './widgets/Message';
import { Time } from './widgets/Time';

const received = [
  'I am good',
  'Are you available today 5 pm for football match',
  'There is this new cool futsal ground up in my area',
  'I am booking a slot for today',
];

const firstSent = [
  'Hi Buddy! I have booked my tickets for the weekend. Let organise a game plz. Preferebaly on sat.',
  'How are you ?',
];

const options = [
  { id: 0, name: 'Reply', icon: <Picture name="reply" width={20} /> },
  { id: 0, name: 'Copy Text', icon: <Picture name="copy_text" width={20} /> },
  { id: 1, name: 'Delete Message', icon: <Picture name="delete_message" width={20} /> },
];

/** A made-up conversation to try the look of a chat with. Nothing of it leaves the device. */
const ChatScreen = () => {
  const [sent, setSent] = useState(firstSent);
  const [sheet, setSheet] = useState<'options' | 'delete'>();
  const page = useRef<ScrollView>(null);
  const today = useToday();
  const send = (text: string) => setSent((held) => [...held, text]);
  const close = () => setSheet(undefined);

  useEffect(() => {
    const timer = setTimeout(() => send("sure! let's go for the game"), 3000);
    return () => clearTimeout(timer);
  }, []);

  const toEnd = () => page.current?.scrollToEnd({ animated: true });
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <ScrollView
        ref={page}
        onContentSizeChange={toEnd}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ padding: 12, paddingTop: 60, gap: 8 }}
      >
        <ChatDate date={today} />
        {received.map((text) => (
          <Message key={text} message={text} type="RECEIVER" press={() => setSheet('options')} />
        ))}
        <Time text="7:52pm" type="RECEIVER" />
        {sent.map((text, at) => (
          <Message
            key={at}
            message={text}
            repliedTo="Karthik"
            repliedMessage="hello"
            press={() => setSheet('options')}
          />
        ))}
        <Time text="7:52pm" />
        <View as="flex-end" style={{ minWidth: '60%' }}>
          <Capsule colors={['#000', '#000']} borderColor="#2E3336">
            <IconText
              leftIcon={<Picture name="deleted_message" width={16} />}
              text="You deleted this Message"
            />
          </Capsule>
        </View>
      </ScrollView>
      <ChatInput send={send} scrollToBottom={toEnd} />
      <OptionList
        show={sheet === 'options'}
        list={options}
        cancel={close}
        onClick={(id) => (id ? setSheet('delete') : close())}
      />
      <DeleteMessageDialog valid={sheet === 'delete'} close={close} remove={close} />
    </View>
  );
};

export default ChatScreen;
