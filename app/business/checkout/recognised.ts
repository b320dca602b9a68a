import type { RecognisedText } from '../../api/records/orderForms';

type Division = {
  name: string;
  /** Its 12 digits in the statistics of administrative divisions. */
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

/** What a form can fill in; nothing when no place was found. */
export function recognised(found: RecognisedText): RecognizedAddress | undefined {
  const place = found.levelAddress;
  const code = place?.town_code;
  if (!place || !code) return undefined;
  const division = (name?: string, digits = code.length) => ({
    name: name ?? '',
    key: code.slice(0, digits).padEnd(12, '0'),
  });
  return {
    province: division(place.province, 2),
    city: division(place.city, 4),
    country: division(place.district, 6),
    town: division(place.town),
    userName: found.userName ?? '',
    phone: found.mobile ?? '',
    userAddress: found.address ?? '',
  };
}
