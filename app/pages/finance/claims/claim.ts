import { MainApiClient as api, ask, type Option, optionsOf } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { FullReceipt } from '../../../api/records/receipts';
import type { UploadItem } from '../../../ComponentLibrary';
import { dayOf } from '../../../ComponentLibrary';
import { askReceipts, loadReceipt } from './receipts';

/** A part of a received payment, and what it is for. */
export interface ClaimLine {
  office?: Option;
  group?: Option;
  range?: Option;
  amount: string;
  seller?: Option;
}

export interface Claim {
  receipt: FullReceipt;
  /** The options for the lines. */
  choices: Record<'offices' | 'groups' | 'ranges', Option[]>;
  /** When the money was booked, and who has paid it. */
  paid: { bizdate?: string; oppunit?: string };
  pictures: UploadItem[];
  lines: ClaimLine[];
}

export const blankClaimLine = (): ClaimLine => ({ amount: '' });

/** Reads options from an answer that contains JSON as a string. */
const listIn = (text: string | undefined, key: string, name: string) => {
  const parsed = JSON.parse(text || '[]');
  return Array.isArray(parsed) ? optionsOf(parsed, { key, name }) : [];
};

export async function beginClaim(id?: Id): Promise<Claim> {
  const receipt = await loadReceipt(id);
  const answer = await ask(api.finance_financeEditAndDetailnd_GET, {
    orgCode: receipt.saleorg?.number,
    id,
    method: 'getNoticeBill',
    params: JSON.stringify({ id }),
  });
  return {
    receipt,
    choices: {
      offices: listIn(answer.orgData, 'orgCode', 'name'),
      groups: listIn(answer.maktlData, 'matklCode', 'matklName'),
      ranges: listIn(answer.baseData, 'code', 'name'),
    },
    paid: JSON.parse(answer.financeData || '{}')?.data ?? {},
    pictures: [],
    lines: [blankClaimLine()],
  };
}

/** The salespeople for a material group in an office's region. */
export const loadSellers = async ({ office, group }: ClaimLine): Promise<Option[]> =>
  office && group
    ? optionsOf(
        await ask(api.finance_getSellerInfond_POST, {
          orgCode: office.key,
          matklCode: group.key,
        }),
        { key: 'personCode', name: 'personName' },
      )
    : [];

/** Whole numbers, or up to two decimals, without leading zeros. */
export const isAmount = (text: string) => /^([1-9]\d*(\.\d{1,2})?|0|\d\.\d{1,2})$/.test(text);

export function bodyOf({ receipt, paid, pictures, lines }: Claim) {
  const { bizdate, oppunit = '' } = paid;
  const e_remark = `收${oppunit}货款`;
  return {
    header: {
      bizdate: dayOf(bizdate),
      noticebillid: receipt.id,
      ruvi_registercom: receipt.saleorg?.number,
      e_remark,
    },
    entrys: lines.map(({ office, group, range, amount, seller }) => ({
      ruvi_agency: office?.key,
      ruvi_e_product: group?.key,
      ruvi_debeitrange: range?.key,
      e_receivableamt: amount,
      e_saleman: seller?.key,
      e_remark,
    })),
    // The service expects every picture to be declared as PNG, whatever its format is.
    attachs: pictures.map(({ name, content }) => ({
      name,
      content: `image/png;base64,${content}`,
    })),
  };
}

export const claim = (values: Claim) => askReceipts('genClaimBill', bodyOf(values));
