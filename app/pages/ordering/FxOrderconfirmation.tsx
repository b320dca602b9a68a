import { loadRebate } from '../../business/goods/pricesAndStock';
import { agentChoices, fromAgent } from '../../business/order/agent';
import { createOrder } from '../../business/order/order';
import { type ChannelItem, sendPurchaseOrder } from '../../business/order/purchaseOrder';
import type { LineLook } from '../../business/order/spec';
import { badgesOf, OrderForm, useParams } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';
import { agentChecks } from './agent/checks';
import { loadAgentMethods, loadAgentOrder, reloadAgentLines } from './agent/load';
import type { AgentLine, OrderFromAgent, Params } from './agent/order';

const look = (line: AgentLine): LineLook => ({
  picture: line.picture
    ? { productId: line.productId, size: '650-650' }
    : HostConfig.productPicture(line.productId),
  badges: badgesOf(line.productLabel, ['免运费', '翎澈']),
  specs: [line.brandName, line.color, `${line.loadVolume ?? '0.000'}m³`],
  listPrice: line.prices?.retailPrice || undefined,
});

/** Orders from the agent, for the dealer's own warehouse or directly for an end user. */
export default function FxOrderconfirmation() {
  const params = useParams<Params>();
  const { kdvCode, orgAndGroup = '', skuOrderId, saleOrderId } = params;

  const send = (order: OrderFromAgent) =>
    sendPurchaseOrder(
      order,
      order.lines.map<ChannelItem>(line => ({
        ...line,
        orgCode: line.orgId,
        productName: line.fullName,
        model: line.productName,
        colour: line.color,
        more: { cartId: line.cartId },
      })),
      {
        kdvCode,
        orgCode: order.chosen.supplier?.orgId ?? orgAndGroup.split('-')[0],
        supplierCode: order.chosen.supplier?.code ?? order.lines[0]?.agentCode,
        userId: order.clerk,
        vexaFlag: !!order.vexaFlag,
        more: { skuOrderId, saleOrderId },
      },
    );

  return (
    <OrderForm<OrderFromAgent>
      {...fromAgent}
      title="确认订单"
      load={() => loadAgentOrder(params)}
      loadMethods={({ chosen }) => loadAgentMethods(params, chosen.supplier)}
      choices={[
        {
          kind: 'supplier',
          title: '供应商',
          first: true,
          follow: async order => createOrder(await loadAgentOrder(params, order), order),
        },
        ...agentChoices<OrderFromAgent>(),
      ]}
      line={look}
      rebate={line =>
        loadRebate({
          ...line,
          isFenXiao: 'Y',
          agentMdmCode: line.agentCode,
          model: (skuOrderId ? line.model : line.modelSap) || line.b2bName || '',
        })
      }
      retail={() => (skuOrderId ? 'fixed' : true)}
      userGiven={!!(skuOrderId || saleOrderId)}
      fee={{
        documentSource: '5',
        store: 'id',
        items: order =>
          order.lines.map(({ productId, productName, quantity, orgId }) => ({
            productId,
            zzprdmodel: productName,
            qty: quantity,
            orgId,
          })),
      }}
      loadCurrent={reloadAgentLines}
      checks={agentChecks(order =>
        order.lines.map(({ orgId, materialGroupId }) => ({
          orgId,
          matklId: materialGroupId,
        })),
      )}
      send={send}
      back={{ buttonTitle: '继续购物', route: 'cart' }}
    />
  );
}
