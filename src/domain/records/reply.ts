/** The envelope of every reply of the backend. Some endpoints answer further fields beside `data`. */
export interface ApiReply<T = unknown> {
  status: string;
  message: string;
  data: T;
}
