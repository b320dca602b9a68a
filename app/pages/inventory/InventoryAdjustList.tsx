import { View } from 'react-native';
import { conditions, dmsPages } from '../../api';
import type { StockAdjustment } from '../../api/records/stockDocuments';
import {
  type Action,
  Actions,
  Card,
  choice,
  dateRange,
  ListScreen,
  loadReceipts,
  SmallPrintRow,
  AtomicStyles as s,
  showReceipts,
  Tag,
  text,
} from '../../ComponentLibrary';
import { whileBusy } from '../../core/kit/whileBusy';
import { loadDocumentOptions } from './documentOptions';
import { StockItems } from './StockItems';

const as = 'dealer';

const bar = [
  choice('仓库', 'warehouseId', loadDocumentOptions('warehousesIn')),
  choice('单据状态', 'status', loadDocumentOptions('stockTransStatus')),
  choice('事务类型', 'transactionType', () =>
    conditions('dmsStockTransCondition', 'transactionType', as),
  ),
];
const criteria = [
  text('申请单号', 'documentNum'),
  dateRange('单据日期', 'documentDateFrom', 'documentDateTo'),
];

const receiptsAction: Action<StockAdjustment> = {
  label: '回单影像',
  when: ({ deliveryMode }) => deliveryMode === '04',
  run: async ({ documentNum }) => showReceipts(await whileBusy(loadReceipts(documentNum))),
};

/** Other changes of the dealer's stock: of the grade, or by gifts. */
export default function InventoryAdjustList() {
  return (
    <ListScreen<StockAdjustment>
      title="库存调整查询"
      bar={bar}
      drawer={criteria}
      sendsEmpty
      resetsAtOnce
      load={(terms, pageNo) => dmsPages('getOtherStockTransList', terms, pageNo, { as })}
      keyOf={({ documentNum }) => documentNum}
      row={adjustment => (
        <Card title={adjustment.documentNum} right={adjustment.statusName}>
          <View style={s.udr}>
            <Tag text={adjustment.transactionTypeName} />
          </View>
          <SmallPrintRow left={adjustment.wmrInWarehouseName} right={adjustment.documentDate} />
          <StockItems
            of={adjustment.staItems}
            isRegraded={adjustment.transactionType === 'invStatus'}
          />
          <Actions row={adjustment} of={[receiptsAction]} />
        </Card>
      )}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
