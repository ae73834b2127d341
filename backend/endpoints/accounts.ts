import { maskedEmail } from '@/domain/email';
import type { AccountRecord, HandleSuggestion, UserRecord } from '@/domain/records';
import { nextSignupStep } from '@/domain/signup';
import { isRecord, text } from '../checks';
import { redeemCode, sendCode } from '../codes';
import { type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { newId, newToken } from '../ids';
import { uploadFolder } from '../pictures';
import { dropPicture, receivePicture } from '../pictures/uploads';
import { newHandle, othersThan, playerOf, summary } from '../players';
import { readEmail, readProfileFields } from '../profileFields';
import { refusedWords } from '../refusedWords';
import type { State, StoredUser } from '../state';
import { userRecord } from './profiles';

export const accounts: Endpoints = {
  'POST v2/user/send_otp': (call) => sendByText(call),
  'POST v3/user/m': (call) => sendByText(call),
  'POST v2/user/send_via_email': (call) => {
    const user = findByPhone(call.state, readPhone(call));
    if (!user?.email || !user.email_status) throw new Refusal('This number has no verified e-mail address.');
    sendCode(call, { key: user.phone, to: user.email, kind: 'email' });
    return accountRecord(user);
  },

  'POST user/verify_otp1': (call) => {
    const phone = readPhone(call);
    const user = findByPhone(call.state, phone);
    if (!user) throw new Refusal('This number has no account yet.');
    redeemCode(call, phone, call.body.otp);
    return new Success(openSession(call, user), { message: 'existing user' });
  },
  'POST user/verify_new_user_otp': (call) => {
    const phone = readPhone(call);
    redeemCode(call, phone, call.body.otp);
    return openSession(call, findByPhone(call.state, phone) ?? createUser(call, phone));
  },
  // Signing out of a session that has already ended is no failure, or the player could never leave.
  'POST user/alter_user_logout/:user_id': ({ state, token, body, emit }) => {
    const user = playerOf(state, token);
    delete state.sessions[token];
    if (user) {
      // Its open chats end with it.
      emit({ name: 'sign_out', room: user._id, payload: null });
      const ended = readPushToken(body.fcm_token);
      user.device_tokens = user.device_tokens?.filter((device) => device.token !== ended);
    }
    return null;
  },

  // An unknown session is answered by no record, not refused: only that leads the app back to its sign-in.
  'POST v2/user/get_user': (call) => {
    const user = playerOf(call.state, call.token);
    return user ? userRecord(call, user) : null;
  },
  'POST v2/user/modify_user/:user_id': (call) => changeUser(call),
  'POST user/upload_user_image/profile': async (call) => {
    const { state, me, body } = call;
    const picture = await receivePicture(state, body.image);
    dropPicture(state, me.profile_picture);
    me.profile_picture = picture;
    return userRecord(call, me);
  },

  'POST admin/support_email/:user_id': (call) => {
    const email = readEmail(call.body.email);
    sendCode(call, { key: emailKey(call.me, email), to: email, kind: 'email' });
    return null;
  },
  'POST v2/user/verify_email_code/:user_id': (call) => {
    const email = readEmail(call.body.email);
    redeemCode(call, emailKey(call.me, email), call.body.code);
    Object.assign(call.me, { email, email_status: true });
    return null;
  },

  'POST v2/user/check_user_name': ({ state, me, body }) => {
    const handle = text(body.handle).toLowerCase();
    return othersThan(state, me)
      .filter((user) => user.handle === handle)
      .map(summary);
  },
  'POST v2/user/get_unique_handle': ({ state, body }): HandleSuggestion => ({
    handle: suggestHandle(state, text(body.firstName)),
  }),
  'POST v2/user/fetch_profanity': () => refusedWords,
};

const sendByText = (call: Call): AccountRecord => {
  const phone = readPhone(call);
  sendCode(call, { key: phone, to: phone, kind: 'sms' });
  const user = findByPhone(call.state, phone);
  return user ? accountRecord(user) : { phone };
};

/** For whoever types a number, and that may be anyone. */
const accountRecord = ({ _id, phone, name, handle, email, email_status }: StoredUser): AccountRecord => ({
  _id,
  phone,
  name,
  handle,
  email: maskedEmail(email),
  email_status,
});

const readPhone = ({ body: { phone } }: Call): string => {
  if (typeof phone !== 'string' || !/^\d{10}$/.test(phone))
    throw new Refusal('A phone number has ten digits.');
  return phone;
};

const findByPhone = (state: State, phone: string) =>
  Object.values(state.users).find((user) => user.phone === phone);

const openSession = (call: Call, user: StoredUser): UserRecord => {
  const { state, now } = call;
  const token = newToken();
  state.sessions[token] = user._id;
  user.last_active = now.toISOString();
  return { ...userRecord(call, user), token };
};

const createUser = ({ state }: Call, phone: string): StoredUser => {
  const user: StoredUser = {
    _id: newId('user'),
    phone,
    name: '',
    handle: newHandle,
    email: '',
    profile_picture: '',
    bio: [],
    visibility: 'public',
    fav_sports: [],
    sports_interest: [],
    skill_rating: {},
    super_host: false,
    followers: [],
    following: [],
    sent_requests: [],
    requests: [],
    device_tokens: [],
  };
  state.users[user._id] = user;
  return user;
};

/** The push service's registration record, its bare token, or nothing. */
export const readPushToken = (registration: unknown): string =>
  text(isRecord(registration) ? registration.token : registration);

const changeUser = (call: Call): UserRecord => {
  const { state, me, params, body } = call;
  if (params.user_id !== me._id) throw new Refusal('This is not your account.', 403);
  const fields = readProfileFields(body);
  const { handle, profile_picture } = fields;
  if (handle && othersThan(state, me).some((user) => user.handle === handle))
    throw new Refusal('This username already exists. Please pick another', 409);
  // Whoever holds an uploaded picture may also replace it.
  if (profile_picture?.startsWith(uploadFolder) && profile_picture !== me.profile_picture)
    throw new Refusal('This is not your picture.', 403);
  Object.assign(me, fields, { email_status: isConfirmed(me, fields) });
  return userRecord(call, me);
};

/** Codes for the sign-in go there. The address of the sign-up counts as confirmed, any other one only by its own code. */
const isConfirmed = (me: StoredUser, { email = me.email, email_status }: Partial<StoredUser>): boolean =>
  Boolean((email === me.email && me.email_status) || (email_status && nextSignupStep(me) !== 'Home'));

const emailKey = (user: StoredUser, email: string) => `${user._id} ${email}`;

const suggestHandle = (state: State, name: string): string => {
  const letters = name.toLowerCase().replace(/[^a-z0-9]/g, '');
  const start = letters.length < 3 ? `${letters}player` : letters;
  const taken = new Set([...refusedWords, ...Object.values(state.users).map(({ handle }) => handle)]);
  for (let number = 0; ; number += 1) {
    const end = number ? `${number}` : '';
    const handle = start.slice(0, 20 - end.length) + end;
    if (!taken.has(handle)) return handle;
  }
};
