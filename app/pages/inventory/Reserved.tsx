import { MainApiClient as api, conditions, dmsPages, options } from '../../api';
import type { StockReservation } from '../../api/records/stock';
import {
  Card,
  choice,
  dateRange,
  joined,
  ListScreen,
  StockFacts,
  Tag,
  text,
} from '../../ComponentLibrary';

const loadOptions = (field: string) => () => conditions('notReleaseReserveCondition', field);

const bar = [
  choice('销售组织', 'orgCode', () => options(api.comm_queryOrgnd_GET, {}, { from: 'orgList' })),
  choice('子账号', 'childDealerCode', loadOptions('childDealerCode')),
  choice('仓库', 'wmrWarehouse', loadOptions('wmrWarehouse')),
];
const criteria = [
  text('单据编号', 'documentNum'),
  text('物料组名称', 'materialGroupName'),
  text('型号', 'model'),
  dateRange('预留日期', 'startDocumentDate', 'endDocumentDate'),
];

/** Stock that is reserved for documents, and hasn't been shipped yet. */
export default function Reserved() {
  return (
    <ListScreen<StockReservation>
      title="未结预留"
      bar={bar}
      drawer={criteria}
      sendsEmpty
      load={(terms, pageNo) =>
        dmsPages('findNotReleasedReserveList', terms, pageNo, { _loading: true })
      }
      row={stock => (
        <Card title={stock.documentNum} right={<Tag text={stock.orgName} />}>
          <StockFacts
            stock={stock}
            name={joined('/', stock.model, stock.colour)}
            badges={[]}
            grade={joined(
              '/',
              stock.invStatusName,
              stock.wmrInvStatusName,
              stock.invStatusTypeName,
            )}
            counts={[['预留', stock.bigQtyLock]]}
            notes={[
              ['预留时间: ', stock.createDate],
              ['仓库: ', stock.wmrWarehouseName],
              ['物料组：', stock.materialGroupName],
              ['库存类型：', stock.invTypeName],
              ['定价组：', stock.priceGroupName],
            ]}
          />
        </Card>
      )}
      empty="暂无数据"
    />
  );
}
