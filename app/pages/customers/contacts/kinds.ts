import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Contact } from '../../../api/records/potentialUsers';
import type { RouteName } from '../../../core/NavigationService';

/** Follow-ups concern an opportunity, return visits a purchase. */
export interface ContactKind {
  word: '跟进' | '回访';
  /** The field for the id of the opportunity or purchase. */
  idField: 'shopPotentialId' | 'shopPotentialBuyId';
  visitType: '1' | '2';
  plan: RouteName;
  record: RouteName;
}

export const followUp: ContactKind = {
  word: '跟进',
  idField: 'shopPotentialId',
  visitType: '2',
  plan: 'MakeFollowPlan',
  record: 'FillFollowRecord',
};
export const returnVisit: ContactKind = {
  word: '回访',
  idField: 'shopPotentialBuyId',
  visitType: '1',
  plan: 'MakeVisitPlan',
  record: 'FillVisitRecord',
};

/** The id of an opportunity or purchase, and of its customer. */
export interface ContactTarget {
  id: Id;
  userId: Id;
}

/** Loads all plans and talks at once. */
export async function loadContacts({ idField }: ContactKind, id?: Id): Promise<Contact[]> {
  const target: { [Name in ContactKind['idField']]?: Id } = { [idField]: id };
  const query = { ...target, pageSize: 1000 };
  return (await ask(api.fast_potential_shopPotentialVisit_pagend_POST, query)) ?? [];
}
