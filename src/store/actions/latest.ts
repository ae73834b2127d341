/**
 * For questions of which only the last one counts. Each call stands for a new question and returns what tells
 * later whether it still is the last; the answer to an older one is dropped.
 */
export const latest = () => {
  let last = 0;
  return () => {
    last += 1;
    const mine = last;
    return () => mine === last;
  };
};

/** The same for questions about many things: of those about each of them only the last one counts. */
export const latestAbout = () => {
  const questions = new Map<string, ReturnType<typeof latest>>();
  return (thing: string) => {
    const ask = questions.get(thing) ?? latest();
    questions.set(thing, ask);
    return ask();
  };
};
