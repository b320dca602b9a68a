import type { Option } from '../../api';
import { fromAgent } from '../../business/order/agent';
import { receiverFields } from '../../business/order/fields';
import { goodsTotals, wantedLines } from '../../business/order/order';
import { sendPurchaseOrder } from '../../business/order/purchaseOrder';
import type { LineLook } from '../../business/order/spec';
import { currentLines } from '../../business/order/stopIfChanged';
import { askPage, badgesOf, Delivery, OrderForm, ShownError, volume } from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';
import { session } from '../../core/store';
import { channelChecks } from './channel/checks';
import {
  channelChoices,
  loadAgreedProducts,
  loadChannelMethods,
  loadChannelOrder,
  withAgents,
  withoutProject,
  withProjectGoods,
} from './channel/load';
import type { ChannelLine, ChannelOrder } from './channel/order';

async function pickProject({ chosen }: ChannelOrder): Promise<Option | undefined> {
  const { materialGroup, supplier, project } = chosen;
  if (!materialGroup) throw new ShownError('请先选择物料组');
  if (!supplier) throw new ShownError('请先选择供应商');
  const result = await askPage<{ id: string; name: string }>('SelectEngineeringProject', {
    orgId: supplier.key,
    matklId: materialGroup.key,
    selectId: project?.key,
  });
  return result && { ...result, key: result.id };
}

const look = ({ agreed }: ChannelLine): LineLook => ({
  picture: HostConfig.productPicture(agreed.id),
  badges: badgesOf(agreed.label, ['免运费']),
  specs: [agreed.brand, agreed.color, volume(agreed.volume ?? 0)],
  notes: [`可下单数量${agreed.num}台`],
  maxQuantity: Number(agreed.num),
});

function send(order: ChannelOrder) {
  const { project, supplier } = order.chosen;
  const items = wantedLines(order.lines).map(line => ({
    ...line,
    orgCode: project?.orgId,
    model: line.name,
  }));
  return sendPurchaseOrder(order, items, {
    kdvCode: session().kdvCode,
    orgCode: supplier?.key,
    supplierCode: supplier?.code,
    userId: order.clerk,
    vexaFlag: false,
    more: { engineeringCode: project?.key, engineeringUnit: project?.customerName },
  });
}

/** Orders goods for a building site from an agent, on the terms that were agreed for it. */
export default function EngineeringChannelOrder() {
  return (
    <OrderForm<ChannelOrder>
      {...fromAgent}
      title="工程采购"
      load={loadChannelOrder}
      loadMethods={loadChannelMethods}
      methodsDependOn={({ chosen, lines }) => [
        chosen.project?.key,
        goodsTotals(lines).quantity >= 5,
      ]}
      methodsHelp={<Delivery isGongcheng={1} isGongchengFenXiao={1} />}
      choices={[
        { kind: 'materialGroup', title: '物料组', first: true, follow: withAgents },
        { kind: 'supplier', title: '供应商', first: true, follow: withoutProject },
        {
          kind: 'project',
          title: '工程项目',
          first: true,
          pick: pickProject,
          follow: withProjectGoods,
        },
        ...channelChoices,
      ]}
      receiver={receiverFields({ subsidy: false })}
      line={look}
      retail={() => true}
      fee={{
        documentSource: '5',
        store: 'id',
        items: ({ lines, chosen }) =>
          lines.map(({ productId, name, quantity }) => ({
            productId,
            zzprdmodel: name,
            qty: quantity,
            orgId: chosen.project?.orgId,
          })),
      }}
      loadCurrent={async ({ lines, chosen }) => ({
        lines: currentLines(lines, await loadAgreedProducts(chosen)),
      })}
      checks={channelChecks}
      send={send}
      back={{ buttonTitle: '返回', route: 'me' }}
    />
  );
}
