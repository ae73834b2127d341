import { getData, storeData } from '@/platform/storage';

interface UsedMethod {
  /** "SAVED CARD", "UPI DIRECT", "WALLET", "NETBANKING", "UPI VPA" or other. */
  type: string;
  data: { cardNumber?: string; appName?: string; description?: string; vpa?: string };
}

/** Waits for a use. Keeps on the device what the player has paid with, the latest first. */
export const updatePrefferedPayment = async (method: UsedMethod) => {
  const known = await getData<UsedMethod[]>('PreferredMethods');
  await storeData('PreferredMethods', removeDuplicates([method, ...(known ?? [])]));
};

/** Of each card, app, wallet, bank and UPI id the first entry. */
export const removeDuplicates = (methods: UsedMethod[]): UsedMethod[] => {
  const keys = methods.map(keyOf);
  return methods.filter((_, at) => keys.indexOf(keys[at]) === at);
};

const keyOf = ({ type, data: { cardNumber = '', appName, description, vpa } }: UsedMethod) => {
  const names: Record<string, string | undefined> = {
    // Its last digits: the rest is masked.
    'SAVED CARD': cardNumber.split('-')[2],
    'UPI DIRECT': appName,
    WALLET: description,
    NETBANKING: description,
    'UPI VPA': vpa,
  };
  return `${type} ${names[type] ?? ''}`;
};
