import { notice, ShownError } from '../../ComponentLibrary';

/** One order holds the goods of one supplier and one material group. */
export async function checkTogether<Row>(rows: Row[], groupOf: (row: Row) => string) {
  if (!rows.length) throw new ShownError('请选择商品');
  if (new Set(rows.map(groupOf)).size < 2) return;
  await notice('目前不支持跨供应商-物料组下单，请重新选择');
  throw new ShownError('', 'silent');
}
