import { MainApiClient as api, ask, type Option, registrationLists } from '../../api';
import { registrationRegions } from '../../components/region/sources';
import { HostConfig } from '../../core/HostConfig';
import { Toast } from '../../core/kit';
import { NoAnswer } from '../../core/request';
import type { Situated } from './regionField';

/** What a merchant would like to sell; it counts once it has both answers. */
export interface MerchantProductLine {
  id: string;
  name: string;
  way?: Option;
  /** Expected sales of a year. */
  money?: string;
}

/** Who would like to sell in a shop of bricks. */
export interface Merchant extends Situated {
  company?: Option;
  taxCode: string;
  type?: Option;
  staff: string;
  contact: string;
  phone: string;
  code: string;
  street: string;
  capital: string;
  network?: Option;
  agreed: boolean;
  lines: MerchantProductLine[];
}

/** Each with the code that the back end has for it as a way to sell. */
export const ways: Option[] = [
  { key: '3', name: '代理', code: '17451' },
  { key: '2', name: '直营', code: '17452' },
  { key: '1', name: '分销', code: '17453' },
];

export async function newMerchant(): Promise<Merchant> {
  const [provinces, { baseMatklList = [] }] = await Promise.all([
    registrationRegions('province'),
    registrationLists(),
  ]);
  return {
    taxCode: '',
    staff: '',
    contact: '',
    phone: '',
    code: '',
    street: '',
    capital: '',
    agreed: false,
    regions: {},
    provinces,
    lines: baseMatklList.map(({ id = '', matklName: name = '' }) => ({ id, name })),
  };
}

/** Why this merchant can't register, if so: the code is wrong, or the company is known. */
export async function objection({ company, phone, code }: Merchant, known = '公司重复') {
  const answer = await ask(api.IntentionCust_isRepeatDatand_POST, {
    companyFullName: company?.name ?? '',
    securityCode: code,
    contactPhone: phone,
  });
  const objections: Record<string, string> = {
    errorSecurityCode: '验证码错误',
    '-1': known,
    0: '',
    1: '',
  };
  // Somebody may well look after two companies.
  if (`${answer}` === '1') Toast.info('电话重复');
  return objections[`${answer}`] ?? '发生异常';
}

export const isWanted = ({ way, money }: MerchantProductLine) => !!way && !!money;

/** "冰箱-201-17451-500,…" */
const detailsOf = (lines: MerchantProductLine[]) =>
  lines
    .filter(isWanted)
    .map(({ name, id, way, money }) => [name, id, way?.code, money].join('-'))
    .join(',');

/** Registers a merchant, and gives the address of the sheet that they take along. */
export async function registerMerchant(merchant: Merchant, lines: MerchantProductLine[]) {
  const { province, city, district, town } = merchant.regions;
  const saved = await ask(api.IntentionCust_saveIntentionCustApplynd_POST, {
    r_companyFullName: merchant.company?.name,
    r_taxCode: merchant.taxCode,
    r_companyType: merchant.type?.key,
    r_staffNumber: merchant.staff,
    r_contactName: merchant.contact,
    r_province: province?.key,
    r_city: city?.key,
    r_county: district?.key,
    r_towns: town?.key,
    r_detailedAddress: merchant.street,
    r_availableCapital: merchant.capital,
    r_haveSellingNetwork: merchant.network?.key ?? '',
    r_custinfoDetails: detailsOf(lines),
    r_contactPhone: merchant.phone,
  });
  // Without its number there is no sheet; it may have been accepted all the same.
  if (!saved?.custId) throw new NoAnswer();
  return `${HostConfig.kdvhost}/IntentionCust/interestedMerchants.nd?id=${encodeURIComponent(saved.custId)}`;
}
