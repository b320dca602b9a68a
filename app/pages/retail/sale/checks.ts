import { deliveryArea, pilotRegion, when } from '../../../business/order/checks';
import { retailPriceFault, retailPriceOf } from '../../../business/order/retail';
import { type Check, isBlank, need, toNumber } from '../../../ComponentLibrary';
import { isInRegion, placesLike } from '../../../components/suggest/places';
import { isMobile } from '../../../core/CommonUtils';
import {
  cardOf,
  isRetail,
  isSample,
  loadLineRule,
  type RetailSale,
  type SaleLine,
  stockIn,
} from './sale';

/** Label of products that are only sold to building sites. */
const siteLabel = '14182273110';

/** Returns a message if a retail sale contains products for building sites. */
export function siteProductFault(sale: RetailSale): string | undefined {
  if (!isRetail(sale)) return undefined;
  const models = stockIn(sale).filter(({ productLabel }) => `${productLabel}`.includes(siteLabel));
  return models.length
    ? `${models.map(({ model }) => model).join('、')}为工程机，不能录入零售订单，请选择销售类型工程`
    : undefined;
}

/** Returns a message if something is wrong with a line. Positions count from 1. */
function lineFault(sale: RetailSale, line: SaleLine, position: number): string | undefined {
  const { stock, price, rule, quantity, codes } = line;
  // The maker's card replaces the typed price, and the dealer can't change it.
  const isTyped = !cardOf(sale, line);
  if (!stock?.invStatusId) return `请选择第${position}件商品的质量等级`;
  if (isTyped && !price) return `请输入第${position}件商品的销售单价`;
  if (isTyped && !Number(price)) return `第${position}件商品的销售单价不能为0`;
  if (!retailPriceOf(undefined, rule)) return '请联系产品公司总部维护零售价L';
  const priceRule = isSample(line) ? { ...rule, haveRetailL: 0 } : rule;
  const priceFault = retailPriceFault({ name: stock.model, retailPrice: price, rule: priceRule });
  if (isTyped && priceFault) return priceFault;
  if (quantity > toNumber(stock.bigQty)) return `第${position}件商品的销售数量大于了可用数量`;
  return sale.couponType?.key === '4' && !codes.length ? '请添加券码信息' : undefined;
}

const firstLineFault = (sale: RetailSale) =>
  sale.lines.map((line, index) => lineFault(sale, line, index + 1)).find(Boolean);

/**
 * Loads price rules that failed to load when the goods were picked. Otherwise the check would
 * report a missing price.
 */
const withRules = async (sale: RetailSale): Promise<RetailSale> => ({
  ...sale,
  lines: await Promise.all(
    sale.lines.map(async line => ({ ...line, rule: line.rule ?? (await loadLineRule(line)) })),
  ),
});

/** Refuses ordered lines for which no stock was picked. */
export const stockCheck: Check<RetailSale> = [
  ({ lines }) => {
    const models = lines.filter(({ stock }) => !stock).map(({ ordered }) => ordered?.model);
    return models.length
      ? `商品${models.join(',')}未选择出库仓库，请您确认出库仓库后再操作出库`
      : undefined;
  },
  '',
];

export const storeCheck: Check<RetailSale> = [({ store }) => !store, '请选择所属门店'];
export const mobileCheck: Check<RetailSale> = [
  ({ phone }) => !isMobile(phone),
  '手机格式错误，请重新填写',
  'phone',
];
export const customerChecks: Check<RetailSale>[] = [
  need('contact', '请填写客户名字'),
  need('phone', '请填写客户联系方式'),
  mobileCheck,
];
/** The same checks with the wording of review forms. */
export const userChecks: Check<RetailSale>[] = [
  need('contact', '请填写用户姓名'),
  need('phone', '请填写手机号'),
  mobileCheck,
];
export const sourceCheck: Check<RetailSale> = [({ source }) => !source, '请选择用户来源'];
export const genderCheck: Check<RetailSale> = [({ gender }) => !gender, '请选择用户性别'];
export const labelCheck: Check<RetailSale> = [({ labels }) => !labels.length, '请选择用户标签'];
export const townCheck: Check<RetailSale> = [
  ({ regions }) => !regions.town?.name,
  '请选择所在地区',
  'regions',
];
export const streetCheck: Check<RetailSale> = [({ street }) => isBlank(street), '请填写详细地址'];
/** Refuses a street that the map only finds outside the selected district. */
export const regionCheck: Check<RetailSale> = [
  async ({ street, regions }) =>
    street.length > 3 &&
    !isInRegion(regions.district?.key ?? '', await placesLike(street).catch(() => [])),
  '当前选择的省市区与收货地址不一致，请前往修改',
  'street',
];
export const anyGoodsCheck: Check<RetailSale> = [
  ({ lines }) => !lines.length,
  '请至少选择一个商品！',
];
export const goodsChecks: Check<RetailSale>[] = [
  anyGoodsCheck,
  [siteProductFault, ''],
  [
    sale =>
      sale.lines.every(({ rule }) => rule)
        ? firstLineFault(sale)
        : withRules(sale).then(firstLineFault),
    '',
  ],
];

export const methodCheck: Check<RetailSale> = [({ method }) => !method, '请选择配送方式'];

const isToEndUser = ({ method }: RetailSale) => method?.endUser;

export const methodChecks: Check<RetailSale>[] = [
  methodCheck,
  [({ method }) => method?.msg, ''],
  [sale => isToEndUser(sale) && !sale.subsidy, '是否国补字段必填，请选择'],
];

/** Requests to the back ends: is the address in the delivery area, and in a pilot region? */
export const areaChecks: Check<RetailSale>[] = [
  ...when(
    isToEndUser,
    deliveryArea<RetailSale>(
      sale => (isRetail(sale) ? '3' : '4'),
      sale =>
        stockIn(sale).map(({ materialGroupCode, orgCode }) => ({
          matklId: materialGroupCode,
          orgId: orgCode,
        })),
    ),
  ),
  pilotRegion(sale =>
    isToEndUser(sale) ? stockIn(sale).map(({ productLabel }) => productLabel) : [],
  ),
];

export const tradeInChecks: Check<RetailSale>[] = when(
  // 2: the maker collects the old machine itself.
  ({ tradeIn, recycleWay }: RetailSale) => tradeIn && `${recycleWay}` !== '2',
  [({ oldKind }) => !oldKind, '请选择旧机品类'],
  [({ oldDisposal }) => !oldDisposal, '请选择旧机处理途径'],
);

/** Labels, address, delivery and old machine. */
export const deliveryChecks = [
  labelCheck,
  townCheck,
  streetCheck,
  ...methodChecks,
  ...areaChecks,
  ...tradeInChecks,
];
