import { timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Account } from './accounts';
import { addTodo, markDone } from './messages';
import type { Store } from './stores';

/** The subjects of the photos of a visit, which are also their field names. */
export const aspects = ['doorImg', 'boothImg', 'sampleImg', 'healthImg', 'staffImg'] as const;
type Photos = Partial<Record<(typeof aspects)[number], string[]>>;

/** A visit of the dealer's or the maker's staff to a store, which lasts until they check out. */
export interface Visit {
  id: number;
  account: string;
  userName: string;
  storeId: number;
  begun: string;
  address: string;
  ended?: string;
  photos: Photos;
  /** The visit didn't end with a normal check-out. */
  isInvalid?: boolean;
}

/** The result of a store's inspection, and the fixes. */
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
  solution?: { time: string; by: string; text: string; photos: string[] };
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

/** The maker's standards. Specialty stores have more of them. */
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

export const projectsFor = (isSpecialtyStore: boolean) =>
  isSpecialtyStore ? projects : projects.slice(0, 2);

export const standardOf = (id: string) =>
  projects.flatMap(({ listStandar }) => listStandar).find(item => item.id === id);

export const storeByCode = (world: World, code: unknown): Store =>
  world.stores.find(({ kdvCode }) => kdvCode === `${code}`) ?? refuse('门店不存在');

const photo = (world: World) => {
  const id = `${world.nextId()}`;
  world.files.set(id, 'text');
  return id;
};

addToWorld('visits', world => {
  const seeds: [storeId: number, hours: number, isInvalid?: boolean][] = [
    [700103, -30],
    [700102, -24 * 35],
    [700101, -24 * 36, true],
    [700103, -24 * 40],
  ];
  return seeds.map(([storeId, hours, isInvalid]) => ({
    id: world.nextId(),
    account: 'demo',
    userName: '周海',
    storeId,
    isInvalid,
    begun: timeIn(world, hours),
    ended: timeIn(world, hours + 1),
    address: world.stores.find(({ id }) => id === storeId)?.address ?? '',
    photos: Object.fromEntries(aspects.slice(0, 3).map(aspect => [aspect, [photo(world)]])),
  }));
});

const minutes = 1 / 60;

/** Starts a visit. A user can only be in one store at a time. */
export function startVisit(
  world: World,
  { account, userName }: Account,
  store: Store,
  address: string,
) {
  const openVisit = world.visits.find(visit => visit.account === account && !visit.ended);
  if (openVisit) refuse('您有未签退的门店，请先签退');
  const started = timeIn(world, -minutes);
  const visit = {
    id: world.nextId(),
    account,
    userName,
    storeId: store.id,
    begun: started,
    address,
    photos: {},
  };
  world.visits.unshift(visit);
  return visit;
}

/** Ends the visit, and finishes the to-do to visit this store. */
export function endVisit(
  world: World,
  { account }: Account,
  store: Store,
  photos: Photos,
  isInvalid = false,
) {
  const visit = world.visits.find(
    visit => visit.account === account && visit.storeId === store.id && !visit.ended,
  );
  if (!visit) return refuse('请先签到');
  Object.assign(visit, { ended: timeIn(world), photos, isInvalid });
  for (const todo of world.messages.todos)
    if (todo.targetUrl === 'shopTourToDo' && !todo.done && todo.orgName === store.name)
      Object.assign(todo, { done: true, sourceId: `${todo.sourceId},${visit.id}` });
  return visit;
}

export const isPhotoUsed = (world: World, photo: unknown) =>
  world.visits.some(({ photos }) => Object.values(photos).flat().includes(`${photo}`));

/** Records an inspection for the newest visit to the store that has none. */
export function inspectStore(
  world: World,
  { userName: by }: Account,
  store: Store,
  failed: string[],
) {
  const visit = world.visits.find(
    ({ id, storeId, ended }) =>
      storeId === store.id && ended && !world.inspections.some(({ visitId }) => visitId === id),
  );
  const inspection: Inspection = {
    id: world.nextId(),
    visitId: visit?.id,
    storeId: store.id,
    at: timeIn(world),
    by,
    failed,
  };
  world.inspections.unshift(inspection);
  return inspection;
}

export const inspectionOf = (world: World, id: unknown) =>
  world.inspections.find(inspection => `${inspection.id}` === `${id}`) ?? refuse('巡检记录不存在');

/** Requests to fix the failed points. If the person has an account, it gets a to-do. */
export function requestFix(world: World, { id: sourceId, storeId }: Inspection, account?: string) {
  const store = world.stores.find(store => store.id === storeId);
  if (account)
    addTodo(world, account, {
      group: '102004',
      targetUrl: 'rectificationNotice',
      sourceId: `${sourceId}`,
      title: '门店整改待提交',
      content: `${store?.name}巡检不合格，请提交整改照片。`,
    });
}

export const markFixed = (world: World, id: unknown) =>
  markDone(world, 'rectificationNotice', `${id}`);

addToWorld('inspections', world => {
  const inspections = world.visits.map(
    ({ id: visitId, storeId, ended, userName: by }, index): Inspection => ({
      id: world.nextId(),
      visitId,
      storeId,
      at: ended ?? '',
      by,
      failed: index % 2 ? ['C1', 'D2'] : [],
    }),
  );
  // Somebody still has to fix the failed points of one inspection.
  const [openInspection] = inspections.filter(({ failed }) => failed.length);
  if (openInspection) {
    openInspection.transfer = { type: '产品', content: '新品未上样', to: '周海' };
    requestFix(world, openInspection, 'demo');
  }
  return inspections;
});
