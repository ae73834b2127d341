import { useEffect, useState } from 'react';

/** The value once it has rested for a while: what someone types, when they pause. */
export const useDebounce = (value = '', delay = 250) => {
  const [rested, setRested] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setRested(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return rested;
};
