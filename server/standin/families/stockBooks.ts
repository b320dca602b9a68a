import { isWithin } from '../dates';
import { type Context, dms, type Fields, paged } from '../kit';
import { customerOf } from '../world/accounts';
import { reservationsOf, withGatewayNames } from '../world/stock';
import { journalOf, periodOf, stockTotals } from '../world/stockBooks';

/** Whether a value matches a filter: one key, or several joined by ",". Empty filters match all. */
const matches = (filter: unknown, value: unknown) =>
  !filter || `${filter}`.split(',').includes(`${value}`);
const includesText = (part: unknown, value = '') =>
  value.toUpperCase().includes(`${part ?? ''}`.toUpperCase());

const isShared = ({ wmrWarehouseType }: { wmrWarehouseType?: string }) => wmrWarehouseType === '20';

/** The names of the systems with the data of own and of shared warehouses. */
const sources: Record<string, string> = { 70: '岚隼', 20: '统仓' };

const ledger = ({ world, account, fields: { terms = {} } }: Context) =>
  journalOf(world, account.customerId)
    .map(row => ({ ...row, dataSource: sources[row.wmrWarehouseType ?? ''] }))
    .filter(
      row =>
        includesText(terms.model, row.model) &&
        includesText(terms.colour, row.colour) &&
        includesText(terms.stvNum, row.stvNum) &&
        includesText(terms.orgName, row.orgName) &&
        includesText(terms.operator, row.operator) &&
        matches(terms.warehouseId, row.wmrWarehouse) &&
        matches(terms.wmrWarehouseType, row.wmrWarehouseType) &&
        matches(terms.invStatusId, row.invStatusId) &&
        matches(terms.invStatusType, row.invStatusType) &&
        matches(terms.transactionType, row.transactionType) &&
        matches(terms.supplierName, row.supplierName) &&
        matches(terms.dataSource, row.dataSource) &&
        isWithin(row.transactionTime, terms.startDate, terms.endDate),
    );

type StockRow = ReturnType<typeof withGatewayNames> & { model: string };

const matchesFilters = (row: StockRow, terms: Fields) =>
  isShared(row) &&
  matches(terms.wmrWarehouse, row.wmrWarehouse) &&
  includesText(terms.materialmodel || terms.materialModel, row.model) &&
  matches(terms.materialgroup || terms.materialGroup, row.materialGroupCode) &&
  matches(terms.invStatusId, row.invStatusId) &&
  matches(terms.orgCode, row.orgId);

/** A stock line with the field names of the shared warehouse's system. */
const sharedRow = (row: StockRow) => ({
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
  findAllInventoryLog: context => paged(ledger(context), context.fields),
  findWmrAllInventoryLog: ({ world, account, fields }) => {
    const { terms = {} } = fields;
    const rows = journalOf(world, account.customerId).filter(
      row =>
        matchesFilters(row, terms) &&
        includesText(terms.billno, row.stvNum) &&
        isWithin(row.transactionTime, terms.startbizTime, terms.endbizTime),
    );
    return paged(
      rows.map(row => ({
        ...sharedRow(row),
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
    const rows = stockTotals(world, account.customerId, period, line =>
      matchesFilters(withGatewayNames(world, line), terms),
    );
    return paged(
      rows.map(({ opening, incoming, outgoing, closing, ...row }) => ({
        ...sharedRow(row),
        ownername,
        bgnqty: opening,
        inqty: incoming,
        outqty: outgoing,
        endqty: closing,
      })),
      fields,
    );
  },
  findNotReleasedReserveList: ({ world, account, fields }) => {
    const { terms = {} } = fields;
    const rows = reservationsOf(world, account.customerId)
      .map(reservation => withGatewayNames(world, reservation))
      .filter(
        row =>
          matches(terms.orgCode, row.orgId) &&
          matches(terms.wmrWarehouse, row.wmrWarehouse) &&
          includesText(terms.documentNum, row.documentNum) &&
          includesText(terms.model, row.model) &&
          includesText(terms.materialGroupName, row.materialGroupName) &&
          isWithin(row.createDate, terms.startDocumentDate, terms.endDocumentDate),
      );
    return paged(rows, fields);
  },
});
