import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Contact } from '../../../api/records/potentialUsers';
import type { RouteName } from '../../../core/NavigationService';

/** People are followed until they buy, and visited from then on. */
export interface ContactKind {
  word: '跟进' | '回访';
  /** What a talk of this kind is about, and its code. */
  of: 'shopPotentialId' | 'shopPotentialBuyId';
  visitType: '1' | '2';
  plan: RouteName;
  record: RouteName;
}

export const following: ContactKind = {
  word: '跟进',
  of: 'shopPotentialId',
  visitType: '2',
  plan: 'MakeFollowPlan',
  record: 'FillFollowRecord',
};
export const visiting: ContactKind = {
  word: '回访',
  of: 'shopPotentialBuyId',
  visitType: '1',
  plan: 'MakeVisitPlan',
  record: 'FillVisitRecord',
};

/** An opportunity or a purchase, and whose it is. */
export interface About {
  id: Id;
  userId: Id;
}

/** All that was planned and said: there is no second page. */
export async function contactsAbout({ of }: ContactKind, id?: Id): Promise<Contact[]> {
  const about: { [Name in ContactKind['of']]?: Id } = { [of]: id };
  const all = { ...about, pageSize: 1000 };
  return (await ask(api.fast_potential_shopPotentialVisit_pagend_POST, all)) ?? [];
}
