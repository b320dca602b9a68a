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

const offered = (field: string) => () =>
  conditions('dmsWmrInventoryLogSummaryCondition', field, as);

const warehouse = choice('仓库', 'wmrWarehouse', offered('wmrWarehouse'));
const days = ledgerPeriod('业务日期');
const criteria = [
  warehouse,
  text('产品型号', 'materialModel'),
  choices('货主', 'allDealerCode', offered('allDealerCode')),
  choice('销售组织', 'orgCode', () => options(api.comm_queryOrgnd_GET, {}, { from: 'orgList' })),
  choice('物料组', 'materialGroup', () => options(api.comm_queryMatklCodend_GET)),
  choice('质量等级', 'invStatusId', offered('invStatusId')),
];

/** What the dealer had in the shared warehouses when a period began and when it ended. */
export default function ReceiptIssueSummary() {
  return (
    <ListScreen<SharedStockBalance>
      title="收发汇总"
      bar={[warehouse, days]}
      drawer={criteria}
      sendsEmpty
      resetsAtOnce
      load={(terms, pageNo) => dmsPages('findWmrInventoryLogSummary', terms, pageNo, { as })}
      row={of => (
        <Card title={of.ownername} right={of.qualitylvName} rightColour={palette.body}>
          <Text style={[s.fSize(13), s.lh(19), s.color(palette.ink)]}>
            {joined('-', of.orgName, of.materialGroupName, of.materialmodel, of.color)}
          </Text>
          <SmallPrintRow left={of.warehouseName} />
          <StockCounts
            of={[
              ['期末结余', of.endqty],
              ['期初库存', of.bgnqty],
              ['统仓入库', of.inqty],
              ['统仓出库', of.outqty],
            ]}
          />
        </Card>
      )}
      empty="空白页订单"
    />
  );
}
