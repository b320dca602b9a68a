import type { Id } from '../../../api/records/common';
import type { ReachedFigures } from '../../../api/records/communities';
import { money, toNumber } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';

/** Customers gained in a community, or sales to them in ten thousand yuan. */
export interface Progress {
  total: string;
  /** The shares of shopping guides and merchant. Only set if there are guides. */
  shares?: string;
  target?: Id;
  percent?: unknown;
}

/** The progress of one task, or of all tasks together. */
export function progressOf(figures: ReachedFigures = {}) {
  const firstKnown = (...names: (keyof ReachedFigures)[]) =>
    names.map(name => figures[name]).find(value => value !== undefined);
  const hasGuides = isOne(figures.haveGuide);

  function totalOf(format: (sum: number) => string, merchantSum: unknown, guideSum: unknown) {
    return {
      total: format(toNumber(merchantSum) + (hasGuides ? toNumber(guideSum) : 0)),
      shares: hasGuides ? `导购(${guideSum ?? 0}) 商家(${merchantSum ?? 0})` : undefined,
    };
  }
  const guests: Progress = {
    ...totalOf(String, firstKnown('guestNum', 'finishGuestNum'), figures.guestNumXTY),
    target: figures.targetGuestNum,
    percent: firstKnown('scaleGuest', 'guestNumRate'),
  };
  const sales: Progress = {
    ...totalOf(money, firstKnown('salesNum', 'finishSalesNum'), figures.salesNumXTY),
    target: firstKnown('targetSales', 'targetSalesNum'),
    percent: firstKnown('scaleSales', 'salesNumRate'),
  };
  return { guests, sales };
}
