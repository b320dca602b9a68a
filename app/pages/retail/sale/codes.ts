import { dms, type Option, terminal } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { CouponCode } from '../../../api/records/sales';
import { chooseSeveral, joined, ShownError } from '../../../ComponentLibrary';
import { getMsgInfoNew } from '../../../core/CommonUtils';
import { visitPage } from '../../../core/popups/askPage';
import type { RetailSale, SaleLine } from './sale';

export type CodeType = '1' | '2' | '3' | '4';

export const codeTypes: (Option & { key: CodeType })[] = [
  { key: '1', name: '蓝笺卡' },
  { key: '2', name: '抖音' },
  { key: '3', name: '以旧换新' },
  { key: '4', name: '美团到店' },
];

interface EnteredCode {
  code: string;
  /** Scanned codes may stand for several. */
  scanned?: boolean;
  store: Id;
  line: SaleLine;
}

const used: Record<string, string> = { 1: '该卡券已使用', 2: '该卡券已过期' };

async function cards({ code: packageCode, line }: EnteredCode): Promise<CouponCode[]> {
  const asked = { packageCode, modelCode: line.stock?.modelSap };
  const { data } = await dms('findTeacherCoupon', asked, { reason: 'data.message' });
  return [{ ...data.data, couponName: packageCode }];
}

/** A scanned code stands for all that was bought with it. */
async function vouchers({ code, scanned, store, line }: EnteredCode): Promise<CouponCode[]> {
  const asked = scanned ? { qrCodeUrl: code } : { code };
  const { data = [] } = await dms('prepareVerifyCoupon', { storeCode: store, ...asked });
  const options: (Option & CouponCode)[] = (scanned ? data : data.slice(0, 1)).map(
    (one: CouponCode, at: number) => ({
      ...one,
      key: at,
      name: joined(' ', `券码${at + 1}:`, one.certificateId),
    }),
  );
  const chosen =
    options.length > 1
      ? await chooseSeveral('选择要核销的券码', options, {
          selected: options,
          selectAllLabel: '全选',
        })
      : options;
  if (chosen && !chosen.length) throw new ShownError('请选择券码');
  const next = 1 + Math.max(0, ...line.codes.map(one => Number(/\d+/.exec(one.couponName))));
  return (chosen ?? []).map(({ key, name, ...one }, at) => ({
    ...one,
    couponName: `待核销${next + at}码`,
  }));
}

async function tradeIns({ code: couponCode, store, line }: EnteredCode): Promise<CouponCode[]> {
  const { data } = await terminal('queryRecyclingPromotionsV2', {
    couponCode,
    zzprdmodel: line.stock?.model,
    kdvShopId: store,
  });
  const found = data?.[0];
  if (!found) throw new ShownError('未查询到卡券信息');
  const fault = used[`${found.useStatus}`];
  if (fault) throw new ShownError(fault);
  return [
    {
      couponId: found.promotionName,
      couponName: found.couponCode,
      promotionId: found.promotionId,
      couponTitle: (Number(found.discountFee) / 100).toFixed(2),
      baseSpartId: found.spartId,
      recycleOrderNum: found.recycleOrder,
    },
  ];
}

/** Some are only valid once the customer has done something on a page of the web. */
async function inStore({ code: receiptCode, store }: EnteredCode): Promise<CouponCode[]> {
  const asked = { receiptCode, storeCode: store };
  const { data } = await dms('findMeituanCoupon', asked, {
    ok: answer => answer.data?.meiTuanUrl || Number(answer.code) === 0,
    reason: 'data.msg',
  });
  if (data.meiTuanUrl) {
    await visitPage('PublicWebview', { url: data.meiTuanUrl, title: '' });
    return [];
  }
  return [{ ...data, couponName: data.receiptCode, couponTitle: data.dealTitle }];
}

const lookUps: Record<CodeType, (asked: EnteredCode) => Promise<CouponCode[]>> = {
  1: cards,
  2: vouchers,
  3: tradeIns,
  4: inStore,
};

/** These are for one line each. */
export const isSingle = (type?: CodeType) => type === '1' || type === '3';

/** Douyin's codes have names that only count them. */
const keyOf = ({ certificateId, couponName }: CouponCode) => `${certificateId ?? couponName}`;

/** What a code is worth to a line, once in an order; nothing where the user thinks better of it. */
export async function lookUp(sale: RetailSale, line: SaleLine, code: string, scanned?: boolean) {
  const type = sale.coupons?.key ?? '1';
  const found = await lookUps[type]({ code, scanned, line, store: sale.store?.key ?? '' });
  const attached = sale.lines.flatMap(({ codes }) => codes.map(keyOf));
  const fresh = found.filter(one => !attached.includes(keyOf(one)));
  if (found.length && !fresh.length) throw new ShownError('该券码已添加');
  return fresh;
}

const shortest: Partial<Record<CodeType, number>> = { 1: 13, 3: 15, 4: 10 };

/** What is wrong with a typed code; of one kind the back end says how long they can be. */
export function codeFault(type: CodeType | undefined, { length }: string) {
  const least = type && shortest[type];
  const lengths = getMsgInfoNew('TS0263')?.msgDesc?.split(',').map(Number);
  const complete = least ? length >= least : (lengths?.includes(length) ?? length > 0);
  return complete ? undefined : '请输入完整的券码';
}
