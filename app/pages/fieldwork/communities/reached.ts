import type { Id } from '../../../api/records/common';
import type { ReachedFigures } from '../../../api/records/communities';
import { money, number } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';

/** Customers that a community brought, or what they bought, in 万元. */
export interface Reached {
  total: string;
  /** Who brought how much of it; only where guides help the merchant. */
  shares?: string;
  target?: Id;
  percent?: unknown;
}

/** What one task has reached, or all of them. */
export function reachedOf(figures: ReachedFigures = {}) {
  const first = (...names: (keyof ReachedFigures)[]) =>
    names.map(name => figures[name]).find(value => value !== undefined);
  const helped = isOne(figures.haveGuide);

  function reached(written: (sum: number) => string, own: unknown, guides: unknown) {
    return {
      total: written(number(own) + (helped ? number(guides) : 0)),
      shares: helped ? `导购(${guides ?? 0}) 商家(${own ?? 0})` : undefined,
    };
  }
  const guests: Reached = {
    ...reached(String, first('guestNum', 'finishGuestNum'), figures.guestNumXTY),
    target: figures.targetGuestNum,
    percent: first('scaleGuest', 'guestNumRate'),
  };
  const sales: Reached = {
    ...reached(money, first('salesNum', 'finishSalesNum'), figures.salesNumXTY),
    target: first('targetSales', 'targetSalesNum'),
    percent: first('scaleSales', 'salesNumRate'),
  };
  return { guests, sales };
}
