import dayjs from 'dayjs';
import { baseData, dms, dmsPages, options } from '../../api';
import type { StockMovement } from '../../api/records/stockMovements';
import {
  choice,
  dateRange,
  isBlank,
  joined,
  ListScreen,
  lastMonth,
  text,
} from '../../ComponentLibrary';
import { type FoldableRow, LedgerCard } from './ledger';

const as = 'dealer';

const warehouseTypeFilter = choice('仓库类型', 'wmrWarehouseType', { 70: '自有仓库', 20: '统仓' });
const transactionFilter = choice('事务类型', 'transactionType', () =>
  options(dms('getTransactionType', {}, { as })),
);
const periodFilter = dateRange('单据日期', 'startDate', 'endDate', {
  presets: true,
  initial: lastMonth,
  calendar: () => ({ max: dayjs() }),
});
const criteria = [
  text('产品型号', 'model'),
  text('产品颜色', 'colour'),
  choice('仓库名称', 'warehouseId', () => baseData('outboundWarehouses', { as, orgId: '' })),
  choice('质量等级', 'invStatusId', () => baseData('qualityGrades', { as })),
  choice('补差类型', 'invStatusType', () => options(dms('getInvStatusType', {}, { as }))),
  transactionFilter,
  periodFilter,
  text('单据编号', 'stvNum'),
  choice('供应商', 'supplierName', () => baseData('suppliers', { as })),
  text('销售组织', 'orgName'),
  text('操作人员', 'operator'),
  choice('数据来源', 'dataSource', () => options(dms('getDataSource', {}, { as }))),
];

const amountOf = ({ price }: StockMovement) =>
  isBlank(price) ? '' : Number(price) ? `￥${price}` : '0';

/** All movements of the dealer's stock, with their reasons. */
export default function InventoryLog() {
  return (
    <ListScreen<StockMovement & FoldableRow>
      title="库存流水"
      bar={[warehouseTypeFilter, transactionFilter, { ...periodFilter, label: '单据时间' }]}
      drawer={criteria}
      sendsEmpty
      resetsAtOnce
      load={(terms, pageNo) =>
        dmsPages('findAllInventoryLog', { productCode: '', productName: '', ...terms }, pageNo, {
          as,
        })
      }
      row={(movement, _, change) => (
        <LedgerCard
          row={movement}
          change={change}
          title={joined(
            '-',
            joined(' ', movement.model, movement.colour),
            movement.transactionType,
          )}
          quantity={movement.btransQty}
          lines={[
            joined(
              '-',
              movement.warehouseName,
              joined('/', movement.invStatusName, movement.invStatusTypeName),
            ),
            movement.transactionTime,
          ]}
          more={[
            ['单据编号: ', movement.stvNum],
            ['金额: ', amountOf(movement)],
            ['供应商: ', movement.supplierName],
            ['销售组织: ', movement.orgName],
            ['操作人员: ', movement.operator],
            ['数据来源: ', movement.dataSource],
          ]}
        />
      )}
      empty="空白页订单"
    />
  );
}
