import { dms } from '../../api';
import type { OutboundLine } from '../../api/records/shipping';
import {
  loadReceipts,
  type OrderedGoods,
  type ShippedPart,
  timelineEntry,
  volume,
} from '../../ComponentLibrary';
import { isSameKey } from '../../core/CommonUtils';
import { HostConfig } from '../../core/HostConfig';

async function trackOf(stvNum: string) {
  const { data } = await dms('findOmsOrderStatus', { stvNum });
  const stations = data?.stvModelObj?.omsOrderStatus ?? [];
  return stations.map(one => timelineEntry(one.orderStatusName, one.extendCode1, one.createDate));
}

const goodsOf = (line: OutboundLine): OrderedGoods => ({
  picture: HostConfig.productPicture(line.productCode),
  name: line.model,
  specs: [line.brand, line.colour, volume(line.volume)],
  volume: line.volume,
  price: line.price ?? 0,
  quantity: line.bactualQty ?? 0,
  zeros: true,
});

/** The documents with which a dealer sent its goods; `own` is what a kind of order says of each. */
export function documentsOf<Line extends OutboundLine>(
  lines: Line[] = [],
  own: (first: Line) => Partial<ShippedPart> & { counts: (line: Line) => OrderedGoods['counts'] },
): ShippedPart[] {
  // As keys, whole numbers stand first and in their order.
  const numbers = Object.keys(Object.fromEntries(lines.map(line => [line.documentNum, line])));
  return numbers.map(id => {
    const goods = lines.filter(({ documentNum }) => isSameKey(documentNum, id));
    const { counts, ...more } = own(goods[0] as Line);
    return {
      id,
      label: id,
      rows: [],
      goods: goods.map(line => ({ ...goodsOf(line), counts: counts(line) })),
      route: { order: id, system: 'DMS' },
      track: () => trackOf(id),
      receipts: () => loadReceipts(id),
      ...more,
    };
  });
}
