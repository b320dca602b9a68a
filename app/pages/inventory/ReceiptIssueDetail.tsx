import { MainApiClient as api, baseData, conditions, dmsPages, options } from '../../api';
import type { SharedStockMovement } from '../../api/records/stockMovements';
import { choice, choices, joined, ListScreen, phrase, text } from '../../ComponentLibrary';
import { type Folded, LedgerCard, ledgerPeriod } from './ledger';

const as = 'dealer';

const offered = (field: string) => () => conditions('dmsAllInventoryLogCondition', field, as);

const warehouse = choice('仓库', 'wmrWarehouse', () =>
  baseData('outboundWarehouses', { as, orgId: '' }),
);
const days = ledgerPeriod('日期');
const criteria = [
  warehouse,
  text('产品型号', 'materialmodel'),
  choice('物料组', 'materialgroup', () => options(api.comm_queryMatklCodend_GET)),
  choice('库存类型', 'invType', offered('invType')),
  text('单据编号', 'billno'),
  choice('库存状态', 'wmrInvStatus', offered('wmrInvStatus')),
  choice('质量等级', 'invStatusId', offered('invStatusId')),
  choices('查看账户', 'allDealerCode', offered('allDealerCode')),
  choice('销售组织', 'orgCode', () => options(api.comm_queryOrgnd_GET, {}, { from: 'orgList' })),
];
/** The back end wants these, too. */
const others = {
  realwarehouse: '',
  biztype: '',
  invstatusname: '',
  material: '',
};

/** What has come into the shared warehouses for the dealer, and left them. */
export default function ReceiptIssueDetail() {
  return (
    <ListScreen<SharedStockMovement & Folded>
      title="收发明细"
      bar={[warehouse, days]}
      drawer={criteria}
      sendsEmpty
      resetsAtOnce
      load={(terms, pageNo) =>
        dmsPages('findWmrAllInventoryLog', { ...others, ...terms }, pageNo, { as })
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
