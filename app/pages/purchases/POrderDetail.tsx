import { badgesOf, joined } from '../../ComponentLibrary';
import { MakerOrderPage } from './maker/MakerOrderPage';

/** An order of display samples for a store. It can only be cancelled as a whole. */
export default function POrderDetail() {
  return (
    <MakerOrderPage
      basicFacts={({ orderHeader: order }) => [
        ['订单类型:', order.orderType],
        ['订单来源：', order.orderSource],
        ['出样门店：', order.prototypeShopName],
        ['供应商：', order.orgName],
        ['开票户头：', order.fullName],
        ['是否使用返利：', order.isRebate === 'Y' ? '是' : '否'],
        ['支付方式：', order.payType],
        ['订单备注：', order.remark],
      ]}
      lineDetails={({ productLabel, priceGroupName }) => ({
        badges: badgesOf(productLabel, ['翎澈']),
        notes: [priceGroupName],
      })}
      receiverFacts={({ orderHeader: order }) => [
        ['收货地址：', order.address2],
        ['联系人：', joined('-', order.contact, order.contactPhone)],
        ['配送方式：', order.deliveryType],
        ['退货状态：', '--'],
      ]}
    />
  );
}
