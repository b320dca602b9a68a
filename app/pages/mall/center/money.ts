import type { MallAccountStatus } from '../../../api/records/mall';
import type { Other } from './menu';

/** 123456 as "1,234.56"; what is less than a hundredth is cut. */
export function yuanOf(fen: unknown): string {
  const amount = Number(fen ?? 0) || 0;
  const hundredths = Math.trunc(Math.abs(amount));
  const whole = `${Math.trunc(hundredths / 100)}`.replace(/\B(?=(\d{3})+$)/g, ',');
  const sign = amount < 0 && hundredths ? '-' : '';
  return `${sign}${whole}.${`${hundredths % 100}`.padStart(2, '0')}`;
}

/** What still has to be done before money can be withdrawn, and the page for it. */
export function obstacle(
  status: MallAccountStatus,
): { message: string; button: string; entry: Other } | undefined {
  if (status.isOpenAccountSuccess !== true)
    return { message: '请先进行实名认证', button: '去认证', entry: 'AuthReal' };
  if (status.bankStatus !== true)
    return { message: '请先绑定银行卡', button: '去绑定', entry: 'BankCardList' };
  if (`${status.payStatus}` === '0')
    return { message: '请设置支付密码', button: '去设置', entry: 'AuthPasswordInit' };
  return undefined;
}
