import { baseData, dms, type Option, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { SalesOrderDetail, SalesOrderLine } from '../../../api/records/sales';
import {
  type Check,
  ifNotRefused,
  Learnt,
  loadNowOrLater,
  type OptionsOrLoad,
  sum,
} from '../../../ComponentLibrary';
import { lanes } from '../../../core/lanes';
import { saleBy } from '../detail/sold';

export interface Params {
  /** The sale. */
  obj: { id: Id };
  /** Whose warehouses can be chosen. */
  orgId: string;
  /** "findReturnOrderLike": choosing a warehouse asks for no stock. */
  method: string;
}

/** Pieces of one grade that leave one warehouse. */
export interface GradePortion {
  quantity: number;
  warehouse?: Option;
  grade?: Option;
  difference?: Option;
  /** So many lie there, as far as that could be had. */
  available?: number;
}

export interface IssuedLine {
  of: SalesOrderLine;
  portions: GradePortion[];
}

export interface Outbound {
  order: SalesOrderDetail;
  lines: IssuedLine[];
  warehouses: Option[];
  grades: Option[];
  /** Types of price difference; the first stands for none. */
  differences: OptionsOrLoad;
}

const noDifference: Option = { key: 'none', name: '请选择补差类型' };

const typeOf = ({ difference }: Partial<GradePortion>) =>
  difference && difference.key !== noDifference.key ? difference.key : '';

interface Place extends Partial<GradePortion> {
  /** As the order has it, before a type was chosen. */
  invStatusType?: Id;
}

/** What lies in a place. */
export async function availableIn(
  { dataSource }: SalesOrderDetail,
  { productCode }: SalesOrderLine,
  place: Place,
) {
  const { isShare, bavailqty, bigQtyLock } = await dms('getInvQty', {
    productCode,
    warehouseId: place.warehouse?.key ?? '',
    invStatusId: place.grade?.key ?? '',
    invStatusType: place.invStatusType ?? typeOf(place),
    invBatchId: '',
  });
  return Number(`${isShare}` === '0' || dataSource === 'job' ? bavailqty : bigQtyLock) || 0;
}

const placeOf = ({
  warehouseId,
  warehouseName = '',
}: Partial<SalesOrderLine>): Option | undefined =>
  warehouseId ? { key: warehouseId, name: warehouseName } : undefined;

export async function outboundOf({ obj, orgId }: Partial<Params>): Promise<Outbound> {
  const [warehouses, grades, differences, order] = await Promise.all([
    baseData('outboundWarehouses', { orgId }),
    baseData('qualityGrades'),
    loadNowOrLater(async () => [
      noDifference,
      ...(await options(dms('getInvStatusType', { _loading: true }))),
    ]),
    saleBy('findSalesOrderOutDetail', obj?.id),
  ]);
  // An order can have hundreds of lines.
  const few = lanes(4);
  const begin = async (item: SalesOrderLine): Promise<IssuedLine> => {
    const quantity = Number(item.backnowledgedQty) - Number(item.shippedBqty ?? 0);
    const warehouse = placeOf(order) ?? placeOf(item) ?? warehouses[0];
    const grade = grades.find(({ name }) => name === item.invStatusName);
    const place = { warehouse, grade, invStatusType: item.invStatusType };
    const available = grades.length
      ? await few(() => ifNotRefused(availableIn(order, item, place)))
      : 0;
    // What has left already asks for nothing more.
    return { of: item, portions: quantity > 0 ? [{ quantity, warehouse, grade, available }] : [] };
  };
  return {
    order,
    warehouses,
    grades,
    differences,
    lines: await Promise.all(order.salesOrderItem.map(begin)),
  };
}

function faultOf({ quantity, available = 0, warehouse }: GradePortion) {
  if (!available) return '可出库数量为0';
  if (quantity > available) return '出库数量不能大于可用库存';
  if (!quantity) return '的出库数量不能为0';
  return warehouse ? undefined : '没有选择入货仓库';
}

/** What is wrong with a product; of several portions the last one that is wrong is told. */
export function outboundFault({ of, portions }: IssuedLine): string | undefined {
  const { model, returnQty } = of;
  const fault = portions.map(faultOf).findLast(Boolean);
  if (fault) return model + fault;
  const leaves = sum(portions, ({ quantity }) => quantity);
  return returnQty !== undefined && leaves > returnQty
    ? `${model}退货数量最多为${returnQty}`
    : undefined;
}

/** The lines with what lies in their places: asked for where it isn't loaded, or `afresh` for all. */
async function counted({ order, lines }: Outbound, afresh = false): Promise<IssuedLine[]> {
  const few = lanes(4);
  const count = async (of: SalesOrderLine, portion: GradePortion): Promise<GradePortion> => {
    if (portion.available !== undefined && !afresh) return portion;
    const { invStatusType } = portion.difference ? {} : of;
    return {
      ...portion,
      available: await few(() => availableIn(order, of, { ...portion, invStatusType })),
    };
  };
  return Promise.all(
    lines.map(async ({ of, portions }) => ({
      of,
      portions: await Promise.all(portions.map(portion => count(of, portion))),
    })),
  );
}

/** What there is of the goods by now. */
export const outboundNow = async (outbound: Outbound) => ({ lines: await counted(outbound, true) });

export const inStock: Check<Outbound> = [
  async outbound => {
    const lines = await counted(outbound);
    return lines.map(outboundFault).find(Boolean) ?? new Learnt<Outbound>({ lines });
  },
  '',
];

const written = (
  item: SalesOrderLine,
  { quantity, warehouse, grade, available, difference }: GradePortion,
) => ({
  ...item,
  returnQty: quantity,
  shippedBqty: quantity,
  warehouseId: warehouse?.key,
  ckc: { code: warehouse?.key, title: warehouse?.name },
  ...(grade && { invStatusId: grade.key, invStatusName: grade.name }),
  invStatus: grade?.key ?? item.invStatusId,
  invQty: available,
  bavailQty: available,
  invBatchId: '',
  iceBoxNum: '',
  invet: difference && { key: typeOf({ difference }), name: difference.name },
  selectedBarCodeArr: [],
});

/** Only the code 1 refuses. */
export const issue = ({ order, lines }: Outbound) =>
  dms(
    'salesOrderOut',
    {
      data: {
        isFinished: true,
        salesOrderId: order.id,
        salesOrderItem: lines.flatMap(({ of, portions }) =>
          portions.map(portion => written(of, portion)),
        ),
      },
      _loading: true,
    },
    { ok: ({ code }) => `${code}` !== '1' },
  );
