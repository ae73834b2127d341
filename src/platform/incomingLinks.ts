import { Linking } from 'react-native';

/** The link that started the app, if one did. */
export const startLink = () => Linking.getInitialURL();

/** Hears the links that come while the app runs; the result ends it. */
export const onLink = (listener: (link: string) => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};
