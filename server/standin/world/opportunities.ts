/*
 * Records possible sales to customers and the contacts that follow them up. Each new opportunity
 * starts with a contact that has no plan; further contacts can be planned and later finished, and
 * they are tied to their subject by its id as text. A contact's state isn't stored but derived
 * from its plan, its result and today's date. The seeds run through the same functions as real
 * requests, with the world's clock set back for a while.
 */
import type { OpportunityLine } from '../../../app/api/records/potentialUsers';
import { day, daysAgo, timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Account } from './accounts';
import type { KnownUser } from './potentialUsers';

/** A possible sale to a customer. */
export interface Opportunity {
  id: number;
  userId: number;
  /** "3" followed, "1" bought, "2" lost. */
  status: string;
  townCode?: string;
  address: string;
  detailList: OpportunityLine[];
  creator: string;
  created: string;
  modified: string;
}

/** A planned or finished contact with a customer, about an opportunity or a purchase. */
export interface Contact {
  id: number;
  userId: number;
  /** The id of the opportunity, or of the order's line. */
  subjectId: string;
  creator: string;
  /**
   * Finishing a planned contact replaces this with the time of finishing.
   */
  created: string;
  /** The plan from the form. */
  plan?: { day: string; way: string; subject: string };
  done?: Fields;
}

declare module './' {
  interface World {
    opportunities: Opportunity[];
    contacts: Contact[];
  }
}

export const opportunitiesOf = (world: World, { id }: Pick<KnownUser, 'id'>) =>
  world.opportunities.filter(({ userId }) => userId === id);

/**
 * Checks and completes the lines of a request. Lines that already have an id keep it, so they stay
 * the same lines after an edit, and new ones get the next id. The family's name is always looked
 * up again, whatever the request says, and is undefined for an unknown family.
 */
const withIds = (world: World, lines: OpportunityLine[] = []) =>
  lines.map(line => {
    if (!line.spartId) refuse('请选择意向品类');
    const group = world.materialGroups.find(({ id }) => `${id}` === `${line.spartId}`);
    return { ...line, id: line.id || world.nextId(), spartName: group?.name };
  });

type OpportunityFields = Pick<Opportunity, 'userId' | 'address' | 'townCode' | 'detailList'>;

const addContact = (world: World, contact: Omit<Contact, 'id' | 'created'>) =>
  world.contacts.unshift({ ...contact, id: world.nextId(), created: timeIn(world) });

export function addOpportunity(
  world: World,
  { userName: creator }: Account,
  newOpportunity: OpportunityFields,
): Opportunity {
  const now = timeIn(world);
  // The request's fields are spread first, so they can't override the id, status, creator or times
  // set here. A line without a family is refused while this object is built, before anything is
  // stored.
  const opportunity = {
    ...newOpportunity,
    id: world.nextId(),
    status: '3',
    creator,
    created: now,
    modified: now,
    detailList: withIds(world, newOpportunity.detailList),
  };
  world.opportunities.unshift(opportunity);
  // This contact has neither plan nor result, so `stateOf` shows it as new and `recordContact`
  // never picks it as the one to finish.
  addContact(world, { userId: newOpportunity.userId, subjectId: `${opportunity.id}`, creator });
  return opportunity;
}

/** Replaces the fields and lines of an opportunity by those in the request. */
export function changeOpportunity(
  world: World,
  opportunity: Opportunity,
  form: Partial<Opportunity>,
) {
  // The lines are checked before the assignment, so a refusal leaves the opportunity as it was. A
  // request without lines keeps the present ones.
  const detailList = form.detailList ? withIds(world, form.detailList) : opportunity.detailList;
  // The id is set again after the form, because contacts refer to the opportunity by it.
  Object.assign(opportunity, form, { id: opportunity.id, detailList, modified: timeIn(world) });
}

interface PlannedContact {
  userId: number;
  subjectId: string;
  creator: string;
  plan: NonNullable<Contact['plan']>;
}

export function planContact(world: World, plannedContact: PlannedContact) {
  // The day is required because `recordContact` sorts by it and `stateOf` compares it with today.
  if (!plannedContact.plan.day) refuse('请选择计划时间');
  addContact(world, plannedContact);
}

/**
 * A contact without a plan isn't open, even if it has no result yet.
 */
const isOpen = ({ plan, done }: Contact) => !!plan && !done;

/** Records a contact with a customer: finishes the next planned one, or adds a new one. */
export function recordContact(
  world: World,
  finishedContact: Omit<Contact, 'id' | 'created' | 'plan'>,
) {
  // The filter makes a new array, so sorting by day doesn't reorder the world's contacts. With
  // plans for two days ago and for three days ahead, the earlier one is finished and the later one
  // stays open.
  const plannedContacts = world.contacts
    .filter(contact => contact.subjectId === finishedContact.subjectId && isOpen(contact))
    .sort((a, b) => `${a.plan?.day}`.localeCompare(`${b.plan?.day}`));
  // Only the result and the time are taken over; the planned contact keeps its own plan and
  // creator.
  if (plannedContacts[0])
    Object.assign(plannedContacts[0], { done: finishedContact.done, created: timeIn(world) });
  else addContact(world, finishedContact);
}

/**
 * A result counts first, even if the planned day has passed. A contact planned for today isn't
 * overdue yet, since only earlier days are.
 */
export function stateOf(contact: Contact) {
  if (contact.done) return '完成';
  if (!contact.plan) return '新建';
  return contact.plan.day < day() ? '超时' : '未完成';
}

/**
 * Older wishes come first, so that unshifting puts a user's newer opportunity in front.
 */
const seeds: [wishes: [groupId: number, product: string, budget: string][], days: number][] = [
  [
    [
      [201, '', '1万至3万'],
      [205, '', '5千至1万'],
    ],
    9,
  ],
  [[[203, '滚筒洗衣机', '5千以下']], 4],
];

// Seeding the opportunities also adds contacts to this list, so it must exist by then.
addToWorld('contacts', () => []);
addToWorld('opportunities', world => {
  // `addOpportunity` unshifts into this array, so it has to be there before the loop.
  world.opportunities = [];
  for (const user of world.potentialUsers.filter(({ custInfoId }) => custInfoId === 501)) {
    const seller = world.accounts.find(({ customerId }) => customerId === user.custInfoId);
    if (!seller) continue;
    Object.assign(user, { followPeople: seller.account, creator: seller.userName });
    // Users with an even id get only the first seed, those with an odd id both.
    for (const [wishes, days] of seeds.slice(0, 1 + (user.id % 2))) {
      // The clock is moved back in hours: 9 days become -216, so the opportunity and its contacts
      // are stamped nine days ago.
      world.ahead = -24 * days;
      const { id } = addOpportunity(world, seller, {
        userId: user.id,
        address: user.address ?? '',
        townCode: user.townCode,
        detailList: wishes.map(([spartId, product, budget], index) => ({
          spartId: `${spartId}`,
          product,
          budget,
          planBuyTimeStr: day(daysAgo(-20 - 7 * index)),
        })),
      });
      const contact = { userId: user.id, subjectId: `${id}`, creator: seller.userName };
      planContact(world, {
        ...contact,
        plan: { day: day(daysAgo(2)), way: '到店', subject: '看样机' },
      });
      planContact(world, {
        ...contact,
        plan: { day: day(daysAgo(-3)), way: '电话', subject: '确认预算' },
      });
      // This finishes the plan for two days ago, the earlier of the two, and leaves the phone call
      // open.
      recordContact(world, {
        ...contact,
        done: { finishVisitWayName: '到店', finishVisitResult: '喜欢法式多门，想等活动价' },
      });
    }
  }
  // The clock is shared by the whole world, so later times would be wrong if it stayed set back.
  world.ahead = 0;
  return world.opportunities;
});
