import { MainApiClient as api, ask, type Option, options, optionsOf, terminal } from '../../api';
import type { Id } from '../../api/records/common';
import { choose } from '../../core/popups/dialogs';
import { session } from '../../core/store';
import { isSinkingStaff } from '../roles';

/** In whose name a store shows machines. */
interface Dealer {
  customerCode?: string;
  customerMdmCode?: string;
  customerName?: string;
}

export interface SampleStore extends Option {
  /** It is in a small town, where displays need no approval. */
  isSinkShop?: Id;
  isExclusiveShop?: Id;
  dealer: Dealer;
}

/** The stores whose displays the user looks after. */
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

export const pickStore = async (now?: Option) =>
  choose('选择门店', await sampleStores(), { selected: now as SampleStore, search: true });

/** Material groups of a store, or of all. */
export const sampleGroups = (shopId: Id = '') =>
  options(api.comm_queryShopMatklnd_GET, { shopId }, { from: 'list' });

const frozen = '该物料组已被冻结，请联系当地办事处进行解冻后再提交';

/** One in which the store may work with the maker. */
export const pickGroup = async (store: Option, now?: Option) =>
  choose('选择物料组', await sampleGroups(store.key), {
    selected: now,
    search: true,
    refuse: ({ isEnable }) => (Number(isEnable ?? 1) === 0 ? frozen : undefined),
  });

interface SampleModel {
  modeName: string;
  machineSn?: string;
  yjCheckPicture?: string;
  /** The work order that ends. */
  upWorkOrderDetailNo?: string;
}

/** By the store's kind: a usual one, or one in a small town. */
const types = { show: [23, 27], putAway: [24, 28] };
const ofDisplay = 30;

const isUsual = ({ isSinkShop }: SampleStore) =>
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

const accepted = { ok: [200] };

/** Asks to show models in a store, or to put them away there. */
export function submitSamples(kind: keyof typeof types, store: SampleStore, models: SampleModel[]) {
  const type = types[kind][isUsual(store) ? 0 : 1];
  const content = kind === 'show' ? 1 : 2;
  return terminal('saveSmWork', workOrder(type, content, store, store.dealer, models), accepted);
}

/** The same for machines that were bought for the display. */
export function putAwayDirect(store: Option, models: SampleModel[]) {
  const { kdvCode, customerCode, customerName } = session().customer ?? {};
  const dealer = { customerCode: kdvCode, customerMdmCode: customerCode, customerName };
  return ask(api.yj_saveSmWorknd_POST, workOrder(ofDisplay, 2, store, dealer, models), accepted);
}
