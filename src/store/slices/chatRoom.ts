import { set, slice } from '../slice';

export interface ChatRoomState {
  room: unknown;
}

export const chatRoomReducer = slice<ChatRoomState>(
  { room: null },
  { CREATE_ROOM_SUCCESS: set('room'), JOIN_ROOM_SUCCESS: set('room') },
);
