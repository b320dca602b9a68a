import { MainApiClient as api, baseData, conditions, dmsPages, options } from '../../api';
import type { SharedStockMovement } from '../../api/records/stockMovements';
import { choice, choices, joined, ListScreen, phrase, text } from '../../ComponentLibrary';
import { type FoldableRow, LedgerCard, ledgerPeriod } from './ledger';

const as = 'dealer';

const loadOptions = (field: string) => () => conditions('dmsAllInventoryLogCondition', field, as);

const warehouseFilter = choice('仓库', 'wmrWarehouse', () =>
  baseData('outboundWarehouses', { as, orgId: '' }),
);
const periodFilter = ledgerPeriod('日期');
const criteria = [
  warehouseFilter,
  text('产品型号', 'materialmodel'),
  choice('物料组', 'materialgroup', () => options(api.comm_queryMatklCodend_GET)),
  choice('库存类型', 'invType', loadOptions('invType')),
  text('单据编号', 'billno'),
  choice('库存状态', 'wmrInvStatus', loadOptions('wmrInvStatus')),
  choice('质量等级', 'invStatusId', loadOptions('invStatusId')),
  choices('查看账户', 'allDealerCode', loadOptions('allDealerCode')),
  choice('销售组织', 'orgCode', () => options(api.comm_queryOrgnd_GET, {}, { from: 'orgList' })),
];
/** The back end needs these terms, even if they are empty. */
const emptyTerms = {
  realwarehouse: '',
  biztype: '',
  invstatusname: '',
  material: '',
};

/** All movements of the dealer's stock in the shared warehouses. */
export default function ReceiptIssueDetail() {
  return (
    <ListScreen<SharedStockMovement & FoldableRow>
      title="收发明细"
      bar={[warehouseFilter, periodFilter]}
      drawer={criteria}
      sendsEmpty
      resetsAtOnce
      load={(terms, pageNo) =>
        dmsPages('findWmrAllInventoryLog', { ...emptyTerms, ...terms }, pageNo, { as })
      }
      row={(movement, _, change) => (
        <LedgerCard
          row={movement}
          change={change}
          title={joined(
            '-',
            joined(' ', movement.materialmodel, movement.color),
            movement.biztypename,
          )}
          quantity={movement.baseqty}
          lines={[
            joined(
              '-',
              movement.warehousename,
              movement.qualitylvName,
              movement.invtypename,
              movement.invstatusname,
            ),
            phrase`定价组：${movement.pricegroupname}`,
            movement.biztime,
          ]}
          more={[
            ['单据编号: ', movement.billno],
            ['销售组织: ', movement.orgname],
          ]}
        />
      )}
      empty="空白页订单"
    />
  );
}
