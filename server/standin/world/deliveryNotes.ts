/*
 * Works out an order's delivery notes afresh on each call from its lines and its progress. The
 * only thing stored per note is its id in the order's confirmed list. Confirming looks a note up
 * by that derived id, records it, and derives the notes again to see whether any is still open.
 */
import { timeIn } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import type { Order } from './orders';
import { gatewayProduct, productOf } from './products';
import { hasReached, reachedAt, trackOf } from './progress';

declare module './orders' {
  interface Order {
    /** The delivery notes that its buyer has confirmed. */
    confirmed?: number[];
  }
}

/** Some organisations plan their deliveries under another code. */
const planningCodes: Record<string, string> = { LY30: '1160' };

/** The maker's codes for the stations. */
const stationCodes: Record<string, string> = {
  LOGISTICS_TAKE_ORDER: 'kd10',
  DISPATCH_CAR: 'kd12',
  DELIVERY_OUT: 'kd17',
  CHECKED: 'kd20',
};

/** The deliveries of an approved order: the maker sends two lines at a time. */
export function deliveryNotes(world: World, order: Order) {
  if (!hasReached(world, order, 'approved')) return [];
  const [shipped, signed] = (['shipped', 'signed'] as const).map(step =>
    reachedAt(world, order, step),
  );
  // Each even index starts a parcel, so five lines give parcels of 2, 2 and 1. The extra brackets
  // keep each pair together, because flatMap removes one level.
  const parcels = order.lines.flatMap((_, index) =>
    index % 2 ? [] : [order.lines.slice(index, index + 2)],
  );
  return parcels.map((lines, index) => {
    // The id depends on the line order: order 123 gets 1231, 1232 and so on. Reordering lines
    // would attach stored confirmations to other goods.
    const id = order.id * 10 + index + 1;
    const sapOrderCode = `${8_000_000 + id}`;
    const [first] = lines;
    // The first line decides the organisation for the whole note.
    const { org } = productOf(world, first?.productId);
    const express = org.code === '118A' && {
      courierCompany: '海燕快递',
      courierCode: `HY${id}`,
    };
    // A signed order signs all its notes, while a confirmed id signs just that one.
    const isSigned = signed || order.confirmed?.includes(id);
    const statusName = isSigned ? '已签收' : shipped ? '已出库' : '已审核';
    return {
      id,
      sapOrderCode,
      lines,
      statusName,
      orgCode: planningCodes[org.code] ?? org.code,
      statusCode: isSigned ? 'SIGNED' : 'OUTBOUND',
      stations: trackOf(world, order).map(({ statusCode, statusName: name, statusDate }) => ({
        statusCode: stationCodes[statusCode],
        statusName: name,
        statusDate,
        remark: `${org.name}${name === '客户签收' ? '的商品已签收' : '正在为您配送'}`,
        ...express,
      })),
      items: lines.map(line => {
        const product = productOf(world, line.productId);
        const remaining = line.quantity - line.cancelled;
        return {
          sapOrderCode,
          statusName,
          documentNum: shipped ? `RK${id}` : '',
          createdDate: order.created,
          zzprdmodel: product.model,
          billPrice: line.price,
          erpQty: remaining,
          cancelQty: line.cancelled,
          priceGroup: product.pricingGroupCode,
          productInfo: {
            ...gatewayProduct(product),
            color: product.colour,
            loadVolume: product.loadVolume,
          },
        };
      }),
    };
  });
}

export type DeliveryNote = ReturnType<typeof deliveryNotes>[number];

/** The buyer confirms that a delivery has arrived, once; with the last one the order is complete. */
export function confirmNote(world: World, order: Order, id: number) {
  const note =
    deliveryNotes(world, order).find(deliveryNote => deliveryNote.id === id) ??
    refuse('发货单不存在');
  // Compares the displayed text, so it must match the status names set above. A second
  // confirmation is refused here too.
  if (note.statusName !== '已出库') refuse('该发货单尚未出库或已确认收货');
  order.confirmed = [...(order.confirmed ?? []), id];
  // Must follow the update of the confirmed list, which the new statuses are derived from.
  if (deliveryNotes(world, order).every(({ statusName }) => statusName === '已签收'))
    order.done.signed = timeIn(world);
}
