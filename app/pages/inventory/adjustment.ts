import { dms, type Option, options } from '../../api';
import { joined, lineAmount, type Priced, type Stocked } from '../../ComponentLibrary';
import { ShownError } from '../../core/ShownError';

export interface AdjustedLine extends Stocked, Priced {
  /** What the product can become. */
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

export const warehousesOf = async (organisation?: Option): Promise<Option[]> =>
  organisation
    ? options(dms('getWarehouseList', { orgId: organisation.key, warehouseType: '70' }, { as }), {
        key: 'cId',
      })
    : [];

/** Begins with the first organisation. */
export async function beginAdjustment(): Promise<Adjustment> {
  const organisations = await options(dms('getDealerList', {}, { as }));
  const [organisation] = organisations;
  const warehouses = await warehousesOf(organisation);
  return { organisations, organisation, warehouses, remark: '', lines: [] };
}

export const blankAdjustedLine = (): AdjustedLine => ({ quantity: 1, price: '', grades: [] });

/** What a picked product can become. */
export async function choicesFor({ stock }: AdjustedLine): Promise<Partial<AdjustedLine>> {
  if (!stock?.productCode) throw new ShownError('产品编码不能为空！');
  const asked = { productCode: stock.productCode, havePrototype: '0', _loading: true };
  return { grades: await options(dms('getInvStatus', asked, { as }), { from: 'invStatus' }) };
}

export const differences = () =>
  options(dms('getInvStatusType', {}, { as }), { all: '请选择补差类型' });

/** Within one warehouse: what changes is the grade of the goods. */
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

/** What is missing or wrong in a line: the first of it. */
export function faultOf(line: AdjustedLine, place: number) {
  const { stock, price, grade, quantity } = line;
  const product = stock ? `【${joined('/', stock.model, stock.colour)}】` : '';
  const named = `第${place}件商品${product}`;
  if (!price) return `请输入${named}的销售价格`;
  if (!lineAmount({ price, quantity: 1 })) return `${named}的销售价格不能为0`;
  if (!stock) return `请选择${named}的库存状态`;
  if (!grade) return `请选择${named}的调整库存状态`;
  return quantity > Number(stock.bigQty) && `${named}的调拨数量不可大于可用数量`;
}
