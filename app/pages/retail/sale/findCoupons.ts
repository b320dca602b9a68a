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
  /** A scanned code may contain several coupons. */
  scanned?: boolean;
  store: Id;
  line: SaleLine;
}

const unusableReasons: Record<string, string> = { 1: '该卡券已使用', 2: '该卡券已过期' };

async function findCards({ code: packageCode, line }: EnteredCode): Promise<CouponCode[]> {
  const fields = { packageCode, modelCode: line.stock?.modelSap };
  const { data } = await dms('findTeacherCoupon', fields, { reason: 'data.message' });
  return [{ ...data.data, couponName: packageCode }];
}

/** A scanned code contains all coupons of a purchase; the user selects some of them. */
async function findVouchers({ code, scanned, store, line }: EnteredCode): Promise<CouponCode[]> {
  const fields = scanned ? { qrCodeUrl: code } : { code };
  const { data = [] } = await dms('prepareVerifyCoupon', { storeCode: store, ...fields });
  const options: (Option & CouponCode)[] = (scanned ? data : data.slice(0, 1)).map(
    (coupon: CouponCode, index: number) => ({
      ...coupon,
      key: index,
      name: joined(' ', `券码${index + 1}:`, coupon.certificateId),
    }),
  );
  const selectedCoupons =
    options.length > 1
      ? await chooseSeveral('选择要核销的券码', options, {
          selected: options,
          selectAllLabel: '全选',
        })
      : options;
  if (selectedCoupons && !selectedCoupons.length) throw new ShownError('请选择券码');
  const nextNumber =
    1 + Math.max(0, ...line.codes.map(coupon => Number(/\d+/.exec(coupon.couponName))));
  return (selectedCoupons ?? []).map(({ key, name, ...coupon }, index) => ({
    ...coupon,
    couponName: `待核销${nextNumber + index}码`,
  }));
}

async function findTradeIns({ code: couponCode, store, line }: EnteredCode): Promise<CouponCode[]> {
  const { data } = await terminal('queryRecyclingPromotionsV2', {
    couponCode,
    zzprdmodel: line.stock?.model,
    kdvShopId: store,
  });
  const coupon = data?.[0];
  if (!coupon) throw new ShownError('未查询到卡券信息');
  const fault = unusableReasons[`${coupon.useStatus}`];
  if (fault) throw new ShownError(fault);
  return [
    {
      couponId: coupon.promotionName,
      couponName: coupon.couponCode,
      promotionId: coupon.promotionId,
      couponTitle: (Number(coupon.discountFee) / 100).toFixed(2),
      baseSpartId: coupon.spartId,
      recycleOrderNum: coupon.recycleOrder,
    },
  ];
}

/** Some coupons need a step on a web page first. After that, their code must be entered again. */
async function findInStoreCoupons({
  code: receiptCode,
  store,
}: EnteredCode): Promise<CouponCode[]> {
  const fields = { receiptCode, storeCode: store };
  const { data } = await dms('findMeituanCoupon', fields, {
    ok: answer => answer.data?.meiTuanUrl || Number(answer.code) === 0,
    reason: 'data.msg',
  });
  if (data.meiTuanUrl) {
    await visitPage('PublicWebview', { url: data.meiTuanUrl, title: '' });
    return [];
  }
  return [{ ...data, couponName: data.receiptCode, couponTitle: data.dealTitle }];
}

const lookUps: Record<CodeType, (code: EnteredCode) => Promise<CouponCode[]>> = {
  1: findCards,
  2: findVouchers,
  3: findTradeIns,
  4: findInStoreCoupons,
};

/** A line takes only one coupon of these types. */
export const isOnePerLine = (type?: CodeType) => type === '1' || type === '3';

/** The names of Douyin's coupons are only numbers, so the certificate identifies them. */
const keyOf = ({ certificateId, couponName }: CouponCode) => `${certificateId || couponName}`;

/**
 * Finds the coupons for a code, except those that are already in the sale. The result is empty if
 * the user cancels.
 */
export async function findCoupons(
  sale: RetailSale,
  line: SaleLine,
  code: string,
  scanned?: boolean,
) {
  const type = sale.couponType?.key ?? '1';
  const coupons = await lookUps[type]({ code, scanned, line, store: sale.store?.key ?? '' });
  const attachedKeys = sale.lines.flatMap(({ codes }) => codes.map(keyOf));
  const newCoupons = coupons.filter(coupon => !attachedKeys.includes(keyOf(coupon)));
  if (coupons.length && !newCoupons.length) throw new ShownError('该券码已添加');
  return newCoupons;
}

const minLengths: Partial<Record<CodeType, number>> = { 1: 13, 3: 15, 4: 10 };

/** Returns a message if a typed code is incomplete. The back end configures the lengths of Douyin's. */
export function codeFault(type: CodeType | undefined, { length }: string) {
  const minLength = type && minLengths[type];
  const allowedLengths = getMsgInfoNew('TS0263')?.msgDesc?.split(',').map(Number);
  const isComplete = minLength
    ? length >= minLength
    : (allowedLengths?.includes(length) ?? length > 0);
  return isComplete ? undefined : '请输入完整的券码';
}
