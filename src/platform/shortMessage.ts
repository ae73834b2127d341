type Listener = (text: string) => void;

let listener: Listener | undefined;

/** Says a word or two over whatever is on screen, such as "Copied". */
export const say = (text: string) => listener?.(text);

/** Whoever draws the messages. */
export const onShortMessage = (draw: Listener) => {
  listener = draw;
  return () => {
    if (listener === draw) listener = undefined;
  };
};
