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
import { saidOf, seekAdvice } from './advice';
import { documentsOf } from './outbound';

interface Waybill {
  shipmentSerialNo: string;
  company?: Option;
}

const waybill: Field<Waybill>[] = [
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
      fields: waybill,
      initial: { shipmentSerialNo: '' },
      send: ({ shipmentSerialNo, company }) =>
        dms('addShopmentDetail', { orderId, shipmentSerialNo, shipmentName: `${company?.key}` }),
    })),
  done: '补充运单号成功',
});

/** Deliveries of orders that are older were never judged. */
const firstJudged = 1685030400000;

/** What an express company carries is known by its number alone. */
const parcel = (number: string): ShippedPart => ({
  id: number,
  label: number,
  rows: [['快递单号', number, { copy: true }]],
  goods: [],
});

async function load(salesOrderId?: Id): Promise<Shipping> {
  const asked = await dms('getSalesOrderProcess', { salesOrderId });
  const order = asked.data;
  const { documentNum: orderCode, status, shipmentSerialNo } = order;
  const { advice, stars } = await saidOf(orderCode);
  const type = `${order.wmrOutWarehouseType}`;
  const sent = type === '20' && order.deliveryMode !== '01' && order.isCreateDocumentSelf;
  const byExpress = type === '70' && order.dataSource === 'O2O';
  const judged = sent && status === 'finished' && dayjs(order.documentDate).valueOf() > firstJudged;
  return {
    kind: order.documentTypeName,
    code: orderCode,
    status: order.statusName,
    rows: [['已评价', <Stars key="stars" value={stars} />, { when: judged && stars }]],
    advice,
    actions: [
      { ...seekAdvice(orderCode), when: () => sent && status === 'intransit' },
      {
        label: '评价',
        main: true,
        when: () => judged && !stars,
        run: () => NavigationService.navigate('LogisticsEvaluation', { orderCode }),
      },
      { ...addWaybill(order.id), when: () => byExpress && !shipmentSerialNo },
    ],
    notes: [
      ...documentsOf(order.outBoundItem, ({ stvId }) => ({
        counts: line => [
          ['已出库', line.bactualQty],
          ['已取消', line.cancelQty],
        ],
        actions: [cancelShipment(stvId)],
      })),
      ...(byExpress && shipmentSerialNo ? [parcel(shipmentSerialNo)] : []),
    ],
  };
}

/** How a dealer sends what it sold. */
export default function Retail() {
  const { id, code } = useParams<'Retail'>();
  return <ShippingScreen load={() => load(id)} code={code} />;
}
