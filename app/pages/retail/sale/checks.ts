import { deliveryArea, pilotRegion, when } from '../../../business/order/checks';
import { retailPriceFault, retailPriceOf } from '../../../business/order/retail';
import { type Check, isBlank, need, number } from '../../../ComponentLibrary';
import { isInRegion, placesLike } from '../../../components/suggest/places';
import { isMobile } from '../../../core/CommonUtils';
import { isRetail, isSample, type RetailSale, ruleFor, type SaleLine, stockIn } from './sale';

/** Marks what is only sold to building sites. */
const siteMark = '14182273110';

/** Refuses what only building sites can buy. */
export function forSites(sale: RetailSale): string | undefined {
  if (!isRetail(sale)) return undefined;
  const models = stockIn(sale).filter(({ productLabel }) => `${productLabel}`.includes(siteMark));
  return models.length
    ? `${models.map(({ model }) => model).join('、')}为工程机，不能录入零售订单，请选择销售类型工程`
    : undefined;
}

/** What is wrong with a line, whose place counts from 1. */
function faultIn(sale: RetailSale, line: SaleLine, place: number): string | undefined {
  const { stock, price, rule, quantity, codes } = line;
  if (!stock?.invStatusId) return `请选择第${place}件商品的质量等级`;
  if (!price) return `请输入第${place}件商品的销售单价`;
  if (!Number(price)) return `第${place}件商品的销售单价不能为0`;
  if (!retailPriceOf(undefined, rule)) return '请联系产品公司总部维护零售价L';
  const ruled = isSample(line) ? { ...rule, haveRetailL: 0 } : rule;
  const odd = retailPriceFault({ name: stock.model, retailPrice: price, rule: ruled });
  if (odd) return odd;
  if (quantity > number(stock.bigQty)) return `第${place}件商品的销售数量大于了可用数量`;
  return sale.coupons?.key === '4' && !codes.length ? '请添加券码信息' : undefined;
}

const faultOf = (sale: RetailSale) =>
  sale.lines.map((line, at) => faultIn(sale, line, at + 1)).find(Boolean);

/** Rules that could not be had with the goods are asked for again: that is no lack of a price. */
const ruled = async (sale: RetailSale): Promise<RetailSale> => ({
  ...sale,
  lines: await Promise.all(
    sale.lines.map(async line => ({ ...line, rule: line.rule ?? (await ruleFor(line)) })),
  ),
});

/** What was ordered, and has no stock yet. */
export const stockChecks: Check<RetailSale> = [
  ({ lines }) => {
    const models = lines.filter(({ stock }) => !stock).map(({ ordered }) => ordered?.model);
    return models.length
      ? `商品${models.join(',')}未选择出库仓库，请您确认出库仓库后再操作出库`
      : undefined;
  },
  '',
];

export const storeCheck: Check<RetailSale> = [({ store }) => !store, '请选择所属门店'];
export const oddMobile: Check<RetailSale> = [
  ({ phone }) => !isMobile(phone),
  '手机格式错误，请重新填写',
];
export const customerChecks: Check<RetailSale>[] = [
  need('contact', '请填写客户名字'),
  need('phone', '请填写客户联系方式'),
  oddMobile,
];
/** The same in the words of those who review what others sold. */
export const user: Check<RetailSale>[] = [
  need('contact', '请填写用户姓名'),
  need('phone', '请填写手机号'),
  oddMobile,
];
export const source: Check<RetailSale> = [({ source }) => !source, '请选择用户来源'];
export const gender: Check<RetailSale> = [({ gender }) => !gender, '请选择用户性别'];
export const labelCheck: Check<RetailSale> = [({ labels }) => !labels.length, '请选择用户标签'];
export const town: Check<RetailSale> = [({ regions }) => !regions.town?.name, '请选择所在地区'];
export const street: Check<RetailSale> = [({ street }) => isBlank(street), '请填写详细地址'];
/** Whether the street lies where the region says, as far as the map can tell. */
export const elsewhere: Check<RetailSale> = [
  async ({ street, regions }) =>
    street.length > 3 &&
    !isInRegion(regions.district?.key ?? '', await placesLike(street).catch(() => [])),
  '当前选择的省市区与收货地址不一致，请前往修改',
];
/** Something that is worth keeping. */
export const anything: Check<RetailSale> = [({ lines }) => !lines.length, '请至少选择一个商品！'];
export const goodsChecks: Check<RetailSale>[] = [
  anything,
  [forSites, ''],
  [sale => (sale.lines.every(({ rule }) => rule) ? faultOf(sale) : ruled(sale).then(faultOf)), ''],
];

export const method: Check<RetailSale> = [({ method }) => !method, '请选择配送方式'];

const brought = ({ method }: RetailSale) => method?.endUser;

/** How it gets there. */
export const way: Check<RetailSale>[] = [
  method,
  [({ method }) => method?.msg, ''],
  [sale => brought(sale) && !sale.subsidy, '是否国补字段必填，请选择'],
];

/** Whether it can be brought there, which only the back ends know. */
export const reach: Check<RetailSale>[] = [
  ...when(
    brought,
    deliveryArea<RetailSale>(
      sale => (isRetail(sale) ? '3' : '4'),
      sale =>
        stockIn(sale).map(({ materialGroupCode, orgCode }) => ({
          matklId: materialGroupCode,
          orgId: orgCode,
        })),
    ),
  ),
  pilotRegion(sale => (brought(sale) ? stockIn(sale).map(({ productLabel }) => productLabel) : [])),
];

export const tradeInChecks: Check<RetailSale>[] = when(
  // Some old machines the maker fetches by itself.
  ({ tradeIn, recycleWay }: RetailSale) => tradeIn && `${recycleWay}` !== '2',
  [({ oldKind }) => !oldKind, '请选择旧机品类'],
  [({ oldWay }) => !oldWay, '请选择旧机处理途径'],
);

/** Of what kind the customer is, where that is, and all that hangs on it. */
export const destination = [labelCheck, town, street, ...way, ...reach, ...tradeInChecks];
