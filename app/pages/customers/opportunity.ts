import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { Opportunity } from '../../api/records/potentialUsers';
import { momentOf, mustExist, palette } from '../../ComponentLibrary';

export const loadOpportunity = async (query: { userId?: Id; id?: Id }): Promise<Opportunity> =>
  mustExist((await ask(api.fast_potential_shopPotentialProduct_pagend_GET, query))?.[0]);

export const buyerOf = ({ userName, phone }: Opportunity) =>
  [userName, phone].filter(part => !!part).join('  ');

const colours: Record<string, string> = {
  跟进中: '#3A8EE6',
  已成交: palette.accent,
  已流失: palette.muted,
};

/** The status for a card. Unknown statuses aren't shown. */
export const opportunityState = (state = '') =>
  colours[state] && { right: state, rightColour: colours[state] };

/** Several products that are bought together. */
export const isSet = ({ type }: { type?: string }) => type === '套购';

/** The expected date of sale. For a set, the earliest date of its products. */
export function dueDate(opportunity: Opportunity): string | undefined {
  const { detailList = [], planBuyTimeStr } = opportunity;
  const [first, ...rest] = isSet(opportunity) ? detailList : [];
  const earliest = rest.reduce((earlier, line) => {
    const time = momentOf(line.planBuyTime);
    return time && time < momentOf(earlier?.planBuyTime) ? line : earlier;
  }, first);
  return earliest?.planBuyTimeStr || planBuyTimeStr;
}
