import { type Fields, main } from '../kit';
import type { World } from '../world';
import { stockAt, totalsOfGroup, tradedLines, wan } from '../world/figures';
import { productOf } from '../world/products';

/** Merchants with this id or a higher one count as new. */
const firstNewMerchant = 504;

/** The sales of a region's merchants in a month or a year, by material group. */
function merchantsOf(world: World, fields: Fields) {
  const { queryDate: period = '', gridId, categoryId, matklList: groupId, newCust } = fields;
  const groups = world.materialGroups.filter(
    ({ id, orgId }) =>
      (!categoryId || `${orgId}` === `${categoryId}`) && (!groupId || `${id}` === `${groupId}`),
  );
  return world.customers
    .filter(({ id, customerName, customerCode }) => {
      const stores = world.stores.filter(({ customerId }) => customerId === id);
      return (
        (!gridId || stores.some(({ countyCode }) => countyCode === `${gridId}`)) &&
        (`${newCust}` !== '1' || id >= firstNewMerchant) &&
        `${customerName}${customerCode}`.includes(fields.custSearchKey ?? '')
      );
    })
    .flatMap(({ id, customerName: custName }) => {
      const lines = (['retail', 'distribution'] as const).flatMap(trade =>
        tradedLines(world, id, trade, { from: period, to: period }),
      );
      return groups.map(({ id: group, code, name: matklName }) => ({
        matklName,
        custName,
        salesMoney: wan(totalsOfGroup(lines, code).amount),
        stockNum: stockAt(
          world,
          id,
          '9',
          ({ productId }) => productOf(world, productId).group.id === group,
        ),
      }));
    })
    .filter(({ salesMoney, stockNum }) => salesMoney || stockNum);
}

/** The results of a region's merchants, for the maker's staff who look after them. */
export const gridFamily = main({
  'GET /grid/managerProgress/getCategory.nd': ({ world }) => ({
    data: world.organisations.map(({ id, name }) => ({ CATEGORY_ID: id, CATEGORY_NAME: name })),
  }),
  'GET /grid/managerProgress/getMatkl.nd': ({ world, fields }) => ({
    data: world.materialGroups
      .filter(({ orgId }) => `${orgId}` === `${fields.categoryId}`)
      .map(({ id, name }) => ({ matklId: id, matklName: name })),
  }),
  'POST /grid/managerProgress/matkl.nd': ({ world, fields }) => {
    const sign = fields.orderBySalesMoney === 'asc' ? 1 : -1;
    return {
      data: merchantsOf(world, fields).sort((a, b) => sign * (a.salesMoney - b.salesMoney)),
    };
  },
});
