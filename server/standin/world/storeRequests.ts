import { hoursSince, timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import { regionFields } from './regions';

const steps = ['商家提交', '办事处审批', '营销中心审批', '门店发布'];

/** Hours that each step of the approval takes. */
const hoursPerStep = 24;

/** A dealer's request to add a new store, with the data from the form. */
interface StoreRequest {
  id: number;
  /** The id of the approval process. */
  process: number;
  customerId: number;
  created: string;
  state: '流程中' | '发布' | '作废';
  sent: Fields;
}

declare module './' {
  interface World {
    storeRequests: StoreRequest[];
  }
}

const stepsDone = (world: World, { created, state }: StoreRequest) =>
  state === '发布' ? steps.length : 1 + Math.floor(hoursSince(world, created) / hoursPerStep);

/** Adds an approved store to the dealer's stores. */
function publish(world: World, request: StoreRequest) {
  const { id, customerId, sent } = request;
  const { provinceName, cityName, countyName, townName, shAddress } = sent;
  const region = `${provinceName}${cityName}${countyName}`;
  request.state = '发布';
  world.stores.push({
    id,
    code: `${id}`,
    kdvCode: `S${id}`,
    customerId,
    name: sent.fullName,
    phone: sent.managerTel,
    isExclusiveShop: 0,
    isSinkShop: Number(sent.isSinkShop),
    ...regionFields(provinceName, cityName, countyName, townName),
    address: shAddress.startsWith(region) ? shAddress : `${region}${shAddress}`,
    longitude: Number(sent.longitude),
    latitude: Number(sent.latitude),
    groups: ['BX'],
    keepers: [],
  });
}

/** Publishes the stores whose approval has ended. */
export function finishApprovals(world: World) {
  for (const request of world.storeRequests)
    if (request.state === '流程中' && stepsDone(world, request) >= steps.length)
      publish(world, request);
}

export const approvalSteps = (world: World, request: StoreRequest) =>
  steps.map((activityName, index) => ({
    activityName,
    isFinish: index < stepsDone(world, request) ? 1 : 0,
  }));

/** Finds a request by its id, or by the id of its approval process. */
export const requestOf = (world: World, dealer: number, id: unknown) =>
  world.storeRequests.find(
    storeRequest =>
      storeRequest.customerId === dealer &&
      [storeRequest.id, storeRequest.process].includes(Number(id)),
  ) ?? refuse('申请不存在');

export function applyForStore(world: World, customerId: number, form: Fields): StoreRequest {
  if (world.stores.some(({ name }) => name === form.fullName)) refuse('门店名称已存在');
  const [id, process] = [world.nextId(), world.nextId()];
  const request: StoreRequest = {
    id,
    process,
    customerId,
    created: timeIn(world),
    state: '流程中',
    sent: form,
  };
  world.storeRequests.unshift(request);
  return request;
}

/** Changes a request, whose approval then starts again. */
export function changeRequest(world: World, request: StoreRequest, form: Fields) {
  if (request.state === '发布') refuse('门店已发布，不能修改');
  Object.assign(request, { sent: form, state: '流程中', created: timeIn(world) });
}

export function revokeRequest(request: StoreRequest) {
  if (request.state !== '流程中') refuse('该申请已审批，不能撤销');
  request.state = '作废';
}

/** One request that is being approved, and one that was withdrawn. */
addToWorld('storeRequests', world => {
  world.storeRequests = [];
  const [front, licence] = [`${world.nextId()}`, `${world.nextId()}`];
  for (const id of [front, licence]) world.files.set(id, 'text');
  const addRequest = (days: number, fullName: string, shAddress: string) => {
    world.ahead = -24 * days;
    return applyForStore(world, 501, {
      fullName,
      searchTerm: fullName.slice(4),
      shAddress,
      isSinkShop: 0,
      ...regionFields('山东省', '青岛市', '崂山区', '北宅街道'),
      managerName: '周玲',
      managerTel: '13805320188',
      remark: '新开商圈门店',
      headFilesStr: front,
      bLFilesStr: licence,
      longitude: 120.52,
      latitude: 36.18,
    });
  };
  revokeRequest(addRequest(30, '海岚电器沙子口店', '崂山路60号'));
  addRequest(1, '海岚电器北宅店', '滨海大道199号');
  world.ahead = 0;
  return world.storeRequests;
});
