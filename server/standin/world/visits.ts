import { time } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import type { Account } from './accounts';
import { assign, settle } from './messages';
import type { Store } from './stores';

/** The things to check in a store; the photos have these names in the lists. */
export const aspects = ['doorImg', 'boothImg', 'sampleImg', 'healthImg', 'staffImg'] as const;
type Photos = Partial<Record<(typeof aspects)[number], string[]>>;

/** A visit to a store, by the dealer's or the maker's staff; it lasts until they sign out. */
export interface Visit {
  id: number;
  account: string;
  userName: string;
  storeId: number;
  begun: string;
  address: string;
  ended?: string;
  photos: Photos;
  /** It didn't end properly. */
  odd?: boolean;
}

/** The result of a store's inspection, and what followed. */
export interface Inspection {
  id: number;
  /** The visit to which it belongs, if any. */
  visitId?: number;
  storeId: number;
  at: string;
  by: string;
  /** The standards that the store missed. */
  failed: string[];
  transfer?: { type: string; content: string; to: string };
  solution?: { at: string; by: string; text: string; photos: string[] };
}

declare module './' {
  interface World {
    visits: Visit[];
    inspections: Inspection[];
  }
}

const standard = (id: string, text: string, explanation = '') => ({
  id,
  standard: text,
  contentRead: explanation,
});

/** The maker's standards; its own stores have more of them. */
const projects = [
  {
    checkProject: '门头形象',
    listStandar: [
      standard('D1', '门头灯箱完好', '灯箱无破损、无缺字，营业时间内全部点亮。'),
      standard('D2', '门头无遮挡'),
    ],
  },
  {
    checkProject: '陈列规范',
    listStandar: [
      standard('C1', '新品全部上样', '当季主推新品须在展台中心位置陈列。'),
      standard('C2', '价签齐全，与系统一致'),
    ],
  },
  {
    checkProject: '人员服务',
    listStandar: [standard('R1', '导购统一着装')],
  },
];

export const projectsFor = (special: boolean) => (special ? projects : projects.slice(0, 2));

export const standardOf = (id: string) =>
  projects.flatMap(({ listStandar }) => listStandar).find(one => one.id === id);

export const storeNamed = (world: World, code: unknown): Store =>
  world.stores.find(({ kdvCode }) => kdvCode === `${code}`) ?? refuse('门店不存在');

const photo = (world: World) => {
  const id = `${world.nextId()}`;
  world.files.set(id, 'text');
  return id;
};

remember('visits', world => {
  const seeds: [storeId: number, hours: number, odd?: boolean][] = [
    [700103, -30],
    [700102, -24 * 35],
    [700101, -24 * 36, true],
    [700103, -24 * 40],
  ];
  return seeds.map(([storeId, hours, odd]) => ({
    id: world.nextId(),
    account: 'demo',
    userName: '周海',
    storeId,
    odd,
    begun: time(world, hours),
    ended: time(world, hours + 1),
    address: world.stores.find(({ id }) => id === storeId)?.address ?? '',
    photos: Object.fromEntries(aspects.slice(0, 3).map(aspect => [aspect, [photo(world)]])),
  }));
});

const minutes = 1 / 60;

/** A user can only be in one store at a time. */
export function begin(world: World, { account, userName }: Account, store: Store, address: string) {
  const open = world.visits.find(visit => visit.account === account && !visit.ended);
  if (open) refuse('您有未签退的门店，请先签退');
  const begun = time(world, -minutes);
  const visit = {
    id: world.nextId(),
    account,
    userName,
    storeId: store.id,
    begun,
    address,
    photos: {},
  };
  world.visits.unshift(visit);
  return visit;
}

/** A visit ends once, with photos that were not used for another one. */
export function end(world: World, { account }: Account, store: Store, photos: Photos, odd = false) {
  const visit = world.visits.find(
    one => one.account === account && one.storeId === store.id && !one.ended,
  );
  if (!visit) return refuse('请先签到');
  Object.assign(visit, { ended: time(world), photos, odd });
  for (const todo of world.messages.todos)
    if (todo.targetUrl === 'shopTourToDo' && !todo.done && todo.orgName === store.name)
      Object.assign(todo, { done: true, sourceId: `${todo.sourceId},${visit.id}` });
  return visit;
}

export const usedBefore = (world: World, photo: unknown) =>
  world.visits.some(({ photos }) => Object.values(photos).flat().includes(`${photo}`));

/** Rates a store; the newest visit there without a rating gets this one. */
export function judge(world: World, { userName: by }: Account, store: Store, failed: string[]) {
  const visit = world.visits.find(
    ({ id, storeId, ended }) =>
      storeId === store.id && ended && !world.inspections.some(({ visitId }) => visitId === id),
  );
  const found: Inspection = {
    id: world.nextId(),
    visitId: visit?.id,
    storeId: store.id,
    at: time(world),
    by,
    failed,
  };
  world.inspections.unshift(found);
  return found;
}

export const inspectionOf = (world: World, id: unknown) =>
  world.inspections.find(one => `${one.id}` === `${id}`) ?? refuse('巡检记录不存在');

/** Asks a person to fix the failed points; one with an account gets a to-do. */
export function askToMend(world: World, { id: sourceId, storeId }: Inspection, account?: string) {
  const store = world.stores.find(one => one.id === storeId);
  if (account)
    assign(world, account, {
      group: '102004',
      targetUrl: 'rectificationNotice',
      sourceId: `${sourceId}`,
      title: '门店整改待提交',
      content: `${store?.name}巡检不合格，请提交整改照片。`,
    });
}

export const mended = (world: World, id: unknown) => settle(world, 'rectificationNotice', `${id}`);

remember('inspections', world => {
  const found = world.visits.map(
    ({ id: visitId, storeId, ended, userName: by }, at): Inspection => ({
      id: world.nextId(),
      visitId,
      storeId,
      at: ended ?? '',
      by,
      failed: at % 2 ? ['C1', 'D2'] : [],
    }),
  );
  // One of them still needs a person to fix it.
  const [open] = found.filter(({ failed }) => failed.length);
  if (open) {
    open.transfer = { type: '产品', content: '新品未上样', to: '周海' };
    askToMend(world, open, 'demo');
  }
  return found;
});
