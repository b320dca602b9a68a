import { isWithin } from '../dates';
import { bare, type Context, type Fields, main, page, refuse } from '../kit';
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

/** "30_60": from one number to the other; either can be missing. */
function isBetween(value: number, span = '') {
  const [from, to] = `${span}`.split('_');
  return (!from || value >= Number(from)) && (!to || value <= Number(to));
}

const same = (wanted: unknown, value: unknown) => !wanted || `${wanted}` === `${value}`;

const isAsked = (row: Aged, fields: Fields) =>
  same(fields.orgId, row.orgId) &&
  same(fields.stockId, row.wmrWarehouse) &&
  same(fields.matkl, row.materialGroupCode) &&
  same(fields.qualityGrade, row.invStatusId) &&
  (!fields.shareFlag || (fields.shareFlag === '1') === row.shared > 0) &&
  (!fields.isWarning || states[fields.isWarning]?.includes(row.ruvi_stockagestatus)) &&
  row.model.includes(fields.productName ?? '') &&
  row.matnr.includes(fields.matnr ?? '') &&
  isBetween(row.invage, fields.invage) &&
  isBetween(row.overduedays, `${fields.exceedDaysStart ?? ''}_${fields.exceedDaysEnd ?? ''}`) &&
  isWithin(row.ininvdate, fields.dateStart, fields.dateEnd);

const overAge = (ask: Context) =>
  agedStock(ask.world, ask.account.customerId)
    .filter(({ overduedays }) => overduedays > 0)
    .map(row => ({ ...row, share: row.shared ? 1 : 0, isWarning: '是' }));

const own = ({ world, account }: Context) =>
  world.sharings
    .filter(({ customerId }) => customerId === account.customerId)
    .map(sharing => sharingOf(world, sharing));

/** The age of the dealer's stock, and the part that it shares with others. */
export const sharingFamily = main({
  'GET /exceedStockList/getBatch.nd': () => bare(grades),
  'POST /exceedStockList/getStockByOrgIdNewAll.nd': ask => ({
    list: warehouses(ask).map(({ code, name }) => ({ code, name })),
  }),
  'POST /exceedStockList/getStockByOrgId.nd': ask =>
    bare(Object.fromEntries(warehouses(ask).map(({ code, name }) => [code, name]))),
  'POST /exceedStockList/getMatklByOrgId.nd': ({ world, fields }) =>
    bare(
      Object.fromEntries(
        world.materialGroups
          .filter(({ orgId }) => same(fields.orgId, orgId))
          .map(({ code, name }) => [code, name]),
      ),
    ),
  'POST /exceedStockList/exceedInvageList.htm': ask => {
    const found = agedStock(ask.world, ask.account.customerId)
      .filter(row => isAsked(row, ask.fields))
      .map(row => ({ ...row, share: row.shared > 0 }));
    const { list, totalPage } = page(found, ask.fields);
    return { list, totalPages: totalPage };
  },
  'POST /exceedStockList/exceedStockList.htm': ask => ({
    list: overAge(ask).filter(row => isAsked(row, ask.fields)),
  }),
  'GET /exceedStockList/applyShare.htm': ask => {
    const ids = `${ask.fields.ids}`.split(',');
    return { list: overAge(ask).filter(({ wmrId }) => ids.includes(`${wmrId}`)) };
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
  'POST /exceedStockList/applyFlowLog.htm': ask => {
    const { applyNo = '', dateStart, dateEnd } = ask.fields;
    const found = own(ask).filter(
      row => row.applyNo.includes(applyNo) && isWithin(row.createdDate, dateStart, dateEnd),
    );
    const { list, totalPage } = page(found, ask.fields);
    return { list, totalPage };
  },
  'POST /exceedStockList/applyLog.htm': ask => ({
    list: (own(ask).find(({ applyNo }) => applyNo === ask.fields.applyNo) ?? refuse('申请不存在'))
      .lines,
  }),
});
