import dayjs from 'dayjs';
import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import {
  addressesOf,
  appraisals,
  askPage,
  type Defect,
  type DefectItem,
  type DefectProductLine,
  defectFields,
  Facts,
  type Field,
  FormScreen,
  found,
  officesOf,
  ProductRow,
  submissionInit,
  submitDefect,
  useParams,
  useSteps,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';
import { Refused } from '../../core/Refused';
import { session } from '../../core/store';

interface Params {
  id: Id;
  /** What asks for the order; a sale and a purchase have their lines and counts by other names. */
  method: 'orderReturnDetail' | 'purchaseOrderReturnDetail';
}

type OrderLine = DefectProductLine &
  Partial<Record<'shippedBqty' | 'waitStockBQty' | 'bQty' | 'borderedQty' | 'bprice', Id>> & {
    wmrOutWarehouse?: Id;
    wmrOutWarehouseName?: string;
    warehouse?: { cId: Id };
  };

interface Order {
  documentNum: string;
  orgId?: Id;
  orgCode?: Id;
  inOrgCode?: Id;
  orgName?: string;
  itemList?: OrderLine[];
  returnOrderItemList?: OrderLine[];
}

/** One damaged piece: it lies where the order was served from, and belongs to the dealer. */
const unitOf = (line: OrderLine, { orgId, inOrgCode }: Order): DefectProductLine => ({
  ...line,
  orgCode: orgId,
  organizationCode: inOrgCode,
  wmrWarehouse: line.wmrOutWarehouse,
  wmrWarehouseName: line.wmrOutWarehouseName,
  warehouseName: line.wmrOutWarehouseName,
  ownerNumber: session().customer?.customerCode,
});

function itemOf(line: OrderLine, order: Order, sold: unknown, rest: unknown): DefectItem {
  return {
    goods: {
      picture: HostConfig.productPicture(line.productCode),
      name: line.zzprdmodel || line.model,
      specs: [line.brandName, line.colour],
      counts: [
        ['销售数量', sold],
        ['未退货数量', rest],
      ],
      zeros: true,
    },
    of: unitOf(line, order),
    price: Number(line.bprice) || 0,
    warehouseId: line.warehouse?.cId,
    rest: Number(rest) || 0,
    num: 0,
    units: [],
  };
}

async function load({ id = '', method = 'orderReturnDetail' }: Partial<Params>): Promise<Defect> {
  const [offered, { data }] = await Promise.all([
    submissionInit(),
    dms<{ data?: Order }>(method, { orderId: id, purchaseOrderId: id }),
  ]);
  const order = found(data);
  const items =
    method === 'orderReturnDetail'
      ? (order.itemList ?? []).map(line =>
          itemOf(line, order, line.shippedBqty, line.waitStockBQty),
        )
      : (order.returnOrderItemList ?? []).map(line =>
          itemOf(line, order, line.bQty, line.borderedQty),
        );
  const organisation = {
    key: order.inOrgCode ?? '',
    name: order.orgName ?? '',
    id: order.orgId ?? order.orgCode,
  };
  const { materialGroupCode = '', materialGroupName = '' } = items[0]?.of ?? {};
  const group = { key: materialGroupCode, name: materialGroupName };
  const [offices, addresses] = await Promise.all([
    officesOf(organisation),
    addressesOf(organisation, group),
  ]);
  return {
    ...offered,
    ...{ organisation, group, groups: [], offices, addresses, lines: [], items },
    ...{ office: offices[0], address: addresses[0], appraised: appraisals[0] },
    orderNum: order.documentNum,
  };
}

const resized = ({ units, num, of }: DefectItem) =>
  Array.from({ length: num }, (_, at) => units[at] ?? of);

const itemFields = ({ appraised }: Defect, params: Partial<Params>): Field<DefectItem>[] => [
  { kind: 'block', key: 'goods', draw: ({ goods }) => <ProductRow {...goods} /> },
  {
    kind: 'quantity',
    key: 'num',
    label: '退货数量',
    max: ({ rest }) => rest,
    fills: item => ({ units: resized(item) }),
  },
  {
    kind: 'lines',
    key: 'units',
    label: '退机',
    fields: [
      {
        kind: 'block',
        key: 'model',
        draw: ({ MachineList: [machine] = [], ...unit }: DefectProductLine) => (
          <Facts
            small
            rows={[
              ['物料编码：', machine?.selectMaterialCode || unit.materialCode],
              ['仓库：', unit.warehouseName],
              ['机编码：', machine?.machineCodeObj?.name ?? machine?.machineCode],
            ]}
          />
        ),
      },
    ],
    pick: ({ units }: DefectItem, unit?: DefectProductLine) =>
      askPage<DefectProductLine[]>(
        'DefectReturnMachine',
        {
          ...{ isIdentifyed: appraised.key, isDefectiveReturn: true, ...params },
          ...{ ckdItemArr: units, selectObj: unit, selectIndex: unit && units.indexOf(unit) },
        },
        'navGoBack',
      ),
    edit: '查看/添加退机申请',
    most: 0,
    fills: ({ units }) => ({ num: units.length }),
    rules: [[({ units }) => units.some(({ MachineList }) => !MachineList), '请填写产品信息']],
  },
];

const inbound = ({ orderNum, items = [] }: Defect) => ({
  amount: '',
  documentNum: orderNum,
  message: '',
  isImperfect: true,
  returnItemList: items
    .filter(({ num }) => num)
    .map(({ of: line, num, price, warehouseId }) => ({
      ...{ model: line.model, productCode: line.productCode, borderedQty: num, bprice: price },
      ...{ amount: num * price, invStatusId: line.invStatusId, invStatusType: line.invStatusType },
      ...{ warehouseId, imperfectQty: 0 },
    })),
});

const dated = (item: DefectItem): DefectItem => ({
  ...item,
  units: item.units.map(unit => ({ ...unit, inInvDate: dayjs().format('YYYY-MM-DD HH:mm:ss') })),
});

/** What customers have brought back damaged goes on to the maker. */
export default function DefectiveReturn() {
  const { id, method } = useParams<Params>();
  const step = useSteps();

  /** Into stock, to the maker, and both are told of each other: a retry takes no step twice. */
  async function send(defect: Defect) {
    const { items = [], orderNum } = defect;
    const counts = items.map(({ num }) => num).join();
    const made = await step('application', () =>
      submitDefect({ ...defect, items: items.map(dated) }, async () => {
        const received = await step('inbound', async () => {
          await dms('createReturnOrderInbound', { returnOrder: inbound(defect) });
          return counts;
        });
        if (received !== counts) throw new Refused('商品已入库，退货数量不能再修改');
      }),
    );
    await step('registration', () =>
      dms('addImperfectReturnOrder', {
        ...{ orderId: id, orderNum, returnOrderId: made.id, returnOrderNum: made.data },
      }),
    );
  }
  return (
    <FormScreen<Defect>
      title="残次退录入"
      load={() => load({ id, method })}
      fields={[
        ...defectFields({ party: '开票户头', given: true }),
        {
          kind: 'lines',
          key: 'items',
          label: '',
          fields: (defect: Defect) => itemFields(defect, { id, method }),
          rules: [[({ items = [] }) => !items.some(({ num }) => num), '请至少选择一个商品']],
        },
      ]}
      send={send}
      done="提交成功"
      lookAt="退残明细"
      never
    />
  );
}
