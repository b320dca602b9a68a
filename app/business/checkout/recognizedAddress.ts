import type { RecognisedText } from '../../api/records/orderForms';

type Division = {
  name: string;
  /** Official code of the administrative division, 12 digits. */
  key: string;
};

export interface RecognizedAddress {
  province: Division;
  city: Division;
  /** The district. */
  country: Division;
  town: Division;
  userName: string;
  phone: string;
  userAddress: string;
}

/** The address for a form; undefined if none was recognised. */
export function toRecognizedAddress(answer: RecognisedText): RecognizedAddress | undefined {
  const levels = answer.levelAddress;
  // Some back ends send codes and phone numbers as numbers.
  const code = `${levels?.town_code ?? ''}`;
  if (!levels || !code) return undefined;
  const division = (name?: string, digits = code.length) => ({
    name: name ?? '',
    key: code.slice(0, digits).padEnd(12, '0'),
  });
  return {
    province: division(levels.province, 2),
    city: division(levels.city, 4),
    country: division(levels.district, 6),
    town: division(levels.town),
    userName: answer.userName ?? '',
    phone: `${answer.mobile ?? ''}`,
    userAddress: answer.address ?? '',
  };
}
