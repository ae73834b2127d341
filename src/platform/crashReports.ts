import { settings } from '@/domain/settings';
import { createRecorder } from './recorder';

interface Identity {
  _id?: string;
  phone?: string;
  email?: string;
  handle?: string;
}

const { sent, send } = createRecorder<'Crashlytics' | 'Sentry'>();

// As soon as the app's code loads, before anything is drawn.
send('Sentry', 'init', {
  dsn: settings.crashReportsDsn,
  environment: 'production',
  attachStacktrace: true,
  tracesSampleRate: 1,
  enableAppHangTracking: true,
  debug: false,
});

/**
 * Stands in for the SDKs of two services until they are built in: until then nobody hears of a crash. Each gets every
 * report, with a message and the error behind it.
 */
export const crashReports = {
  /** Oldest first. */
  sent,

  report: (text: string, error: unknown) => {
    const fault = faultOf(error);
    send('Crashlytics', 'log', text);
    send('Sentry', 'captureMessage', text);
    send('Crashlytics', 'recordError', fault);
    send('Sentry', 'captureException', fault);
  },

  /** Names the player whom later reports come from; an empty record names nobody. */
  identify: ({ _id = '', phone = '', email = '', handle = '' }: Identity) => {
    send('Crashlytics', 'setUserId', _id);
    send('Crashlytics', 'setAttributes', { _id, phone, email, handle });
    send('Sentry', 'setUser', { id: _id, email, username: handle, phone });
  },
};

/** Not the error itself: that of a request holds the session token and all that was sent. */
const faultOf = (error: unknown) =>
  error instanceof Error
    ? { name: error.name, message: error.message, stack: error.stack }
    : { name: 'Error', message: String(error) };
