import type { OpportunityLine } from '../../../app/api/records/potentialUsers';
import { day, daysAgo, time } from '../dates';
import { type Fields, refuse } from '../kit';
import { remember, type World } from './';
import type { Account } from './accounts';
import type { KnownUser } from './potentialUsers';

/** A sale that a store hopes to make to a customer. */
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

/** A talk with a customer, planned or held, about an opportunity or a purchase. */
export interface Contact {
  id: number;
  userId: number;
  /** The id of the opportunity, or of the order's line. */
  about: string;
  creator: string;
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

const numbered = (world: World, lines: OpportunityLine[] = []) =>
  lines.map(line => {
    if (!line.spartId) refuse('请选择意向品类');
    const group = world.materialGroups.find(({ id }) => `${id}` === `${line.spartId}`);
    return { ...line, id: line.id || world.nextId(), spartName: group?.name };
  });

type Hoped = Pick<Opportunity, 'userId' | 'address' | 'townCode' | 'detailList'>;

const note = (world: World, contact: Omit<Contact, 'id' | 'created'>) =>
  world.contacts.unshift({ ...contact, id: world.nextId(), created: time(world) });

/** Records a customer's wish to buy something. */
export function hope(world: World, { userName: creator }: Account, hoped: Hoped): Opportunity {
  const now = time(world);
  const opportunity = {
    ...hoped,
    id: world.nextId(),
    status: '3',
    creator,
    created: now,
    modified: now,
    detailList: numbered(world, hoped.detailList),
  };
  world.opportunities.unshift(opportunity);
  note(world, { userId: hoped.userId, about: `${opportunity.id}`, creator });
  return opportunity;
}

/** Replaces the fields and lines of an opportunity by those in the request. */
export function revise(world: World, known: Opportunity, sent: Partial<Opportunity>) {
  const detailList = sent.detailList ? numbered(world, sent.detailList) : known.detailList;
  Object.assign(known, sent, { id: known.id, detailList, modified: time(world) });
}

interface Planned {
  userId: number;
  about: string;
  creator: string;
  plan: NonNullable<Contact['plan']>;
}

export function plan(world: World, planned: Planned) {
  if (!planned.plan.day) refuse('请选择计划时间');
  note(world, planned);
}

const isOpen = ({ plan, done }: Contact) => !!plan && !done;

/** Records a talk: the next planned one, or an unplanned one. */
export function talk(world: World, had: Omit<Contact, 'id' | 'created' | 'plan'>) {
  const planned = world.contacts
    .filter(contact => contact.about === had.about && isOpen(contact))
    .sort((one, other) => `${one.plan?.day}`.localeCompare(`${other.plan?.day}`));
  if (planned[0]) Object.assign(planned[0], { done: had.done, created: time(world) });
  else note(world, had);
}

export function stateOf(contact: Contact) {
  if (contact.done) return '完成';
  if (!contact.plan) return '新建';
  return contact.plan.day < day() ? '超时' : '未完成';
}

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

remember('contacts', () => []);
remember('opportunities', world => {
  world.opportunities = [];
  for (const user of world.potentialUsers.filter(({ custInfoId }) => custInfoId === 501)) {
    const seller = world.accounts.find(({ customerId }) => customerId === user.custInfoId);
    if (!seller) continue;
    Object.assign(user, { followPeople: seller.account, creator: seller.userName });
    for (const [wishes, days] of seeds.slice(0, 1 + (user.id % 2))) {
      world.ahead = -24 * days;
      const { id } = hope(world, seller, {
        userId: user.id,
        address: user.address ?? '',
        townCode: user.townCode,
        detailList: wishes.map(([spartId, product, budget], at) => ({
          spartId: `${spartId}`,
          product,
          budget,
          planBuyTimeStr: day(daysAgo(-20 - 7 * at)),
        })),
      });
      const about = { userId: user.id, about: `${id}`, creator: seller.userName };
      plan(world, { ...about, plan: { day: day(daysAgo(2)), way: '到店', subject: '看样机' } });
      plan(world, { ...about, plan: { day: day(daysAgo(-3)), way: '电话', subject: '确认预算' } });
      talk(world, {
        ...about,
        done: { finishVisitWayName: '到店', finishVisitResult: '喜欢法式多门，想等活动价' },
      });
    }
  }
  world.ahead = 0;
  return world.opportunities;
});
