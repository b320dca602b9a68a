import { phaseOf } from '../dates';
import { type Context, type Fields, main, page } from '../kit';
import { type Offer, orderedUnder } from '../world/offers';
import { toCents } from '../world/prices';
import { gatewayProduct, productOf } from '../world/products';

const includesValue = (list: unknown, value: unknown) =>
  !list || `${list}`.split(',').includes(`${value ?? ''}`);

const includesText = (text: unknown, part: unknown) => `${text}`.includes(`${part ?? ''}`);

const supplierOf = ({ world }: Context, { orgAndGroup }: Offer) => {
  const [orgId, groupId] = orgAndGroup.split('-').map(Number);
  return {
    fwOrgId: orgId,
    matklId: groupId,
    fwOrgName: world.organisations.find(({ id }) => id === orgId)?.name,
    matklName: world.materialGroups.find(({ id }) => id === groupId)?.name,
  };
};

const phases = { coming: '未开始', running: '进行中', over: '已结束' };
const packagePhases = { coming: 'init', running: 'begin', over: 'end' };

/** The products of all offers for single products. */
const productRows = (context: Context) =>
  context.world.offers
    .filter(({ type }) => type === 'level')
    .flatMap(offer => {
      const phase = phaseOf(offer);
      return offer.lines.map(line => {
        const product = productOf(context.world, line.productId);
        const { productLabel, volume } = gatewayProduct(product);
        return {
          id: line.id,
          preferentialId: offer.id,
          ...supplierOf(context, offer),
          productId: product.id,
          productModel: product.model,
          productLabel,
          importInfo: product.text,
          reportCode: offer.code,
          batch: line.batch,
          billPrice: line.price,
          standPrice: product.price,
          standardPrice: product.price,
          loadVolume: volume,
          stock: product.stock,
          phase,
          status: phase === 'running' ? '3' : '2',
          statusName: phases[phase],
          count: line.agreed,
          buyCount: orderedUnder(context.world, offer, line, context.account.customerId),
          startDate: offer.from,
          endDate: offer.until,
          modifiedDate: offer.from,
        };
      });
    });

const packageRows = (context: Context) =>
  context.world.offers
    .filter(({ type }) => type === 'combined')
    .map(offer => {
      const lines = offer.lines.map(line => ({
        line,
        product: productOf(context.world, line.productId),
      }));
      const [first] = offer.lines;
      const orderedCount = first
        ? orderedUnder(context.world, offer, first, context.account.customerId)
        : 0;
      return {
        id: offer.id,
        packageCode: offer.code,
        packageName: offer.name,
        ...supplierOf(context, offer),
        statusName: packagePhases[phaseOf(offer)],
        startDate: offer.from,
        endDate: offer.until,
        total: orderedCount / (first?.agreed ?? 1),
        amount: toCents(lines.reduce((sum, { line }) => sum + line.price * line.agreed, 0)),
        packageProduct: lines.map(({ product }) => product.model).join('，'),
        productNum: lines.length,
        productQty: lines.reduce((sum, { line }) => sum + line.agreed, 0),
        productList: lines.map(({ line, product }) => ({
          id: line.id,
          productId: product.id,
          productName: product.model,
          qty: line.agreed,
          productLabel: gatewayProduct(product).productLabel,
          brandName: '澜岳',
          color: product.colour,
          loadVolume: product.loadVolume,
          batch: line.batch,
          price: product.price,
          billPriceShow: line.price,
          deductShow: toCents(product.price - line.price),
        })),
      };
    });

const phaseByStatus: Fields = { 1: 'coming', 2: 'running', 3: 'over' };

export const offerListFamily = main({
  'GET /preferential/queryByProduction.nd': context => {
    const { fields } = context;
    const rows = productRows(context).filter(
      row =>
        row.phase === phaseByStatus[fields.status] &&
        includesText(row.productModel + row.reportCode, fields.searchStr) &&
        includesText(row.productModel, fields.productModel) &&
        includesText(row.reportCode, fields.reportCode) &&
        includesText(row.batch, fields.batch) &&
        includesValue(fields.batchCodes, row.batch) &&
        includesValue(fields.orgIds || fields.orgId, row.fwOrgId) &&
        includesValue(fields.matkls || fields.matkl, row.matklId) &&
        (`${fields.isStock}` !== 'true' || row.stock > 0),
    );
    const { list: preperList, totalRows, totalPage: totalPages } = page(rows, fields);
    return { preperList, totalRows, totalPages };
  },
  'GET /placeOrder/findBatchList.nd': () => ({
    list: ['A', 'H'].map(name => ({ code: name, name })),
  }),
  'GET /packageActivity/queryActivityList.nd': context => {
    const { fields } = context;
    const rows = packageRows(context).filter(
      row =>
        (!fields.status || row.statusName === fields.status) &&
        includesText(row.packageCode + row.packageName + row.packageProduct, fields.searchStr) &&
        includesText(row.packageCode, fields.packageCode) &&
        includesText(row.packageName, fields.packageName) &&
        includesValue(fields.orgIds, row.fwOrgId) &&
        includesValue(fields.matklIds, row.matklId),
    );
    const { list, totalRows: totalCount, totalPage: totalPages } = page(rows, fields);
    return { list, totalCount, totalPages };
  },
});
