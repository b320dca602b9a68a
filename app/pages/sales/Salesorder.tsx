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
import { SoldCard } from './query/SoldCard';
import { salesBy } from './salesBy';

export interface Params {
  title?: string;
  /** The community task whose sales are wanted, and its days. */
  taskName?: string;
  start?: string;
  end?: string;
}

/** A main account asks in the dealer's name. */
const inName = () => (session().account?.type === 'main' ? { as: 'dealer' as const } : {});

const bar = [
  choice('订单状态', 'status', () => conditions('dmsSalesOrderProcessCondition', 'status')),
  choice('订单类型', 'documentType', () =>
    baseData('documentTypes', { ...inName(), userAccount: session().kdvCode }),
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
    dateRange('单据日期', 'startDate', 'endDate', { initial: () => days, once: true }),
    text('下单员', 'sellerName'),
    choice('是否跨品类', 'isCrossCategory', { 1: '是', 0: '否' }),
    text('所属任务', 'taskName', { initial: () => taskName }),
    ...ladingCriteria('ladingItemStatus'),
    openedFor('start', start ?? ''),
    openedFor('end', end ?? ''),
  ];
}

/** The back end wants these, too. */
const others = {
  purchaseNum: '',
  sellerCode: '',
  returnStatus: '',
  customerCode: '',
  warehouseCode: '',
  warehouseName: '',
};

/** Sales that are picked up, and not signed for yet. */
const toSign = { ladingItemStatus: '1', toSignLading: 'Y' };

const orders = ({ signing, ...terms }: Terms, pageNo: number) =>
  salesBy(
    'findSalesOrderList',
    { ...others, ...terms, ...(signing ? toSign : {}) },
    pageNo,
    inName(),
  );

/** All that the dealer has sold, to end users and to distributors. */
export default function Salesorder() {
  const { title = '销售订单查询', ...opened } = useParams<Params>();
  return (
    <SigningList<SalesOrder>
      title={title}
      source="S"
      bar={bar}
      drawer={criteriaOf(opened)}
      sendsEmpty
      resetsAtOnce="bar"
      load={orders}
      row={order => <SoldCard order={order} />}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
