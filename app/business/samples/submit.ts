import { MainApiClient as api, ask, type Option, options, optionsOf, terminal } from '../../api';
import type { Id } from '../../api/records/common';
import { choose } from '../../core/popups/dialogs';
import { session } from '../../core/store';
import { isSinkingStaff } from '../roles';

/** The dealer for whom a store displays machines. */
interface Dealer {
  customerCode?: string;
  customerMdmCode?: string;
  customerName?: string;
}

export interface SampleStore extends Option {
  /** Set for stores in small towns, where displays need no approval. */
  isSinkShop?: Id;
  isExclusiveShop?: Id;
  dealer: Dealer;
}

/** The stores whose displays the user manages. */
export async function sampleStores(): Promise<SampleStore[]> {
  const answer = isSinkingStaff(session().account)
    ? await ask(api.prototype_getSinkShopInfoListnd_GET, {}, { ok: [0] })
    : await ask(api.comm_querySalesShopInfoListnd_GET, { orgId: '', matklId: '', searchStr: '' });
  const dealer = {
    customerCode: answer.custmerCode ?? '',
    customerMdmCode: answer.custmerMdmCode ?? '',
    customerName: answer.custmerName ?? '',
  };
  return optionsOf(answer, { from: 'list' }).map(store => ({ ...store, dealer }));
}

export const pickStore = async (current?: Option) =>
  choose('选择门店', await sampleStores(), { selected: current as SampleStore, search: true });

/** The material groups of one store, or of all stores. */
export const sampleGroups = (shopId: Id = '') =>
  options(api.comm_queryShopMatklnd_GET, { shopId }, { from: 'list' });

const frozenMessage = '该物料组已被冻结，请联系当地办事处进行解冻后再提交';

/** Lets the user choose a material group that isn't frozen for the store. */
export const pickGroup = async (store: Option, current?: Option) =>
  choose('选择物料组', await sampleGroups(store.key), {
    selected: current,
    search: true,
    refuse: ({ isEnable }) => (Number(isEnable ?? 1) === 0 ? frozenMessage : undefined),
  });

interface SampleModel {
  modeName: string;
  machineSn?: string;
  yjCheckPicture?: string;
  /** The work order that put the machine on display, when the machine is removed. */
  upWorkOrderDetailNo?: string;
}

/** Types of work orders: for ordinary stores, and for stores in small towns. */
const types = { show: [23, 27], putAway: [24, 28] };
const boughtForDisplay = 30;

const isOrdinaryStore = ({ isSinkShop }: SampleStore) =>
  isSinkShop !== undefined && Number(isSinkShop) === 0;

const workOrder = (
  type: number | undefined,
  applyContent: 1 | 2,
  store: Option,
  dealer: Dealer,
  models: SampleModel[],
) => ({
  type,
  applyContent,
  systemFlag: 'QVZ',
  requestNo: Date.now(),
  workLevel: 3,
  storeCode: store.key,
  storeName: store.name,
  ...dealer,
  userName: session().customer?.customerName,
  userAccount: 'merchant',
  modeList: models.map(model => ({
    machineSn: '',
    yjCheckPicture: '',
    yjCheckStatus: 1,
    ...model,
  })),
});

const requestOptions = { ok: [200] };

/** Requests to put models on display in a store, or to remove them. */
export function submitSamples(kind: keyof typeof types, store: SampleStore, models: SampleModel[]) {
  const type = types[kind][isOrdinaryStore(store) ? 0 : 1];
  const content = kind === 'show' ? 1 : 2;
  return terminal(
    'saveSmWork',
    workOrder(type, content, store, store.dealer, models),
    requestOptions,
  );
}

/** Requests to remove machines that were bought for display. */
export function putAwayDirect(store: Option, models: SampleModel[]) {
  const { kdvCode, customerCode, customerName } = session().customer ?? {};
  const dealer = { customerCode: kdvCode, customerMdmCode: customerCode, customerName };
  return ask(
    api.yj_saveSmWorknd_POST,
    workOrder(boughtForDisplay, 2, store, dealer, models),
    requestOptions,
  );
}
