import { phaseOf } from '../dates';
import { type Context, type Fields, main, page } from '../kit';
import { type Offer, orderedUnder } from '../world/offers';
import { toCents } from '../world/prices';
import { gatewayProduct, productOf } from '../world/products';

const one = (list: unknown, value: unknown) =>
  !list || `${list}`.split(',').includes(`${value ?? ''}`);

const has = (text: unknown, part: unknown) => `${text}`.includes(`${part ?? ''}`);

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
const setPhases = { coming: 'init', running: 'begin', over: 'end' };

/** The products of all offers of single ones. */
const levelRows = (ask: Context) =>
  ask.world.offers
    .filter(({ type }) => type === 'level')
    .flatMap(offer => {
      const phase = phaseOf(offer);
      return offer.lines.map(line => {
        const product = productOf(ask.world, line.productId);
        const { productLabel, volume } = gatewayProduct(product);
        return {
          id: line.id,
          preferentialId: offer.id,
          ...supplierOf(ask, offer),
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
          buyCount: orderedUnder(ask.world, offer, line, ask.account.customerId),
          startDate: offer.from,
          endDate: offer.until,
          modifiedDate: offer.from,
        };
      });
    });

/** Packages, each with what one set holds. */
const setRows = (ask: Context) =>
  ask.world.offers
    .filter(({ type }) => type === 'combined')
    .map(offer => {
      const lines = offer.lines.map(line => ({
        line,
        product: productOf(ask.world, line.productId),
      }));
      const [first] = offer.lines;
      const taken = first ? orderedUnder(ask.world, offer, first, ask.account.customerId) : 0;
      return {
        id: offer.id,
        packageCode: offer.code,
        packageName: offer.name,
        ...supplierOf(ask, offer),
        statusName: setPhases[phaseOf(offer)],
        startDate: offer.from,
        endDate: offer.until,
        total: taken / (first?.agreed ?? 1),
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

const asked: Fields = { 1: 'coming', 2: 'running', 3: 'over' };

export const offerListFamily = main({
  'GET /preferential/queryByProduction.nd': ask => {
    const { fields } = ask;
    const found = levelRows(ask).filter(
      row =>
        row.phase === asked[fields.status] &&
        has(row.productModel + row.reportCode, fields.searchStr) &&
        has(row.productModel, fields.productModel) &&
        has(row.reportCode, fields.reportCode) &&
        has(row.batch, fields.batch) &&
        one(fields.batchCodes, row.batch) &&
        one(fields.orgIds || fields.orgId, row.fwOrgId) &&
        one(fields.matkls || fields.matkl, row.matklId) &&
        (`${fields.isStock}` !== 'true' || row.stock > 0),
    );
    const { list: preperList, totalRows, totalPage: totalPages } = page(found, fields);
    return { preperList, totalRows, totalPages };
  },
  'GET /placeOrder/findBatchList.nd': () => ({
    list: ['A', 'H'].map(name => ({ code: name, name })),
  }),
  'GET /packageActivity/queryActivityList.nd': ask => {
    const { fields } = ask;
    const found = setRows(ask).filter(
      row =>
        (!fields.status || row.statusName === fields.status) &&
        has(row.packageCode + row.packageName + row.packageProduct, fields.searchStr) &&
        has(row.packageCode, fields.packageCode) &&
        has(row.packageName, fields.packageName) &&
        one(fields.orgIds, row.fwOrgId) &&
        one(fields.matklIds, row.matklId),
    );
    const { list, totalRows: totalCount, totalPage: totalPages } = page(found, fields);
    return { list, totalCount, totalPages };
  },
});
