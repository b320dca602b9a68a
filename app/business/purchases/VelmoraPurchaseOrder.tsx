import { MainApiClient as api, options, pages } from '../../api';
import { dict, orderLists } from '../../api/lookups';
import type { MakerOrder } from '../../api/records/orders';
import {
  choice,
  dateRange,
  lastMonth,
  onlyIf,
  type Terms,
  text,
} from '../../components/screen/list/criteria';
import type { PageOf } from '../../core/frames/usePages';
import { ladingCriteria } from '../lading/ladingCriteria';
import { SigningList } from '../lading/SigningList';
import { unconfirmedOrders } from '../lading/unconfirmedOrders';
import { MakerOrderCard } from './MakerOrderCard';
import { erpState, orderType } from './makerCriteria';

const status = choice('订单状态', 'status', () =>
  options(api.comm_orderStatusDictCodend_GET, { pCode: 'routineQueryStatus' }),
);
const weeks = Array.from({ length: 14 }, (_, index) => (index ? `N+${index}` : 'N'));

const criteria = [
  choice('物料组', 'matklId', () => orderLists('groups', 1)),
  text('产品型号', 'zzprdmodel'),
  text('订单编号', 'orderCode'),
  dateRange('订单日期', 'beginDate', 'endDate', { presets: true, initial: lastMonth }),
  dateRange('审核日期', 'sapBeginDate', 'sapEndDate'),
  choice('要求到货周', 'weekName', weeks, { optional: true }),
  choice('销售组织', 'orgId', () => orderLists('organisations', 1)),
  choice('上级代理', 'agentId', () => orderLists('agents', 1)),
  choice('配送方式', 'trans', () => dict('deliveryMethods')),
  choice('采购类型', 'purchaseTypeId', { 1: '应急订单', 2: '常规订单' }),
  ...ladingCriteria('ladingStatus'),
  onlyIf('仅显示直采订单', 'directBuy', { toTerms: on => ({ directBuy: on ? '1' : '' }) }),
];

/** Orders that are ready for pickup, but have no signed power of attorney yet. */
async function signableTerms() {
  const methods = await dict('deliveryMethods');
  const pickUp = methods.find(({ name }) => name === '自提')?.key ?? '';
  return { trans: pickUp, packFlag: '已分拣', ladingStatus: '1' };
}

async function loadOrders(terms: Terms, pageNo: number): Promise<PageOf<MakerOrder>> {
  const requestTerms = terms.signing ? await signableTerms() : { timeFrame: '', ...terms };
  return pages(api.order_listnd_POST, { ...requestTerms, pageNo, _loading: true });
}

/** The dealer's orders to the maker. */
export const VelmoraPurchaseOrder = () => (
  <SigningList<MakerOrder>
    source="O"
    refuse={unconfirmedOrders}
    bar={[orderType, status, erpState]}
    drawer={criteria}
    sendsEmpty
    load={loadOrders}
    row={order => <MakerOrderCard order={order} />}
    reloadOn="focus"
    empty="空白页订单"
  />
);
