import { dms, type Option, options } from '../../api';
import { joined, lineAmount, type Priced, type Stocked } from '../../ComponentLibrary';
import { ShownError } from '../../core/ShownError';

export interface AdjustedLine extends Stocked, Priced {
  /** The grades that the product can get. */
  grades: Option[];
  grade?: Option;
  difference?: Option;
}

export interface Adjustment {
  organisations: Option[];
  warehouses: Option[];
  organisation?: Option;
  warehouse?: Option;
  remark: string;
  lines: AdjustedLine[];
}

const as = 'dealer';

export const loadWarehouses = async (organisation?: Option): Promise<Option[]> =>
  organisation
    ? options(dms('getWarehouseList', { orgId: organisation.key, warehouseType: '70' }, { as }), {
        key: 'cId',
      })
    : [];

/** The first organisation is selected. */
export async function newAdjustment(): Promise<Adjustment> {
  const organisations = await options(dms('getDealerList', {}, { as }));
  const [organisation] = organisations;
  const warehouses = await loadWarehouses(organisation);
  return { organisations, organisation, warehouses, remark: '', lines: [] };
}

export const newAdjustedLine = (): AdjustedLine => ({ quantity: 1, price: '', grades: [] });

export async function loadGrades({ stock }: AdjustedLine): Promise<Partial<AdjustedLine>> {
  if (!stock?.productCode) throw new ShownError('产品编码不能为空！');
  const fields = { productCode: stock.productCode, havePrototype: '0', _loading: true };
  return { grades: await options(dms('getInvStatus', fields, { as }), { from: 'invStatus' }) };
}

export const loadDifferences = () =>
  options(dms('getInvStatusType', {}, { as }), { all: '请选择补差类型' });

/** The goods stay in their warehouse. Only their grade changes. */
export const saveAdjustment = ({ organisation, warehouse, remark, lines }: Adjustment) =>
  dms(
    'saveOtherStockTrans',
    {
      stockTrans: {
        transactionType: 'invStatus',
        orgId: organisation?.key,
        wmrInWarehouse: warehouse?.key,
        wmrOutWarehouse: warehouse?.key,
        message: remark,
        deliveryMode: '01',
      },
      staItem: lines.map(({ stock, grade, difference, quantity, price }) => ({
        productCode: stock?.productCode,
        productName: stock?.productName,
        bdemandQty: quantity,
        invStatus: stock?.invStatusId,
        alertInvStatus: grade?.key,
        alertInvStatusType: difference?.key ?? '',
        invStatusType: stock?.invStatusType,
        price: Number(price).toFixed(2),
      })),
    },
    { as },
  );

/** Returns a message for the first fault of a line. */
export function lineFault(line: AdjustedLine, position: number) {
  const { stock, price, grade, quantity } = line;
  const product = stock ? `【${joined('/', stock.model, stock.colour)}】` : '';
  const lineName = `第${position}件商品${product}`;
  if (!price) return `请输入${lineName}的销售价格`;
  if (!lineAmount({ price, quantity: 1 })) return `${lineName}的销售价格不能为0`;
  if (!stock) return `请选择${lineName}的库存状态`;
  if (!grade) return `请选择${lineName}的调整库存状态`;
  return quantity > Number(stock.bigQty) && `${lineName}的调拨数量不可大于可用数量`;
}
