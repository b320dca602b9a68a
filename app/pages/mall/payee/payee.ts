import dayjs from 'dayjs';
import { type Option, optionFor } from '../../../api';
import type { PayeeEntries, StatedPayee } from '../../../api/records/mall';
import { dayOf, type Region, type Regions } from '../../../ComponentLibrary';

/** Fields that the mall stores exactly as they were entered. */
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

/** The mall's fields for each level of a region. Codes are in fields with the same names and "Id". */
const regionFields = {
  bank: { province: 'province', city: 'city' },
  receiver: {
    province: 'receiverProvince',
    city: 'receiverCity',
    district: 'receiverRegion',
  },
};

/** Form values: who receives the shop's money and invoices. */
export interface Payee extends Texts {
  /** The day on which the business licence was issued. */
  basicAccountOpeningCertificateStartTime: string;
  /** The first day on which the identity card is valid, and for how many years. */
  licenceIssDate: string;
  licenceExpiryDate?: Option;
  taxType?: Option;
  /** The regions of the bank, and of the address for invoices. */
  bank: Regions;
  receiver: Regions;
  /** Message about the state of the review. */
  notice: string;
  type: unknown;
}

const unlimitedDate = '99991231';

const defaultTerm: Option = { key: 5, name: '5年' };
const unlimitedTerm: Option = { key: 4, name: '长期' };

/** Possible terms of an identity card, in years. */
export const cardTerms = [
  defaultTerm,
  { key: 10, name: '10年' },
  { key: 20, name: '20年' },
  unlimitedTerm,
];

/** The mall sometimes sends days as numbers. */
const formatDay = (day?: string, format?: string) => dayOf(day && `${day}`, format);

/** Undefined for unusual terms. Four years aren't the unlimited term, although that has the key 4. */
function termOf({ licenceIssDate, licenceExpiryDate }: PayeeEntries) {
  const [from, to] = [licenceIssDate, licenceExpiryDate].map(day => formatDay(day, 'YYYYMMDD'));
  if (!from || !to) return defaultTerm;
  if (to === unlimitedDate) return unlimitedTerm;
  const years = Number(to.slice(0, 4)) - Number(from.slice(0, 4));
  return cardTerms.find(term => term !== unlimitedTerm && term.key === years);
}

export const isPayeeReviewed = ({ status }: StatedPayee) => Number(status) === 1;

function noticeOf(storedPayee: StatedPayee) {
  const { status, cpcnStatus, rejectReason = '' } = storedPayee;
  if (isPayeeReviewed(storedPayee)) return '您提交的店铺收款与开票信息正在审核过程中，请耐心等待！';
  if (Number(status) !== 2) return rejectReason;
  if (cpcnStatus === undefined)
    return '请您根据公司资质类型如实提交店铺收款与开票信息，开票信息明细需与营业执照信息完全一致，否则店铺销售所得佣金及货款无法入账、开票！';
  return Number(cpcnStatus) === 43 ? '开户处理中，请耐心等待' : rejectReason;
}

const textsIn = <Name extends string>(names: Name[], from: { [name in Name]?: unknown }) =>
  Object.fromEntries(names.map(name => [name, `${from[name] ?? ''}`])) as Record<Name, string>;

const readRegions = (names: PayeeEntries, from: PayeeEntries): Regions =>
  Object.fromEntries(
    Object.entries(names)
      .filter(([, name]) => from[`${name}Id`])
      .map(([level, name = '']) => [level, { key: from[`${name}Id`], name: from[name] }]),
  );

const writeRegions = (names: PayeeEntries, regions: Record<string, Region | undefined>) =>
  Object.fromEntries(
    Object.entries(names).flatMap(([level, name]) => [
      [name, regions[level]?.name],
      [`${name}Id`, regions[level]?.key],
    ]),
  );

/**
 * Form values of a shop's stored data. Without the list of tax types, the stored one is shown by its
 * name.
 */
export function payeeOf(storedPayee: StatedPayee, taxTypes?: Option[]): Payee {
  const {
    invoiceInfoMap: invoice = {},
    cpcnInfoMap: person = {},
    companyAttestMap = {},
  } = storedPayee;
  return {
    ...textsIn(invoiceTexts, invoice),
    ...textsIn(personTexts, person),
    basicAccountOpeningCertificateStartTime: formatDay(
      companyAttestMap.basicAccountOpeningCertificateStartTime,
    ),
    licenceIssDate: formatDay(person.licenceIssDate),
    licenceExpiryDate: termOf(person),
    taxType: taxTypes
      ? taxTypes.find(({ name }) => name === invoice.taxType)
      : optionFor(invoice.taxType, invoice.taxType),
    bank: readRegions(regionFields.bank, invoice),
    receiver: readRegions(regionFields.receiver, invoice),
    notice: noticeOf(storedPayee),
    type: storedPayee.type ?? 1,
  };
}

const mallFormat = 'YYYYMMDD';

/** The form values in the mall's format. */
export function statementOf(payee: Payee) {
  const { licenceIssDate: from, licenceExpiryDate: term } = payee;
  return {
    invoiceInfoMap: {
      invoiceType: '2',
      ...textsIn(invoiceTexts, payee),
      ...writeRegions(regionFields.bank, payee.bank),
      ...writeRegions(regionFields.receiver, payee.receiver),
      taxType: payee.taxType?.name,
      basicAccountOpeningCertificateStartTime: dayOf(
        payee.basicAccountOpeningCertificateStartTime,
        mallFormat,
      ),
    },
    cpcnInfoMap: {
      ...textsIn(personTexts, payee),
      licenceIssDate: dayOf(from, mallFormat),
      // Five years after February 29th is February 28th.
      licenceExpiryDate:
        term?.key === unlimitedTerm.key
          ? unlimitedDate
          : dayjs(from).add(Number(term?.key), 'year').format(mallFormat),
    },
    type: payee.type,
    isOpenAccount: 0,
  };
}
