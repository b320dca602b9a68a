import { isWithin } from '../dates';
import { type Context, dms, type Fields, paged } from '../kit';
import { customerOf } from '../world/accounts';
import { reservationsOf, withGatewayNames } from '../world/stock';
import { journalOf, periodOf, stockTotals } from '../world/stockBooks';

/** Whether a value matches a filter, if that is set: one key, or several joined by ",". */
const is = (wanted: unknown, value: unknown) =>
  !wanted || `${wanted}`.split(',').includes(`${value}`);
const has = (wanted: unknown, value = '') =>
  value.toUpperCase().includes(`${wanted ?? ''}`.toUpperCase());

const isShared = ({ wmrWarehouseType }: { wmrWarehouseType?: string }) => wmrWarehouseType === '20';

/** The systems that keep the books: the dealer's own, and the shared warehouse's. */
const sources: Record<string, string> = { 70: '岚隼', 20: '统仓' };

const ledger = ({ world, account, fields: { terms = {} } }: Context) =>
  journalOf(world, account.customerId)
    .map(row => ({ ...row, dataSource: sources[row.wmrWarehouseType ?? ''] }))
    .filter(
      row =>
        has(terms.model, row.model) &&
        has(terms.colour, row.colour) &&
        has(terms.stvNum, row.stvNum) &&
        has(terms.orgName, row.orgName) &&
        has(terms.operator, row.operator) &&
        is(terms.warehouseId, row.wmrWarehouse) &&
        is(terms.wmrWarehouseType, row.wmrWarehouseType) &&
        is(terms.invStatusId, row.invStatusId) &&
        is(terms.invStatusType, row.invStatusType) &&
        is(terms.transactionType, row.transactionType) &&
        is(terms.supplierName, row.supplierName) &&
        is(terms.dataSource, row.dataSource) &&
        isWithin(row.transactionTime, terms.startDate, terms.endDate),
    );

type Shelf = ReturnType<typeof withGatewayNames> & { model: string };

const isAsked = (row: Shelf, terms: Fields) =>
  isShared(row) &&
  is(terms.wmrWarehouse, row.wmrWarehouse) &&
  has(terms.materialmodel || terms.materialModel, row.model) &&
  is(terms.materialgroup || terms.materialGroup, row.materialGroupCode) &&
  is(terms.invStatusId, row.invStatusId) &&
  is(terms.orgCode, row.orgId);

/** A stock line with the field names of the shared warehouse's system. */
const shelf = (row: Shelf) => ({
  materialmodel: row.model,
  color: row.colour,
  qualitylvName: row.invStatusName,
  warehousename: row.warehouseName,
  warehouseName: row.warehouseName,
  invtypename: row.invTypeName,
  invstatusname: '可用',
  pricegroupname: row.priceGroupName,
  orgname: row.orgName,
  orgName: row.orgName,
  materialGroupName: row.materialGroupName,
});

export const stockBookFamily = dms({
  getTransactionType: ({ world, account }) => ({
    data: [
      ...new Set(
        journalOf(world, account.customerId).map(({ transactionType }) => transactionType),
      ),
    ].map(type => ({ [type]: type })),
  }),
  getDataSource: () => ({ data: Object.values(sources).map(source => ({ [source]: source })) }),
  findAllInventoryLog: ask => paged(ledger(ask), ask.fields),
  findWmrAllInventoryLog: ({ world, account, fields }) => {
    const { terms = {} } = fields;
    const found = journalOf(world, account.customerId).filter(
      row =>
        isAsked(row, terms) &&
        has(terms.billno, row.stvNum) &&
        isWithin(row.transactionTime, terms.startbizTime, terms.endbizTime),
    );
    return paged(
      found.map(row => ({
        ...shelf(row),
        biztypename: row.transactionType,
        baseqty: row.btransQty,
        biztime: row.transactionTime,
        billno: row.stvNum,
      })),
      fields,
    );
  },
  findWmrInventoryLogSummary: ({ world, account, fields }) => {
    const { terms = {} } = fields;
    const period = periodOf(terms.startbizTime, terms.endbizTime);
    const ownername = customerOf(world, account).customerName;
    const found = stockTotals(world, account.customerId, period, line =>
      isAsked(withGatewayNames(world, line), terms),
    );
    return paged(
      found.map(({ opening, came, left, closing, ...row }) => ({
        ...shelf(row),
        ownername,
        bgnqty: opening,
        inqty: came,
        outqty: left,
        endqty: closing,
      })),
      fields,
    );
  },
  findNotReleasedReserveList: ({ world, account, fields }) => {
    const { terms = {} } = fields;
    const found = reservationsOf(world, account.customerId)
      .map(reservation => withGatewayNames(world, reservation))
      .filter(
        row =>
          is(terms.orgCode, row.orgId) &&
          is(terms.wmrWarehouse, row.wmrWarehouse) &&
          has(terms.documentNum, row.documentNum) &&
          has(terms.model, row.model) &&
          has(terms.materialGroupName, row.materialGroupName) &&
          isWithin(row.createDate, terms.startDocumentDate, terms.endDocumentDate),
      );
    return paged(found, fields);
  },
});
