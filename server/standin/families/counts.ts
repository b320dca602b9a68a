import { dms, paged } from '../kit';
import { checkCode, countRow, unfreeze } from '../world/counts';

const is = (wanted: unknown, value: unknown) => !wanted || `${wanted}` === `${value}`;

/** Stock that is frozen until it was counted. */
export const countFamily = dms({
  findInventoryCount: ({ world, account, fields }) => {
    const { terms = {} } = fields;
    const found = world.counts
      .filter(({ customerId }) => customerId === account.customerId)
      .map(count => countRow(world, count))
      .filter(
        row =>
          row.model.includes(terms.model ?? '') &&
          row.colour.includes(terms.colour ?? '') &&
          is(terms.warehouseId, row.wmrWarehouse) &&
          is(terms.invStatusId, row.invStatusId) &&
          is(terms.materialGroupCode, row.materialGroupCode) &&
          is(terms.status, row.status),
      );
    const sum = (field: 'totalQty' | 'djQty' | 'jdQty') =>
      found.reduce((total, row) => total + row[field], 0);
    const { data: inventoryCountList, page } = paged(found, fields);
    return {
      data: {
        inventoryCountList,
        totalCountQty: sum('totalQty'),
        totalCountDjQty: sum('djQty'),
        totalCountJdQty: sum('jdQty'),
      },
      page,
    };
  },
  checkBarCode: ({ world, account, fields }) => ({
    data: checkCode(world, account.customerId, fields.id, `${fields.barCode ?? ''}`),
  }),
  wmrUnFreezeByItem: ({ world, account, fields }) =>
    unfreeze(world, account.customerId, fields.item ?? []),
});
