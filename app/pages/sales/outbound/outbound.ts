import { baseData, dms, type Option, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { SalesOrderDetail, SalesOrderLine } from '../../../api/records/sales';
import {
  AddedValues,
  type Check,
  ifNotRefused,
  isBlank,
  loadNowOrLater,
  type OptionsOrLoad,
  sum,
} from '../../../ComponentLibrary';
import { limitConcurrency } from '../../../core/limitConcurrency';
import { loadSale } from '../detail/loadSale';

export interface Params {
  obj: { id: Id };
  /** The organisation whose warehouses can be selected. */
  orgId: string;
  /** "findReturnOrderLike": the selected warehouse doesn't change the available quantity. */
  method: string;
}

/** Pieces of one grade that are taken from one warehouse. */
export interface GradePortion {
  quantity: number;
  warehouse?: Option;
  grade?: Option;
  difference?: Option;
  /** The available quantity; undefined if it couldn't be loaded. */
  available?: number;
}

export interface IssuedSaleLine {
  item: SalesOrderLine;
  portions: GradePortion[];
}

export interface Outbound {
  order: SalesOrderDetail;
  lines: IssuedSaleLine[];
  warehouses: Option[];
  grades: Option[];
  /** Types of price difference. The first option means none. */
  differences: OptionsOrLoad;
}

const noDifference: Option = { key: 'none', name: '请选择补差类型' };

const differenceKey = ({ difference }: Partial<GradePortion>) =>
  difference && difference.key !== noDifference.key ? difference.key : '';

interface StockSource extends Partial<GradePortion> {
  /** The type of price difference in the order. It counts until the user selects one. */
  invStatusType?: Id;
}

/** How many pieces of a product are available in a warehouse, with this grade. */
export async function loadAvailableQuantity(
  { dataSource }: SalesOrderDetail,
  { productCode }: SalesOrderLine,
  source: StockSource,
) {
  const { isShare, bavailqty, bigQtyLock } = await dms('getInvQty', {
    productCode,
    warehouseId: source.warehouse?.key ?? '',
    invStatusId: source.grade?.key ?? '',
    invStatusType: source.invStatusType ?? differenceKey(source),
    invBatchId: '',
  });
  return Number(`${isShare}` === '0' || dataSource === 'job' ? bavailqty : bigQtyLock) || 0;
}

const warehouseOf = ({
  warehouseId,
  warehouseName = '',
}: Partial<SalesOrderLine>): Option | undefined =>
  warehouseId ? { key: warehouseId, name: warehouseName } : undefined;

export async function loadOutbound({ obj, orgId }: Partial<Params>): Promise<Outbound> {
  const [warehouses, grades, differences, order] = await Promise.all([
    baseData('outboundWarehouses', { orgId }),
    baseData('qualityGrades'),
    loadNowOrLater(async () => [
      noDifference,
      ...(await options(dms('getInvStatusType', { _loading: true }))),
    ]),
    loadSale('findSalesOrderOutDetail', obj?.id),
  ]);
  // An order can have hundreds of lines.
  const runLimited = limitConcurrency(4);
  const loadLine = async (item: SalesOrderLine): Promise<IssuedSaleLine> => {
    const quantity = Number(item.backnowledgedQty) - Number(item.shippedBqty ?? 0);
    const warehouse = warehouseOf(order) ?? warehouseOf(item) ?? warehouses[0];
    const grade = grades.find(({ name }) => name === item.invStatusName);
    const source = { warehouse, grade, invStatusType: item.invStatusType };
    const available = grades.length
      ? await runLimited(() => ifNotRefused(loadAvailableQuantity(order, item, source)))
      : 0;
    // Lines that were shipped before get no portion.
    return {
      item,
      portions: quantity > 0 ? [{ quantity, warehouse, grade, available }] : [],
    };
  };
  return {
    order,
    warehouses,
    grades,
    differences,
    lines: await Promise.all(order.salesOrderItem.map(loadLine)),
  };
}

function portionFault({ quantity, available = 0, warehouse }: GradePortion) {
  if (!available) return '可出库数量为0';
  if (quantity > available) return '出库数量不能大于可用库存';
  if (!quantity) return '的出库数量不能为0';
  return warehouse ? undefined : '没有选择入货仓库';
}

/** Returns a message if something is wrong with a line. Of several faults, the last one is reported. */
export function outboundFault({ item, portions }: IssuedSaleLine): string | undefined {
  const { model, returnQty } = item;
  const fault = portions.map(portionFault).findLast(Boolean);
  if (fault) return model + fault;
  const total = sum(portions, ({ quantity }) => quantity);
  return !isBlank(returnQty) && total > Number(returnQty)
    ? `${model}退货数量最多为${returnQty}`
    : undefined;
}

/** Loads the available quantities that are missing; with `reloadAll`, all of them. */
async function withAvailableQuantities(
  { order, lines }: Outbound,
  reloadAll = false,
): Promise<IssuedSaleLine[]> {
  const runLimited = limitConcurrency(4);
  const loadPortion = async (
    item: SalesOrderLine,
    portion: GradePortion,
  ): Promise<GradePortion> => {
    if (portion.available !== undefined && !reloadAll) return portion;
    const { invStatusType } = portion.difference ? {} : item;
    return {
      ...portion,
      available: await runLimited(() =>
        loadAvailableQuantity(order, item, { ...portion, invStatusType }),
      ),
    };
  };
  return Promise.all(
    lines.map(async ({ item, portions }) => ({
      item,
      portions: await Promise.all(portions.map(portion => loadPortion(item, portion))),
    })),
  );
}

export const reloadOutbound = async (outbound: Outbound) => ({
  lines: await withAvailableQuantities(outbound, true),
});

export const availableStockCheck: Check<Outbound> = [
  async outbound => {
    const lines = await withAvailableQuantities(outbound);
    return lines.map(outboundFault).find(Boolean) ?? new AddedValues<Outbound>({ lines });
  },
  '',
];

const itemPayload = (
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
  invet: difference && { key: differenceKey({ difference }), name: difference.name },
  selectedBarCodeArr: [],
});

/** Only the code 1 is a refusal. */
export const sendOutbound = ({ order, lines }: Outbound) =>
  dms(
    'salesOrderOut',
    {
      data: {
        isFinished: true,
        salesOrderId: order.id,
        salesOrderItem: lines.flatMap(({ item, portions }) =>
          portions.map(portion => itemPayload(item, portion)),
        ),
      },
      _loading: true,
    },
    { ok: ({ code }) => `${code}` !== '1' },
  );
