import { dms, matches, paged } from '../kit';
import { checkCode, countRow, unfreeze } from '../world/counts';

/** Stock that is frozen until it is counted. */
export const countFamily = dms({
  findInventoryCount: ({ world, account, fields }) => {
    const { terms = {} } = fields;
    const rows = world.counts
      .filter(({ customerId }) => customerId === account.customerId)
      .map(count => countRow(world, count))
      .filter(
        row =>
          row.model.includes(terms.model ?? '') &&
          row.colour.includes(terms.colour ?? '') &&
          matches(terms.warehouseId, row.wmrWarehouse) &&
          matches(terms.invStatusId, row.invStatusId) &&
          matches(terms.materialGroupCode, row.materialGroupCode) &&
          matches(terms.status, row.status),
      );
    const sum = (field: 'totalQty' | 'djQty' | 'jdQty') =>
      rows.reduce((total, row) => total + row[field], 0);
    const { data: inventoryCountList, page } = paged(rows, fields);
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
