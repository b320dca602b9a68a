import { notice, ShownError } from '../../ComponentLibrary';

/** Throws if the rows can't be ordered together: an order has one supplier and material group. */
export async function checkSameSupplier<Row>(rows: Row[], groupOf: (row: Row) => string) {
  if (!rows.length) throw new ShownError('请选择商品');
  if (new Set(rows.map(groupOf)).size < 2) return;
  await notice('目前不支持跨供应商-物料组下单，请重新选择');
  throw new ShownError('', 'silent');
}
