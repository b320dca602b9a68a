import dayjs from 'dayjs';
import { baseData, conditions } from '../../api';
import type { SalesOrder } from '../../api/records/sales';
import {
  choice,
  dateRange,
  ladingCriteria,
  openedFor,
  SigningList,
  type Terms,
  text,
  useParams,
} from '../../ComponentLibrary';
import { session } from '../../core/store';
import { loadSales } from './loadSales';
import { QueriedSaleCard } from './query/QueriedSaleCard';

export interface Params {
  title?: string;
  /** Shows only the sales of this community task, and of its period. */
  taskName?: string;
  start?: string;
  end?: string;
}

/** Main accounts send requests in the dealer's name. */
const accountOptions = () => (session().account?.type === 'main' ? { as: 'dealer' as const } : {});

const bar = [
  choice('订单状态', 'status', () => conditions('dmsSalesOrderProcessCondition', 'status')),
  choice('订单类型', 'documentType', () =>
    baseData('documentTypes', { ...accountOptions(), userAccount: session().kdvCode }),
  ),
  choice('是否专卖店', 'isSpeclalShop', { T: '是', F: '否' }),
];

function criteriaOf({ taskName = '', start, end }: Partial<Params>) {
  const days = { start: start ? dayjs(start) : undefined, end: end ? dayjs(end) : undefined };
  return [
    text('订单号', 'documentNum'),
    text('产品型号', 'model'),
    text('客户名称', 'customerName'),
    text('客户手机号', 'phone'),
    text('活动名称', 'activityName'),
    text('认购单号', 'userActivityCode'),
    dateRange('单据日期', 'startDate', 'endDate', { initial: () => days, initialOnce: true }),
    text('下单员', 'sellerName'),
    choice('是否跨品类', 'isCrossCategory', { 1: '是', 0: '否' }),
    text('所属任务', 'taskName', { initial: () => taskName }),
    ...ladingCriteria('ladingItemStatus'),
    openedFor('start', start ?? ''),
    openedFor('end', end ?? ''),
  ];
}

/** The back end needs these terms, even if they are empty. */
const emptyTerms = {
  purchaseNum: '',
  sellerCode: '',
  returnStatus: '',
  customerCode: '',
  warehouseCode: '',
  warehouseName: '',
};

/** Sales whose power of attorney for the pickup isn't signed yet. */
const unsignedTerms = { ladingItemStatus: '1', toSignLading: 'Y' };

const loadOrders = ({ signing, ...terms }: Terms, pageNo: number) =>
  loadSales(
    'findSalesOrderList',
    { ...emptyTerms, ...terms, ...(signing ? unsignedTerms : {}) },
    pageNo,
    accountOptions(),
  );

/** All of the dealer's sales, to end users and to distributors. */
export default function Salesorder() {
  const { title = '销售订单查询', ...taskParams } = useParams<Params>();
  return (
    <SigningList<SalesOrder>
      title={title}
      source="S"
      bar={bar}
      drawer={criteriaOf(taskParams)}
      sendsEmpty
      resetsAtOnce="bar"
      load={loadOrders}
      row={order => <QueriedSaleCard order={order} />}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
