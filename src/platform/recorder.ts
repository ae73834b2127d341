/** What went to a service: its name, what was asked of it, and with which values. */
export type Report<Service extends string> = [service: Service, operation: string, ...values: unknown[]];

const kept = 500;

/** Takes what services that only listen are told. Nothing of it leaves the device or enters a log. */
export const createRecorder = <Service extends string>() => {
  const sent: Report<Service>[] = [];
  const send = (...report: Report<Service>) => {
    sent.push(report);
    if (sent.length > kept) sent.shift();
  };
  return { sent, send };
};
