import { Alert, Platform } from 'react-native';
import type { Permission } from './services';

interface Explanation {
  title: string;
  message: string;
  yes: string;
  /** Buttons that put the question off. */
  no?: string[];
}

/** Asks for a permission. Android expects a reason from the app before it asks again for what was refused once. */
export const askExplained = async (
  read: () => Promise<Permission>,
  ask: () => Promise<Permission>,
  explanation: Explanation,
): Promise<Permission> => {
  const isAskedAgain = Platform.OS === 'android' && (await read()) === 'denied';
  return isAskedAgain && !(await agrees(explanation)) ? 'denied' : ask();
};

const agrees = ({ title, message, yes, no = [] }: Explanation) =>
  new Promise<boolean>((resolve) => {
    const buttons = [
      ...no.map((text) => ({ text, onPress: () => resolve(false) })),
      { text: yes, onPress: () => resolve(true) },
    ];
    Alert.alert(title, message, buttons, { cancelable: true, onDismiss: () => resolve(false) });
  });
