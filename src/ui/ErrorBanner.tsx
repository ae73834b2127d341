import { useEffect, useState } from 'react';
import { ShowErrorMessage } from './ShowErrorMessage';

/** Tells what is wrong and slides away by itself, or at a tap. */
export const ErrorBanner = ({ text, time = 3500, icon }: { text: string; time?: number; icon?: string }) => {
  const [visible, setVisible] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setVisible(false), time);
    return () => clearTimeout(timer);
  }, [time]);
  return (
    <ShowErrorMessage icon={icon} error_text={text} validity={visible} onPress={() => setVisible(false)} />
  );
};
