import { MainApiClient as api, conditions, dmsPages, options } from '../../api';
import type { SharedStockBalance } from '../../api/records/stockMovements';
import {
  Card,
  choice,
  choices,
  joined,
  ListScreen,
  palette,
  SmallPrintRow,
  StockCounts,
  AtomicStyles as s,
  Text,
  text,
} from '../../ComponentLibrary';
import { ledgerPeriod } from './ledger';

const as = 'dealer';

const loadOptions = (field: string) => () =>
  conditions('dmsWmrInventoryLogSummaryCondition', field, as);

const warehouseFilter = choice('仓库', 'wmrWarehouse', loadOptions('wmrWarehouse'));
const periodFilter = ledgerPeriod('业务日期');
const criteria = [
  warehouseFilter,
  text('产品型号', 'materialModel'),
  choices('货主', 'allDealerCode', loadOptions('allDealerCode')),
  choice('销售组织', 'orgCode', () => options(api.comm_queryOrgnd_GET, {}, { from: 'orgList' })),
  choice('物料组', 'materialGroup', () => options(api.comm_queryMatklCodend_GET)),
  choice('质量等级', 'invStatusId', loadOptions('invStatusId')),
];

/** The dealer's stock in the shared warehouses at the beginning and at the end of a period. */
export default function ReceiptIssueSummary() {
  return (
    <ListScreen<SharedStockBalance>
      title="收发汇总"
      bar={[warehouseFilter, periodFilter]}
      drawer={criteria}
      sendsEmpty
      resetsAtOnce
      load={(terms, pageNo) => dmsPages('findWmrInventoryLogSummary', terms, pageNo, { as })}
      row={balance => (
        <Card title={balance.ownername} right={balance.qualitylvName} rightColour={palette.body}>
          <Text style={[s.fSize(13), s.lh(19), s.color(palette.ink)]}>
            {joined(
              '-',
              balance.orgName,
              balance.materialGroupName,
              balance.materialmodel,
              balance.color,
            )}
          </Text>
          <SmallPrintRow left={balance.warehouseName} />
          <StockCounts
            of={[
              ['期末结余', balance.endqty],
              ['期初库存', balance.bgnqty],
              ['统仓入库', balance.inqty],
              ['统仓出库', balance.outqty],
            ]}
          />
        </Card>
      )}
      empty="空白页订单"
    />
  );
}
