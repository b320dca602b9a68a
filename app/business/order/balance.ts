import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { Balance } from '../../api/records/orderForms';
import { ifNotRefused } from '../../components/refusals';
import { roundToCents, toNumber } from '../../components/screen/figures';
import type { ChosenOptions } from './order';

interface Week {
  orgId: Id;
  matklId: Id;
  weekName?: string;
  /** Whether each week has its own rebate. Otherwise the order's rebate stays. */
  rebateByWeek?: boolean;
}

/** Loads the balance for goods of one week. The order's own total stays. */
export async function loadWeekBalance(
  { orgId, matklId, weekName, rebateByWeek }: Week,
  current: Balance,
): Promise<Balance> {
  const request = ask(api.cart_moneyByWeeknd_POST, { orgId, matkl: matklId, weekName });
  // After a refusal the current balance stays; the back end checks it again.
  const balance = (await ifNotRefused(request)) ?? current;
  const { totalMoney = 0 } = current;
  const rebate = (rebateByWeek && Number(balance.rebate)) || current.rebate || 0;
  // Some answers omit `waitMoney` when it is 0.
  const canUseMoney = roundToCents(Number(balance.balanceAccount) - toNumber(balance.waitMoney));
  return { ...current, ...balance, canUseMoney, totalMoney, rebate };
}

interface ByWeek extends Omit<Week, 'weekName'> {
  chosen: ChosenOptions;
  balance: Balance;
}

/** The new balance when another week is selected. */
export const reloadBalance = async ({ chosen, balance, ...group }: ByWeek) => ({
  balance: await loadWeekBalance({ ...group, weekName: chosen.week?.name }, balance),
});

/** Whether the balance covers an order that is paid in advance; false if the balance is unknown. */
export const coversOrder = (balance: Balance, byWeek: boolean) =>
  byWeek
    ? Number(balance.canUseMoney) >= Number(balance.totalMoney)
    : Number(balance.totalAdvanceMoney) <= Number(balance.balanceAccount);
