import dayjs from 'dayjs';
import { type Option, optionFor } from '../../../api';
import type { PayeeEntries, StatedPayee } from '../../../api/records/mall';
import { dayOf, type Region, type Regions } from '../../../ComponentLibrary';

/** What the mall keeps as it was entered. */
const invoiceTexts = [
  ...(['fullName', 'taxCode', 'businessLicenseUrl', 'basicAccountOpeningCertificate'] as const),
  ...(['address', 'telephone', 'bankId', 'bankAccount', 'accountHolder', 'invoiceUrl'] as const),
  ...(['receiverName', 'receiverMobile', 'receiverDetail'] as const),
];
const personTexts = [
  ...(['legalPersonName', 'legalCredentialNumber'] as const),
  ...(['legalCredentialImageA', 'legalCredentialImageB'] as const),
];
type Texts = Record<(typeof invoiceTexts)[number] | (typeof personTexts)[number], string>;

/** The names of a place's levels; its codes stand beside them, under the same names with "Id". */
const places = {
  bank: { province: 'province', city: 'city' },
  receiver: {
    province: 'receiverProvince',
    city: 'receiverCity',
    district: 'receiverRegion',
  },
};

/** Who gets the shop's money and its invoices. */
export interface Payee extends Texts {
  /** The day on which the business licence was issued. */
  basicAccountOpeningCertificateStartTime: string;
  /** From this day on the identity card is valid, and for so long. */
  licenceIssDate: string;
  licenceExpiryDate?: Option;
  taxType?: Option;
  /** Where the bank is, and where invoices go. */
  bank: Regions;
  receiver: Regions;
  /** How far the review is, in words. */
  notice: string;
  type: unknown;
}

const forEver = '99991231';

const usualTerm: Option = { key: 5, name: '5年' };
const always: Option = { key: 4, name: '长期' };

/** For so many years an identity card is valid. */
export const cardTerms = [usualTerm, { key: 10, name: '10年' }, { key: 20, name: '20年' }, always];

/** Some back ends write days as numbers. */
const dayIn = (given?: string, format?: string) => dayOf(given && `${given}`, format);

/** Of other lengths there are none; a card of four years isn't the one that is valid for ever. */
function termOf({ licenceIssDate, licenceExpiryDate }: PayeeEntries) {
  const [from, to] = [licenceIssDate, licenceExpiryDate].map(day => dayIn(day, 'YYYYMMDD'));
  if (!from || !to) return usualTerm;
  if (to === forEver) return always;
  const years = Number(to.slice(0, 4)) - Number(from.slice(0, 4));
  return cardTerms.find(term => term !== always && term.key === years);
}

export const isPayeeReviewed = ({ status }: StatedPayee) => Number(status) === 1;

function noticeOf(stated: StatedPayee) {
  const { status, cpcnStatus, rejectReason = '' } = stated;
  if (isPayeeReviewed(stated)) return '您提交的店铺收款与开票信息正在审核过程中，请耐心等待！';
  if (Number(status) !== 2) return rejectReason;
  if (cpcnStatus === undefined)
    return '请您根据公司资质类型如实提交店铺收款与开票信息，开票信息明细需与营业执照信息完全一致，否则店铺销售所得佣金及货款无法入账、开票！';
  return Number(cpcnStatus) === 43 ? '开户处理中，请耐心等待' : rejectReason;
}

const textsIn = <Name extends string>(names: Name[], from: { [name in Name]?: unknown }) =>
  Object.fromEntries(names.map(name => [name, `${from[name] ?? ''}`])) as Record<Name, string>;

const placeIn = (names: PayeeEntries, from: PayeeEntries): Regions =>
  Object.fromEntries(
    Object.entries(names)
      .filter(([, name]) => from[`${name}Id`])
      .map(([level, name = '']) => [level, { key: from[`${name}Id`], name: from[name] }]),
  );

const placeOut = (names: PayeeEntries, regions: Record<string, Region | undefined>) =>
  Object.fromEntries(
    Object.entries(names).flatMap(([level, name]) => [
      [name, regions[level]?.name],
      [`${name}Id`, regions[level]?.key],
    ]),
  );

/**
 * What a shop has stated, as its form holds it. Without the list of tax types, its own is shown by its
 * name.
 */
export function payeeOf(stated: StatedPayee, taxTypes?: Option[]): Payee {
  const { invoiceInfoMap: invoice = {}, cpcnInfoMap: person = {}, companyAttestMap = {} } = stated;
  return {
    ...textsIn(invoiceTexts, invoice),
    ...textsIn(personTexts, person),
    basicAccountOpeningCertificateStartTime: dayIn(
      companyAttestMap.basicAccountOpeningCertificateStartTime,
    ),
    licenceIssDate: dayIn(person.licenceIssDate),
    licenceExpiryDate: termOf(person),
    taxType: taxTypes
      ? taxTypes.find(({ name }) => name === invoice.taxType)
      : optionFor(invoice.taxType, invoice.taxType),
    bank: placeIn(places.bank, invoice),
    receiver: placeIn(places.receiver, invoice),
    notice: noticeOf(stated),
    type: stated.type ?? 1,
  };
}

const sentDay = 'YYYYMMDD';

/** The same as the mall takes it. */
export function statementOf(payee: Payee) {
  const { licenceIssDate: from, licenceExpiryDate: term } = payee;
  return {
    invoiceInfoMap: {
      invoiceType: '2',
      ...textsIn(invoiceTexts, payee),
      ...placeOut(places.bank, payee.bank),
      ...placeOut(places.receiver, payee.receiver),
      taxType: payee.taxType?.name,
      basicAccountOpeningCertificateStartTime: dayOf(
        payee.basicAccountOpeningCertificateStartTime,
        sentDay,
      ),
    },
    cpcnInfoMap: {
      ...textsIn(personTexts, payee),
      licenceIssDate: dayOf(from, sentDay),
      // From the last day of a leap year's February it is that of the last year's.
      licenceExpiryDate:
        term?.key === always.key
          ? forEver
          : dayjs(from).add(Number(term?.key), 'year').format(sentDay),
    },
    type: payee.type,
    isOpenAccount: 0,
  };
}
