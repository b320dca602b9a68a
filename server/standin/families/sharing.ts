import { isWithin } from '../dates';
import { bare, type Context, type Fields, main, matches, page, refuse } from '../kit';
import { type Aged, agedStock, offerStock, sharingOf } from '../world/sharing';
import { grades, warehousesOf } from '../world/stock';

const warehouses = ({ world, account }: Context) => warehousesOf(world, account.customerId);

const states: Record<string, string[]> = {
  ZC: ['正常'],
  YJ: ['预警'],
  CQ: ['超期'],
  YC: ['预警', '超期'],
  Y: ['预警', '超期'],
  N: ['正常'],
};

/** Whether a value is in a range like "30_60". Either end can be missing. */
function isBetween(value: number, span = '') {
  const [from, to] = `${span}`.split('_');
  return (!from || value >= Number(from)) && (!to || value <= Number(to));
}

const matchesFilters = (row: Aged, fields: Fields) =>
  matches(fields.orgId, row.orgId) &&
  matches(fields.stockId, row.wmrWarehouse) &&
  matches(fields.matkl, row.materialGroupCode) &&
  matches(fields.qualityGrade, row.invStatusId) &&
  (!fields.shareFlag || (fields.shareFlag === '1') === row.shared > 0) &&
  (!fields.isWarning || states[fields.isWarning]?.includes(row.ruvi_stockagestatus)) &&
  row.model.includes(fields.productName ?? '') &&
  row.matnr.includes(fields.matnr ?? '') &&
  isBetween(row.invage, fields.invage) &&
  isBetween(row.overduedays, `${fields.exceedDaysStart ?? ''}_${fields.exceedDaysEnd ?? ''}`) &&
  isWithin(row.ininvdate, fields.dateStart, fields.dateEnd);

const overdueStock = (context: Context) =>
  agedStock(context.world, context.account.customerId)
    .filter(({ overduedays }) => overduedays > 0)
    .map(row => ({ ...row, share: row.shared ? 1 : 0, isWarning: '是' }));

const ownSharings = ({ world, account }: Context) =>
  world.sharings
    .filter(({ customerId }) => customerId === account.customerId)
    .map(sharing => sharingOf(world, sharing));

/** The age of the dealer's stock, and old stock that it offers to others. */
export const sharingFamily = main({
  'GET /exceedStockList/getBatch.nd': () => bare(grades),
  'POST /exceedStockList/getStockByOrgIdNewAll.nd': context => ({
    list: warehouses(context).map(({ code, name }) => ({ code, name })),
  }),
  'POST /exceedStockList/getStockByOrgId.nd': context =>
    bare(Object.fromEntries(warehouses(context).map(({ code, name }) => [code, name]))),
  'POST /exceedStockList/getMatklByOrgId.nd': ({ world, fields }) =>
    bare(
      Object.fromEntries(
        world.materialGroups
          .filter(({ orgId }) => matches(fields.orgId, orgId))
          .map(({ code, name }) => [code, name]),
      ),
    ),
  'POST /exceedStockList/exceedInvageList.htm': context => {
    const rows = agedStock(context.world, context.account.customerId)
      .filter(row => matchesFilters(row, context.fields))
      .map(row => ({ ...row, share: row.shared > 0 }));
    const { list, totalPage } = page(rows, context.fields);
    return { list, totalPages: totalPage };
  },
  'POST /exceedStockList/exceedStockList.htm': context => ({
    list: overdueStock(context).filter(row => matchesFilters(row, context.fields)),
  }),
  'GET /exceedStockList/applyShare.htm': context => {
    const ids = `${context.fields.ids}`.split(',');
    return { list: overdueStock(context).filter(({ wmrId }) => ids.includes(`${wmrId}`)) };
  },
  'POST /exceedStockList/submitApply.nd': ({ world, account, fields }) => {
    const items = `${fields.applys ?? ''}`
      .split(',3ytjl')
      .filter(Boolean)
      .map(item => {
        const [stockId, quantity] = item.split(',').map(Number);
        return { stockId: stockId ?? 0, quantity: quantity ?? 0 };
      });
    return { msg: `共享申请${offerStock(world, account, items)}已提交，请等待审批` };
  },
  'POST /exceedStockList/applyFlowLog.htm': context => {
    const { applyNo = '', dateStart, dateEnd } = context.fields;
    const rows = ownSharings(context).filter(
      row => row.applyNo.includes(applyNo) && isWithin(row.createdDate, dateStart, dateEnd),
    );
    const { list, totalPage } = page(rows, context.fields);
    return { list, totalPage };
  },
  'POST /exceedStockList/applyLog.htm': context => ({
    list: (
      ownSharings(context).find(({ applyNo }) => applyNo === context.fields.applyNo) ??
      refuse('申请不存在')
    ).lines,
  }),
});
