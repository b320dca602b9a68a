import { type Ask, dms, type Fields, main, terminal } from '../kit';
import type { World } from '../world';
import { rebate } from '../world/trade';

/** What comes back later for one piece of a model; without a model there is nothing. */
function rebatePolicy(world: World, fields: Fields) {
  const product = world.products.find(({ model }) => model === fields.model);
  const returnAmount = product ? rebate(product) : 0;
  return { code: 0, data: returnAmount ? { model: fields.model, returnAmount } : {} };
}

const one = ({ world, fields }: Ask) => rebatePolicy(world, fields);

export const rebateFamily = [
  ...terminal({ agentDirectDealerReturnPolicy: one, displayReturnPolicy: one }),
  ...main({
    'POST /pwx/batchAndCachePwxApi.nd': ({ world, fields }) =>
      fields.paramsList.map((question: Fields) => rebatePolicy(world, question)),
  }),
  ...dms({
    hasProductInventory: ({ world, fields }) => ({
      data: world.products
        .filter(({ id }) => fields.productCodes?.map(String).includes(`${id}`))
        .map(product => ({
          productCode: `${product.id}`,
          invQty: fields.supplierCode ? product.agentStock : product.ownStock,
          wmrInvQty: fields.supplierCode ? Math.round(product.agentStock / 2) : 0,
          inventory: product.stock,
        })),
    }),
    getInvStatusBatch: () => ({ data: [] }),
  }),
];
