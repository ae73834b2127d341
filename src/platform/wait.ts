let pace = 1;

/** The app's own fixed waits, such as the breath between a reply and the list that it fills. */
export const wait = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds * pace));

/** Tests don't sit through them. */
export const passWaitsAtOnce = () => {
  pace = 0;
};
