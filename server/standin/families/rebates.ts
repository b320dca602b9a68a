import { type Context, dms, type Fields, main, relayed } from '../kit';
import type { World } from '../world';
import { dealerByCode } from '../world/accounts';
import { rebate } from '../world/prices';
import { availablePieces } from '../world/stock';

/** A model's rebate per piece. `data` is empty if it has none. */
function rebatePolicy(world: World, fields: Fields) {
  const product = world.products.find(({ model }) => model === fields.model);
  const returnAmount = product ? rebate(product) : 0;
  return { code: 0, data: returnAmount ? { model: fields.model, returnAmount } : {} };
}

const modelRebate = ({ world, fields }: Context) => rebatePolicy(world, fields);

export const rebateFamily = [
  ...relayed({ agentDirectDealerReturnPolicy: modelRebate, displayReturnPolicy: modelRebate }),
  ...main({
    'POST /pwx/batchAndCachePwxApi.nd': ({ world, fields }) =>
      fields.paramsList.map((question: Fields) => rebatePolicy(world, question)),
  }),
  ...dms({
    hasProductInventory: ({ world, account, fields }) => {
      const { supplierCode } = fields;
      const owner = supplierCode ? dealerByCode(world, supplierCode)?.id : account.customerId;
      return {
        data: world.products
          .filter(({ id }) => fields.productCodes?.map(String).includes(`${id}`))
          .map(({ id, stock }) => {
            const { own, shared } = availablePieces(world, owner ?? 0, id);
            return { productCode: `${id}`, invQty: own, wmrInvQty: shared, inventory: stock };
          }),
      };
    },
    getInvStatusBatch: () => ({ data: [] }),
  }),
];
