import type { ChatMessage, IncomingChatMessage, UnsentMessage } from '@/domain/records';
import type { Answer } from '@/server/ask';
import { joinRoom } from '@/server/rooms';
import { latest } from '@/store/actions/latest';
import type { Deferred } from '@/store/store';
import { deliver, loadNewest, messageCame } from './actions';
import { keepUnsent } from './unsent';
import { untilAnswered } from './untilAnswered';

interface RoomListener {
  /** The newest messages were read: at first, and again after each break. */
  loaded: (answer: Answer<ChatMessage[]>) => void;
  /** All that was missed is there, and all that was left unsent has gone out. */
  caughtUp: () => void;
  message: (message: IncomingChatMessage) => void;
  /** The player is not in this chat any more. */
  refused: () => void;
}

export interface OpenRoom {
  send: (message: UnsentMessage) => void;
  close: () => void;
}

/** Enters a chat. After a break it first reads what it missed; then goes out what was written meanwhile. */
export const enterRoom =
  (channelId: string, hear: RoomListener): Deferred<OpenRoom> =>
  (dispatch) => {
    const newConnection = latest();
    let isWhole = false;
    let isCaughtUp = false;
    const breakOff = () => {
      newConnection();
      isWhole = false;
      isCaughtUp = false;
    };
    const room = joinRoom(channelId, {
      joined: async () => {
        const isStillIn = newConnection();
        const catchUp = async () => {
          const answer = await dispatch(loadNewest(channelId));
          // From here on the line brings all that comes.
          if (isStillIn()) isWhole = answer.ok;
          hear.loaded(answer);
          return answer;
        };
        await untilAnswered(catchUp, isStillIn);
        await dispatch(deliver(channelId));
        if (!isStillIn()) return;
        isCaughtUp = true;
        hear.caughtUp();
      },
      lost: breakOff,
      refused: hear.refused,
      message: (message) => {
        dispatch(messageCame(message, isWhole));
        hear.message(message);
      },
    });
    return {
      send: (unsent) => {
        dispatch(keepUnsent({ ...unsent, hasLeft: isCaughtUp }));
        const { message, type, messageId, channel_type } = unsent;
        // What was written before goes first: until then it waits for the delivery.
        if (isCaughtUp) room.send({ message, type, messageId, channel_type });
      },
      close: () => {
        breakOff();
        room.close();
      },
    };
  };
