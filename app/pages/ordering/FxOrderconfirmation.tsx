import { badgesOf, OrderForm, useParams } from '../../components';
import { rebateOf } from '../../components/biz/goods/offers';

import { begin } from '../../components/order/order';
import { sendPurchaseOrder } from '../../components/order/purchaseOrder';
import type { LineLook } from '../../components/order/spec';
import { HostConfig } from '../../core/HostConfig';
import { agentChecks } from './agent/checks';
import { keepersOf, loadAgentOrder } from './agent/load';
import { type AgentLine, type AgentOrder, type Params, sellerOf } from './agent/order';

const look = (line: AgentLine): LineLook => ({
  picture: line.picture
    ? { productId: line.productId, size: '650-650' }
    : `${HostConfig.kdvhost}/product/pic.nd?productId=${line.productId}`,
  badges: badgesOf(line.productLabel, ['免运费', '翎澈']),
  specs: [line.brandName, line.color, `${line.loadVolume ?? '0.000'}m³`],
  listPrice: line.prices?.retailPrice || undefined,
});

const toDealer = ({ method }: AgentOrder) => !method?.toUser;

/** Orders from the agent: for the dealer's own warehouse, or straight to a customer of the dealer. */
export default function FxOrderconfirmation() {
  const params = useParams<Params>();
  const { kdvCode, orgAndGroup = '', skuOrderId, saleOrderId } = params;

  const send = (order: AgentOrder) =>
    sendPurchaseOrder(
      order,
      order.lines.map(line => ({
        ...line,
        orgCode: sellerOf(order, line.orgId),
        productName: line.fullName,
        model: line.productName,
        colour: line.color,
        more: { cartId: line.cartId },
      })),
      {
        kdvCode,
        orgCode: sellerOf(order, orgAndGroup.split('-')[0]),
        supplierCode: order.chosen.supplier?.code ?? order.lines[0]?.agentCode,
        userId: order.clerk,
        vexaFlag: !!order.vexaFlag,
        more: { skuOrderId, saleOrderId },
      },
    );

  return (
    <OrderForm<AgentOrder>
      title="确认订单"
      load={() => loadAgentOrder(params)}
      choices={[
        {
          kind: 'supplier',
          title: '供应商',
          follow: async order => begin(await loadAgentOrder(params, order.chosen.supplier), order),
        },
        { kind: 'warehouse', title: '入库仓库', when: toDealer },
        {
          kind: 'address',
          title: '收货地址',
          when: toDealer,
          follow: async ({ lists, chosen, reviews }) => {
            if (reviews) return {};
            const keeper = await keepersOf(chosen.address);
            return { lists: { ...lists, keeper }, chosen: { ...chosen, keeper: keeper[0] } };
          },
        },
        {
          kind: 'keeper',
          title: '收货人',
          when: order => toDealer(order) && (order.lists.keeper?.length ?? 0) > 1,
        },
        { kind: 'store', title: '销量所属门店', when: ({ method }) => method?.toUser },
      ]}
      line={look}
      rebate={line =>
        rebateOf({
          ...line,
          isFenXiao: 'Y',
          agentMdmCode: line.agentCode,
          model: (skuOrderId ? line.model : line.modelSap) || line.b2bName || '',
        })
      }
      retail={() => (skuOrderId ? 'fixed' : true)}
      userGiven={!!(skuOrderId || saleOrderId)}
      arrival={{ consignor: 'consignorAddressCode', toUser: '2', toWarehouse: '3' }}
      fee={{
        documentSource: '5',
        store: 'id',
        items: order =>
          order.lines.map(({ productId, productName, quantity, orgId }) => ({
            productId,
            zzprdmodel: productName,
            qty: quantity,
            orgId: sellerOf(order, orgId),
          })),
      }}
      checks={agentChecks}
      approval="confirm"
      send={send}
      list={{ name: '渠道订单', route: 'ChannelPurchaseOrder' }}
      back={{ buttonTitle: '继续购物', route: 'cart' }}
    />
  );
}
