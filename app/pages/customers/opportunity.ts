import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { Opportunity } from '../../api/records/potentialUsers';
import { momentOf, mustExist, palette } from '../../ComponentLibrary';

/** One of somebody's opportunities. */
export const opportunityBy = async (which: { userId?: Id; id?: Id }): Promise<Opportunity> =>
  mustExist((await ask(api.fast_potential_shopPotentialProduct_pagend_GET, which))?.[0]);

/** Who may buy, and under which number. */
export const buyerOf = ({ userName, phone }: Opportunity) =>
  [userName, phone].filter(part => !!part).join('  ');

const colours: Record<string, string> = {
  跟进中: '#3A8EE6',
  已成交: palette.accent,
  已流失: palette.muted,
};

/** What a card says of its state; other states are not told. */
export const opportunityState = (state = '') =>
  colours[state] && { right: state, rightColour: colours[state] };

/** Several things that are bought together. */
export const isSet = ({ type }: { type?: string }) => type === '套购';

/** When it should be sold; of a set, when its first part should. */
export function dueDate(opportunity: Opportunity): string | undefined {
  const { detailList = [], planBuyTimeStr } = opportunity;
  const [first, ...others] = isSet(opportunity) ? detailList : [];
  const earliest = others.reduce((before, line) => {
    const time = momentOf(line.planBuyTime);
    return time && time < momentOf(before?.planBuyTime) ? line : before;
  }, first);
  return earliest?.planBuyTimeStr || planBuyTimeStr;
}
