import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { Balance } from '../../api/records/orderForms';
import { ifNotRefused } from '../../components/refusals';
import { cents, number } from '../../components/screen/figures';
import type { ChosenOptions } from './order';

interface Week {
  orgId: Id;
  matklId: Id;
  weekName?: string;
  /** Each week has a rebate of its own; otherwise the order's stays. */
  rebateByWeek?: boolean;
}

/** The same for goods of one week; what the order costs is known already. */
export async function balanceOfWeek(
  { orgId, matklId, weekName, rebateByWeek }: Week,
  known: Balance,
): Promise<Balance> {
  const asked = ask(api.cart_moneyByWeeknd_POST, { orgId, matkl: matklId, weekName });
  const balance = await ifNotRefused(asked);
  // What was known before stands, and the back end decides.
  if (!balance) return known;
  const { totalMoney = 0 } = known;
  const rebate = (rebateByWeek && Number(balance.rebate)) || known.rebate || 0;
  // Some answers leave `waitMoney` out when it is 0.
  const canUseMoney = cents(Number(balance.balanceAccount) - number(balance.waitMoney));
  return { ...known, ...balance, canUseMoney, totalMoney, rebate };
}

interface ByWeek extends Omit<Week, 'weekName'> {
  chosen: ChosenOptions;
  balance: Balance;
}

/** What follows from the choice of another week. */
export const moneyOfWeek = async ({ chosen, balance, ...group }: ByWeek) => ({
  balance: await balanceOfWeek({ ...group, weekName: chosen.week?.name }, balance),
});

/** Whether there is enough money for an order that is paid in advance; not if the balance is unknown. */
export const coversOrder = (balance: Balance, byWeek: boolean) =>
  byWeek
    ? Number(balance.canUseMoney) >= Number(balance.totalMoney)
    : Number(balance.totalAdvanceMoney) <= Number(balance.balanceAccount);
