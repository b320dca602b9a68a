import {
  Card,
  Code,
  CostlyForm,
  endUserFacts,
  Facts,
  makerSteps,
  StepBar,
  stockLines,
  useParams,
} from '../../ComponentLibrary';
import { type GoodsReceipt, loadGoodsReceipt, sendReceipt } from './goodsReceipt';
import { receiverFacts } from './maker/facts';

/** Records the receipt of purchased goods in the dealer's warehouses. */
export default function PurchaseShopDetail() {
  const { id, b2bOrderNumber } = useParams<'PurchaseShopDetail'>();
  return (
    <CostlyForm<GoodsReceipt>
      title="采购入库"
      load={() => loadGoodsReceipt(id, b2bOrderNumber)}
      header={({ order, direct }) =>
        order && (
          <>
            <Card>
              <StepBar steps={makerSteps(order)} />
            </Card>
            <Card title="收货信息">
              <Code>{order.orderHeader.orderCode}</Code>
              <Facts rows={[...receiverFacts(order), ...(direct ? endUserFacts(direct) : [])]} />
            </Card>
          </>
        )
      }
      fields={[stockLines('入库')]}
      locked={({ lines }) => !lines.some(({ remaining }) => remaining)}
      sendLabel="确认入库"
      send={receipt => sendReceipt(id, receipt)}
      refusalTitle="入库失败"
      done="入库成功"
      lookAt={{ name: '采购入库', route: 'PurchaseShop' }}
      // After a lost answer, the form still shows goods whose receipt may have been recorded.
    />
  );
}
