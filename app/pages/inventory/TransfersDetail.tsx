import { dms } from '../../api';
import {
  Card,
  DetailScreen,
  Facts,
  mustExist,
  Timeline,
  timelineEntry,
  useParams,
} from '../../ComponentLibrary';
import { StockItems } from './StockItems';

const loadTransfer = async (documentNum?: string) => {
  const { data } = await dms('getWmrStockTransDetail', { documentNum }, { as: 'dealer' });
  return mustExist(data);
};

export default function TransfersDetail() {
  const { documentNum } = useParams<'TransfersDetail'>();
  return (
    <DetailScreen title="调拨详情" load={() => loadTransfer(documentNum)}>
      {order => (
        <>
          <Card title={order.documentNum} right={order.statusName}>
            <Facts
              rows={[
                ['组织：', order.orgName],
                ['单据日期：', order.documentDate],
                ['移出仓库：', order.wmrOutWarehouseName],
                ['移入仓库：', order.wmrInWarehouseName],
                ['收货地址：', order.address],
                ['配送方式：', order.deliveryModeName],
                ['收货联系人：', order.contact],
                ['联系电话：', order.phone],
                ['提交时间：', order.inDate],
                ['备注：', order.message],
              ]}
            />
          </Card>
          <Card title="明细信息">
            <StockItems of={order.staItems} />
          </Card>
          {!!order.omsOrderStatus?.length && (
            <Card title="物流状态">
              <Timeline
                entries={order.omsOrderStatus.map(status =>
                  timelineEntry(
                    status.orderStatusName,
                    status.wmrInWarehouseName,
                    status.createDate,
                  ),
                )}
              />
            </Card>
          )}
        </>
      )}
    </DetailScreen>
  );
}
