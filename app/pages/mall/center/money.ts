import type { MallAccountStatus } from '../../../api/records/mall';
import type { WalletPage } from './menu';

/** Formats hundredths of a yuan: 123456 becomes "1,234.56". Smaller fractions are cut off. */
export function yuanOf(fen: unknown): string {
  const amount = Number(fen ?? 0) || 0;
  const hundredths = Math.trunc(Math.abs(amount));
  const wholeYuan = `${Math.trunc(hundredths / 100)}`.replace(/\B(?=(\d{3})+$)/g, ',');
  const sign = amount < 0 && hundredths ? '-' : '';
  return `${sign}${wholeYuan}.${`${hundredths % 100}`.padStart(2, '0')}`;
}

/** The next step that is required before money can be withdrawn. Undefined if nothing is missing. */
export function missingStep(
  status: MallAccountStatus,
): { message: string; button: string; entry: WalletPage } | undefined {
  if (status.isOpenAccountSuccess !== true)
    return { message: '请先进行实名认证', button: '去认证', entry: 'AuthReal' };
  if (status.bankStatus !== true)
    return { message: '请先绑定银行卡', button: '去绑定', entry: 'BankCardList' };
  if (`${status.payStatus}` === '0')
    return { message: '请设置支付密码', button: '去设置', entry: 'AuthPasswordInit' };
  return undefined;
}
