import {
  Card,
  Code,
  endUserFacts,
  Facts,
  FormScreen,
  makerSteps,
  StepBar,
  stockLines,
  useParams,
} from '../../ComponentLibrary';
import { receiver } from './maker/facts';
import { type GoodsReceipt, loadGoodsReceipt, takeIn } from './receipt';

/** Takes the goods of an order from the maker into the dealer's warehouses. */
export default function PurchaseShopDetail() {
  const { id, b2bOrderNumber } = useParams<'PurchaseShopDetail'>();
  return (
    <FormScreen<GoodsReceipt>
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
              <Facts rows={[...receiver(order), ...(direct ? endUserFacts(direct) : [])]} />
            </Card>
          </>
        )
      }
      fields={[stockLines('入库')]}
      locked={({ lines }) => !lines.some(({ rest }) => rest)}
      sendLabel="确认入库"
      send={receipt => takeIn(id, receipt)}
      refusalTitle="入库失败"
      done="入库成功"
      lookAt={{ name: '采购入库', route: 'PurchaseShop' }}
      // After a lost answer it still shows the goods that may have been taken in.
      neverResend
    />
  );
}
