import { type ReactElement, type ReactNode, useDeferredValue, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ChatMessage } from '@/domain/records';
import { pageSize } from '@/domain/threads';
import { copy } from '@/platform/sharing';
import { say } from '@/platform/shortMessage';
import { AboveKeyboard } from '@/ui/AboveKeyboard';
import type { ListHandle } from '@/ui/List';
import { LoadFailed } from '@/ui/LoadFailed';
import { ModalComponent } from '@/ui/ModalComponent';
import { OptionList } from '@/ui/OptionList';
import { Picture } from '@/ui/Picture';
import { List, Loader, View } from '@/ui/UiKit';
import { type ThreadRow, threadRows } from '../rules';
import type { ChatRoom, OlderMessages } from '../useRoom';

import { ChatDate } from './ChatDate';
import { ChatInput } from './ChatInput';
import { ChatItem } from './ChatItem';
import { DeleteMessageDialog } from './DeleteMessageDialog';
import { SlideIn } from './SlideIn';

interface ChatThreadProps {
  room: Omit<ChatRoom, 'send'>;
  /** Without it the chat can only be read. */
  send?: (text: string) => void;
  userId: string;
  /** Others' messages carry their author's name. */
  isGroup?: boolean;
  /** Stands at the oldest end of a chat without messages. */
  greeting?: ReactElement;
  /** Stands above the field. */
  children?: ReactNode;
}

type Overlay = 'options' | 'failed' | 'delete';

/** A conversation, newest message at the bottom, with the field to write below it. */
export const ChatThread = ({ room, send, userId, isGroup = false, greeting, children }: ChatThreadProps) => {
  const { isLoaded, failure } = room;
  const list = useRef<ListHandle>(null);
  const [overlay, setOverlay] = useState<Overlay>();
  const [selected, setSelected] = useState<ChatMessage>();
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    if (isLoaded) setSettled(true);
  }, [isLoaded]);
  const isOwn = selected?.author?._id === userId;

  const drawnRoom = useDeferredValue(room);
  // A page of older messages takes long to draw, and scrolling comes first; but the first ones are awaited.
  const { arrived, unsent, isComplete, older, loadOlder } = isEmpty(drawnRoom) ? room : drawnRoom;
  const rows = threadRows({ arrived, unsent, userId, isComplete });
  const scrollToNewest = (animated = true) => list.current?.scrollToOffset({ offset: 0, animated });

  const select = (message: ChatMessage) => {
    setSelected(message);
    setOverlay(message.failed ? 'failed' : 'options');
  };
  // By itself, so that it stays the same when the list changes: else each change would draw all rows anew.
  const drawRow = ({ item, index }: { item: ThreadRow; index: number }) => (
    <Row row={item} isNew={index === 0 && isSettled} userId={userId} showName={isGroup} onSelect={select} />
  );
  const close = () => setOverlay(undefined);
  const copyText = () => {
    close();
    copy(selected?.message ?? '', 'Copied To Clipboard');
  };
  const retry = () => {
    close();
    if (selected) room.retry(selected);
  };
  const remove = async () => {
    close();
    const complaint = selected && (await room.remove(selected));
    if (complaint) say(complaint);
  };

  return (
    <AboveKeyboard>
      {!isLoaded && rows.length === 0 ? (
        <View f={1} center>
          {failure ? (
            <LoadFailed message={failure} onRetry={room.load} />
          ) : (
            <Loader loaderStyle={styles.loader} />
          )}
        </View>
      ) : (
        <List
          ref={list}
          inverted
          windowSize={4}
          testID="messages"
          data={rows}
          keyExtractor={({ key }) => key}
          renderItem={drawRow}
          footerComponent={
            rows.length === 0 ? greeting : isComplete ? null : <Older state={older} onRetry={loadOlder} />
          }
          // Who reads back finds the next pages there already.
          onEndReachedThreshold={arrived.length > pageSize ? 3 : 0.5}
          onEndReached={() => {
            if (typeof older === 'string') loadOlder();
          }}
          keyboardShouldPersistTaps="handled"
          ccStyle={styles.messages}
        />
      )}
      {children}
      {send && (
        <SlideIn from={{ y: 60, duration: isGroup ? 600 : 100 }}>
          <ChatInput send={send} scrollToBottom={scrollToNewest} />
        </SlideIn>
      )}
      <OptionList
        show={overlay === 'options'}
        list={isOwn ? ownOptions : options}
        cancel={close}
        onClick={(id) => (id === deleteOption ? setOverlay('delete') : copyText())}
      />
      <ModalComponent
        valid={overlay === 'failed'}
        heading="Message not delivered."
        body_1={selected?.failure ?? (isGroup ? failedInGroup : failedBetweenTwo)}
        button_text_1="Delete"
        cancel={remove}
        button_text_2={selected?.failure ? 'Copy Text' : 'Retry'}
        continue={selected?.failure ? copyText : retry}
        onBackPress={close}
      />
      <DeleteMessageDialog valid={overlay === 'delete'} close={close} remove={remove} />
    </AboveKeyboard>
  );
};

const isEmpty = ({ arrived, unsent }: ChatThreadProps['room']) => arrived.length + unsent.length === 0;

interface RowProps {
  row: ThreadRow;
  isNew: boolean;
  userId: string;
  showName: boolean;
  onSelect: (message: ChatMessage) => void;
}

const Row = ({ row, isNew, ...item }: RowProps) =>
  row.kind === 'day' ? (
    <ChatDate date={row.date} />
  ) : (
    <SlideIn from={isNew ? below : undefined}>
      <ChatItem row={row} {...item} />
    </SlideIn>
  );

/** Where a message that comes while the chat is open rises from. */
const below = { y: 30 };

const Older = ({ state, onRetry }: { state: OlderMessages; onRetry: () => void }) =>
  typeof state === 'string' ? (
    <View center h={56}>
      {state === 'loading' && <Loader loaderStyle={styles.older} />}
    </View>
  ) : (
    <LoadFailed message={state.failure} onRetry={onRetry} />
  );

const failedBetweenTwo = 'Your message was not sent. Hit retry or delete the message.';
const failedInGroup = 'Your message was not sent. Hit retry to send this message or delete the message.';

const deleteOption = 2;
const options = [{ id: 1, name: 'Copy Text', icon: <Picture name="copy_text" width={20} /> }];
const ownOptions = [
  ...options,
  { id: deleteOption, name: 'Delete Message', icon: <Picture name="delete_message" width={20} /> },
];

const styles = StyleSheet.create({
  // An inverted list begins at the bottom.
  messages: { paddingHorizontal: 12, paddingTop: 8, paddingBottom: 28 },
  loader: { width: 40, height: 40 },
  older: { width: 26, height: 26 },
});
