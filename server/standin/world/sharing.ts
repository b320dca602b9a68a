import { hoursAfter, hoursSince, timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Account } from './accounts';
import { freeOf, type Stock, withGatewayNames } from './stock';

/** Old stock that a dealer offers to others. */
interface Sharing {
  applyNo: string;
  customerId: number;
  creator: string;
  created: string;
  items: { stockId: number; quantity: number }[];
}

declare module './' {
  interface World {
    sharings: Sharing[];
  }
}

/** Hours until the maker has approved it. */
const decisionHours = 24;

const isApproved = (world: World, { created }: Sharing) =>
  hoursSince(world, created) >= decisionHours;

/** Days after which stock gets a warning, and after which it is too old. */
const limits = { soon: 60, late: 90 };

/** The pieces of a stock line that are offered to others, and those that wait for approval. */
function sharedOf(world: World, { id }: Stock) {
  const counts = { shared: 0, asked: 0 };
  for (const sharing of world.sharings)
    for (const { stockId, quantity } of sharing.items)
      if (stockId === id) counts[isApproved(world, sharing) ? 'shared' : 'asked'] += quantity;
  return counts;
}

/** A stock line with its age, and the number of pieces that can be offered. */
function agedOf(world: World, line: Stock) {
  const days = Math.floor(hoursSince(world, line.inInvDate) / 24);
  const { shared, asked } = sharedOf(world, line);
  const row = withGatewayNames(world, line);
  const state = days > limits.late ? '超期' : days > limits.soon ? '预警' : '正常';
  const owner = world.customers.find(({ id }) => id === line.customerId);
  return {
    ...row,
    wmrId: line.id,
    modelnum: row.model,
    matnr: row.materialCode,
    qualitylv: row.invStatusName,
    invstatusName: '可用',
    invtypeName: row.invTypeName,
    baseqty: line.totalBig,
    avbbaseqty: freeOf(world, line),
    avbshareqty: Math.max(0, freeOf(world, line) - shared),
    checkqty: asked,
    ininvdate: line.inInvDate,
    invage: days,
    overduedays: Math.max(0, days - limits.late),
    materialgroup: row.materialGroupName,
    ownerName: owner?.customerName,
    shared,
    ruvi_stockagestatus: state,
  };
}

export type Aged = ReturnType<typeof agedOf>;

/** A dealer's stock, the oldest first. */
export const agedStock = (world: World, customerId: number) =>
  world.stock
    .filter(line => line.customerId === customerId && line.totalBig > 0)
    .map(line => agedOf(world, line))
    .sort((a, b) => b.invage - a.invage);

/** Applies to offer pieces to other dealers. Refuses pieces that are reserved or already offered. */
export function offerStock(world: World, account: Account, items: Sharing['items']) {
  const { customerId, userName: creator } = account;
  if (!items.length) refuse('请选择需求共享的品类');
  for (const { stockId, quantity } of items) {
    const line = world.stock.find(line => line.id === stockId && line.customerId === customerId);
    const { avbshareqty, checkqty, modelnum } = agedOf(world, line ?? refuse('库存不存在'));
    if (!(quantity > 0)) refuse(`【${modelnum}】请填写共享数量`);
    if (quantity > avbshareqty - checkqty) refuse(`【${modelnum}】超过可共享数量`);
  }
  const applyNo = `GX${world.nextId()}`;
  world.sharings.unshift({ applyNo, customerId, creator, created: timeIn(world), items });
  return applyNo;
}

/** An application with the field names that the app expects. */
export function sharingOf(world: World, sharing: Sharing) {
  const { applyNo, customerId, creator, created, items } = sharing;
  const approved = isApproved(world, sharing);
  return {
    customerId,
    applyNo,
    creator,
    createdDate: created,
    theme: `超期库存共享申请${created.slice(0, 10)}`,
    statusName: approved ? '已通过' : '审批中',
    ...(approved && { modifier: '于海涛', modifiedDate: hoursAfter(created, decisionHours) }),
    lines: items.flatMap(({ stockId, quantity }) => {
      const line = world.stock.find(({ id }) => id === stockId);
      if (!line) return [];
      const agedLine = agedOf(world, line);
      return {
        model: agedLine.model,
        colour: agedLine.colour,
        invStatusName: '可用',
        quvlitylv: agedLine.qualitylv,
        invStatusTypeName: agedLine.invStatusTypeName,
        warehouseInfoLgortName: agedLine.warehouseName,
        ownerName: agedLine.ownerName,
        ininvdate: agedLine.ininvdate,
        avaqty: agedLine.avbbaseqty,
        avbshareqty: agedLine.avbshareqty,
        alreadyshareqty: agedLine.shared,
        planqty: quantity,
        bigQty: approved ? quantity : 0,
        realqty: approved ? quantity : 0,
        remark: '',
        checkRemark: '',
      };
    }),
  };
}

/** The first dealer has offered a piece some weeks ago. */
addToWorld('sharings', world => {
  world.sharings = [];
  const [owner] = world.accounts;
  const [oldest] = owner
    ? agedStock(world, owner.customerId).filter(stockLine => stockLine.avbshareqty > 1)
    : [];
  if (!owner || !oldest) return [];
  world.ahead = -24 * 20;
  offerStock(world, owner, [{ stockId: oldest.wmrId, quantity: 1 }]);
  world.ahead = 0;
  return world.sharings;
});
