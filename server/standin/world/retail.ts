import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import { dealerByCode } from './accounts';
import { addOldMachine, oldMachineKinds } from './oldMachines';
import { type Order, saleNum } from './orders';
import { canCancel, cancelOrder, type NewOrder, totalOf } from './placeOrder';
import { productOf } from './products';
import { stageOf } from './progress';
import { sell } from './sales';

/** A coupon for one use. Kinds: "1" the maker's card, "2" Douyin, "3" for an old machine, "4" Meituan. */
interface Coupon {
  code: string;
  kind: '1' | '2' | '3' | '4';
  /** Yuan off. */
  discount: number;
  usedFor?: number;
}

/** A sale that a store has saved as a draft, with the data from the form. */
interface Draft {
  id: number;
  created: string;
  customerId: number;
  sale: Fields;
}

declare module './' {
  interface World {
    coupons: Coupon[];
    drafts: Draft[];
  }
}

addToWorld('coupons', () => [
  { code: '6900000000001', kind: '1', discount: 200 },
  { code: '6900000000002', kind: '1', discount: 100 },
  { code: '880000000001', kind: '2', discount: 50 },
  { code: '880000000002', kind: '2', discount: 50 },
  { code: 'JJHX00000000001', kind: '3', discount: 300 },
  { code: 'MT00000001', kind: '4', discount: 80 },
]);
addToWorld('drafts', () => []);

export const couponOf = (world: World, kind: Coupon['kind'], code: unknown) => {
  const coupon = world.coupons.find(coupon => coupon.kind === kind && coupon.code === code);
  if (!coupon) return refuse('未查询到卡券信息');
  return coupon.usedFor ? refuse('该卡券已使用') : coupon;
};

/** The codes of a line's coupons. */
const codesIn = (item: Fields): string[] => [
  ...(item.couponList ?? []).map((coupon: Fields) => `${coupon.certificateId}`),
  ...(item.recycleOrderNum ? [item.recycleOrderNum] : []),
];

/** A line's coupons with the field names of a sale's detail. */
const couponsIn = ({ couponList = [], couponId, couponName, couponAmount }: Fields) => ({
  ...(couponName && { couponId, couponName, couponAmount }),
  orderItemCouponList: couponList.map(({ couponName: couponCode, ...one }: Fields) => ({
    ...one,
    couponCode,
  })),
});

const linesIn = (items: Fields[]) =>
  items.map(item => ({
    productId: Number(item.productCode),
    quantity: Number(item.borderedQty),
    price: Number(item.bprice),
    coupons: couponsIn(item),
  }));

/** The order that a sale's form describes. */
const orderFrom = (
  world: World,
  customerId: number,
  sale: Fields,
): NewOrder & { sellerId: number } => {
  const items: Fields[] = sale.salesOrderItem ?? [];
  const [first] = items;
  const { org, group } = productOf(world, first?.productCode ?? refuse('请至少选择一个商品！'));
  return {
    sellerId: customerId,
    orgAndGroup: `${org.id}-${group.id}`,
    deliveryCode: sale.deliveryMode,
    contact: sale.customerName,
    phone: sale.phone,
    address: sale.fullAddress,
    remark: sale.message,
    town: sale.townId,
    storeId: world.stores.find(({ code }) => code === `${sale.storeCode}`)?.id,
    taskId: sale.taskId && Number(sale.taskId),
    lines: linesIn(items),
  };
};

/** The drafts of a dealer's stores as orders. */
export const draftsOf = (world: World, dealer: number): Order[] =>
  world.drafts
    .filter(({ customerId }) => customerId === dealer)
    .map(({ id, created, sale }) => {
      const order = orderFrom(world, dealer, sale);
      const lines = order.lines.map((line, index) => ({
        id: index + 1,
        cancelled: 0,
        received: 0,
        returned: 0,
        ...line,
      }));
      return {
        ...order,
        id,
        created,
        lines,
        total: totalOf(lines),
        code: `XSDD${id}`,
        draft: true,
        done: {},
        feeCode: '',
      };
    });

/** Further fields of sales from outside the stores: who could supply missing goods, and the traded-in machine. */
export function reviewFields(world: World, { id, sellerId, dataSource, lines }: Order) {
  const dealer = world.customers.find(({ id }) => id === sellerId);
  const agent = dealer && dealerByCode(world, dealer.parentKdvCode);
  if (!dataSource) return {};
  const { id: orgId, name: orgName } = productOf(world, lines[0]?.productId).org;
  return {
    agentDealers: agent
      ? [
          {
            code: agent.customerCode,
            kdvCode: agent.kdvCode,
            dealerName: agent.customerName,
            orgId,
            orgName,
          },
        ]
      : [],
    retailType: 'retail',
    ...(dataSource === 'user' && {
      recycleWay: '1',
      recycleWayName: '门店收旧',
      oldMachCategory: 'XYJ',
      oldMachCategoryName: oldMachineKinds.XYJ,
    }),
    ...(dataSource === 'O2O' && {
      skuOrderId: id,
      recycleOrderNum: 'JJHX00000000002',
      isOldNew: 1,
    }),
  };
}

/** Sells goods from a store's stock, and marks the coupons as used. */
export function sellInStore(world: World, customerId: number, sale: Fields): Order {
  const items: Fields[] = sale.salesOrderItem ?? [];
  const usedCoupons = world.coupons.filter(({ code }) =>
    items.some(item => codesIn(item).includes(code)),
  );
  if (usedCoupons.some(({ usedFor }) => usedFor)) refuse('卡券已使用，请移除后重试');
  if (!sale.deliveryMode) refuse('请选择配送方式');
  const newOrder = orderFrom(world, customerId, sale);
  const shelves = items.map(item => ({
    wmrWarehouse: `${item.wmrWarehouse}`,
    invStatusId: `${item.invStatus}`,
  }));
  // With the maker's card, prices can be below the allowed range. Prices of orders from outside are fixed.
  const agreedPrice = ({ price }: { price: number }) =>
    sale.couponType === '1' || sale.documentNum ? price : undefined;
  const order = sell(world, newOrder, shelves, { agreedPrice });
  for (const coupon of usedCoupons) coupon.usedFor = order.id;
  if (`${sale.isOldNew}` === '1')
    addOldMachine(world, {
      customerId,
      custShopInfoName: world.stores.find(({ id }) => id === newOrder.storeId)?.name ?? '',
      category: oldMachineKinds[sale.oldMachCategory]
        ? sale.oldMachCategory
        : refuse('请选择旧机品类'),
      contacts: newOrder.contact,
      contactsPhone: newOrder.phone,
      address: newOrder.address,
    });
  return order;
}

/** Enters the order of a distributor, or changes it. */
export function sellToDealer(world: World, sellerId: number, sale: Fields): Order {
  const buyer = dealerByCode(world, sale.customerCode) ?? refuse('客户不存在');
  const previousSale = world.orders.find(({ id }) => `${id}` === `${sale.id}`);
  const address = world.addresses.find(({ id }) => `${id}` === `${sale.addressId}`);
  const items: Fields[] = sale.salesOrderItem ?? [];
  const { org, group } = productOf(world, items[0]?.productCode);
  const newOrder = {
    customerId: buyer.id,
    sellerId,
    orgAndGroup: `${org.id}-${group.id}`,
    deliveryCode: sale.deliveryMode,
    remark: sale.message,
    contact: buyer.legalPerson,
    phone: address?.contactPersonTel ?? '',
    address: address?.address ?? '',
    lines: linesIn(items),
  };
  const shelves = items.map(item => ({
    wmrWarehouse: `${item.warehouseId}`,
    invStatusId: `${item.invStatus}`,
  }));
  if (previousSale && !canCancel(world, previousSale)) refuse('订单已审核或已结束，不能修改');
  const order = sell(world, newOrder, shelves, { agreedPrice: ({ price }) => price });
  // Cancelled last, so that the former order stays if the new one is refused.
  if (previousSale) cancelOrder(world, previousSale);
  return order;
}

/** Replaces a sale from outside the stores by the order that supplies it, once. */
export function supplySale(
  world: World,
  dealer: number,
  isWanted: (order: Order) => boolean,
  placeNewOrder: () => Order,
): Order {
  const requestedOrder = world.orders.find(order => order.sellerId === dealer && isWanted(order));
  if (!requestedOrder?.dataSource || stageOf(world, requestedOrder) !== 'placed')
    return refuse('订单已处理，请勿重复操作');
  const placedOrder = placeNewOrder();
  world.orders = world.orders.filter(order => order !== requestedOrder);
  return placedOrder;
}

export const sellReviewed = (world: World, dealer: number, sale: Fields) =>
  supplySale(
    world,
    dealer,
    order => saleNum(order) === sale.documentNum,
    () => sellInStore(world, dealer, sale),
  );
