import { MainApiClient as api, ask, type Option, registrationLists } from '../../api';
import { registrationRegions } from '../../components/region/sources';
import { HostConfig } from '../../core/HostConfig';
import { Toast } from '../../core/kit';
import { NoAnswer } from '../../core/request';
import type { WithRegions } from './regionField';

/** A product that a merchant can apply for. It counts once both answers are filled in. */
export interface MerchantProductLine {
  id: string;
  name: string;
  way?: Option;
  /** Expected sales per year. */
  money?: string;
}

/** An application to sell in a physical shop. */
export interface Merchant extends WithRegions {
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

/** Kinds of cooperation. `code` is the back end's id. */
export const cooperationTypes: Option[] = [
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

/** The reason why a merchant can't register, or an empty text. */
export async function registrationProblem(
  { company, phone, code }: Merchant,
  duplicateMessage = '公司重复',
) {
  const answer = await ask(api.IntentionCust_isRepeatDatand_POST, {
    companyFullName: company?.name ?? '',
    securityCode: code,
    contactPhone: phone,
  });
  const problems: Record<string, string> = {
    errorSecurityCode: '验证码错误',
    '-1': duplicateMessage,
    0: '',
    1: '',
  };
  // Only a hint, because one person may manage two companies.
  if (`${answer}` === '1') Toast.info('电话重复');
  return problems[`${answer}`] ?? '发生异常';
}

export const isFilledIn = ({ way, money }: MerchantProductLine) => !!way && !!money;

/** For instance "冰箱-201-17451-500,…": name, id, kind of cooperation, expected sales. */
const detailsOf = (lines: MerchantProductLine[]) =>
  lines
    .filter(isFilledIn)
    .map(({ name, id, way, money }) => [name, id, way?.code, money].join('-'))
    .join(',');

/** Registers a merchant, and returns the address of the sheet that the merchant must save. */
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
  // Without an id there is no sheet. The application may have been accepted nevertheless.
  if (!saved?.custId) throw new NoAnswer();
  return `${HostConfig.kdvhost}/IntentionCust/interestedMerchants.nd?id=${encodeURIComponent(saved.custId)}`;
}
