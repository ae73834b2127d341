import type { PushNotification } from './push';
import type { AppConfigDocuments } from './settings';

/** What the backend sends over the socket by itself, by event name. */
export interface LiveEvents {
  /** All of them, on connecting and at every change. */
  documents: AppConfigDocuments;
  push: Pick<PushNotification, 'title' | 'message' | 'data'>;
}

/** What a device sends over the same socket, by event name. */
export interface DeviceEvents {
  /** The device's push token: from now on this connection receives its pushes. */
  register_device: string;
}
