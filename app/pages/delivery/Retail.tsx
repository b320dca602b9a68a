import dayjs from 'dayjs';
import { dms, type Option, options } from '../../api';
import type { Id } from '../../api/records/common';
import {
  type Action,
  askForm,
  cancelShipment,
  type Field,
  NavigationService,
  type ShippedPart,
  type Shipping,
  ShippingScreen,
  Stars,
  useParams,
} from '../../ComponentLibrary';
import { loadAdvice, seekAdvice } from './advice';
import { documentsOf } from './outbound';

interface Waybill {
  shipmentSerialNo: string;
  company?: Option;
}

const waybillFields: Field<Waybill>[] = [
  { label: '快递单号', key: 'shipmentSerialNo', kind: 'text', required: '请输入快递单号' },
  {
    label: '快递公司',
    key: 'company',
    kind: 'choice',
    search: true,
    options: () => options(dms('getListCompany')),
    required: '请选择快递公司',
  },
];

const addWaybill = (orderId: Id): Action<unknown> => ({
  label: '补充运单号',
  send: async () =>
    !!(await askForm<Waybill>('补充运单号', {
      fields: waybillFields,
      initial: { shipmentSerialNo: '' },
      send: ({ shipmentSerialNo, company }) =>
        dms('addShopmentDetail', { orderId, shipmentSerialNo, shipmentName: `${company?.key}` }),
    })),
  done: '补充运单号成功',
});

/** Orders before this time can't be rated. */
const ratingStart = 1685030400000;

/** For an express parcel, only the number is known. */
const parcel = (number: string): ShippedPart => ({
  id: number,
  label: number,
  rows: [['快递单号', number, { copy: true }]],
  goods: [],
});

async function load(salesOrderId?: Id): Promise<Shipping> {
  const response = await dms('getSalesOrderProcess', { salesOrderId });
  const order = response.data;
  const { documentNum: orderCode, status, shipmentSerialNo } = order;
  const { advice, stars } = await loadAdvice(orderCode);
  const type = `${order.wmrOutWarehouseType}`;
  const isDelivered = type === '20' && order.deliveryMode !== '01' && order.isCreateDocumentSelf;
  const isExpress = type === '70' && order.dataSource === 'O2O';
  const canBeRated =
    isDelivered && status === 'finished' && dayjs(order.documentDate).valueOf() > ratingStart;
  return {
    kind: order.documentTypeName,
    code: orderCode,
    status: order.statusName,
    rows: [['已评价', <Stars key="stars" value={stars} />, { when: canBeRated && stars }]],
    advice,
    actions: [
      { ...seekAdvice(orderCode), when: () => isDelivered && status === 'intransit' },
      {
        label: '评价',
        main: true,
        when: () => canBeRated && !stars,
        run: () => NavigationService.navigate('LogisticsEvaluation', { orderCode }),
      },
      { ...addWaybill(order.id), when: () => isExpress && !shipmentSerialNo },
    ],
    notes: [
      ...documentsOf(order.outBoundItem, ({ stvId }) => ({
        counts: line => [
          ['已出库', line.bactualQty],
          ['已取消', line.cancelQty],
        ],
        actions: [cancelShipment(stvId)],
      })),
      ...(isExpress && shipmentSerialNo ? [parcel(shipmentSerialNo)] : []),
    ],
  };
}

/** The delivery of a sale to an end user or distributor. */
export default function Retail() {
  const { id, code } = useParams<'Retail'>();
  return <ShippingScreen load={() => load(id)} code={code} />;
}
