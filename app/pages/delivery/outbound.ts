import { dms } from '../../api';
import type { OutboundLine } from '../../api/records/shipping';
import {
  loadReceipts,
  type OrderedGoods,
  type ShippedPart,
  timelineEntry,
  volume,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

async function loadTrack(stvNum: string) {
  const { data } = await dms('findOmsOrderStatus', { stvNum });
  const stations = data?.stvModelObj?.omsOrderStatus ?? [];
  return stations.map(entry =>
    timelineEntry(entry.orderStatusName, entry.extendCode1, entry.createDate),
  );
}

const goodsOf = (line: OutboundLine): OrderedGoods => ({
  picture: HostConfig.productPicture(line.productCode),
  name: line.model,
  specs: [line.brand, line.colour, volume(line.volume)],
  volume: line.volume,
  price: line.price ?? 0,
  quantity: line.bactualQty ?? 0,
  showsZeros: true,
});

const numberOf = ({ documentNum = '' }: OutboundLine) => `${documentNum}`;

/**
 * Groups lines by the documents with which a dealer sent the goods. `extrasOf` adds what is special
 * about a kind of order. Without the document's number, only the goods are shown.
 */
export function documentsOf<Line extends OutboundLine>(
  lines: Line[] = [],
  extrasOf: (
    first: Line,
  ) => Partial<ShippedPart> & { counts: (line: Line) => OrderedGoods['counts'] },
): ShippedPart[] {
  // Among an object's keys, whole numbers come first and in ascending order.
  const numbers = Object.keys(Object.fromEntries(lines.map(line => [numberOf(line), line])));
  return numbers.map(id => {
    const goods = lines.filter(line => numberOf(line) === id);
    const { counts, ...extras } = extrasOf(goods[0] as Line);
    return {
      id,
      label: id || '--',
      rows: [],
      goods: goods.map(line => ({ ...goodsOf(line), counts: counts(line) })),
      ...(id && {
        route: { order: id, system: 'DMS' },
        track: () => loadTrack(id),
        receipts: () => loadReceipts(id),
      }),
      ...extras,
    };
  });
}
