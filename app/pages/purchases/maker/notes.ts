import type { MakerOrderDetail, MakerOrderLine } from '../../../api/records/orders';
import { joined, money, type OrderedGoods, phrase } from '../../../ComponentLibrary';
import { formatPrice } from '../../../core/CommonUtils';

type Notes = NonNullable<OrderedGoods['notes']>;
type Header = MakerOrderDetail['orderHeader'];

/** How a line's price came about, where an order is looked at as a whole. */
export const orderDiscount = ({ fixedDiscount, makeUpType }: MakerOrderLine) =>
  joined(
    '',
    fixedDiscount && `固定折扣：${fixedDiscount}%，`,
    makeUpType && `补差类型：${makeUpType}`,
  );

const policy = (line: MakerOrderLine) =>
  line.policyLatitude &&
  [
    `政策选择：${line.policyLatitude} ${phrase`[${line.specialPriceVcode}]`}`,
    ` 折扣 ${line.discount || 0}%，直扣￥${formatPrice(line.deduct)}`,
    `，开票价￥${formatPrice(line.billPrice)}总数量 ${line.total || 0}`,
    `，可购数量 ${line.canQuantity || 0}，已购数量 ${line.remain || 0}`,
  ].join('');

const discounted = (line: MakerOrderLine): Notes => [
  joined('  ', `固定折扣:${line.fixedDiscount || 0}%`, line.priceGroupName),
  policy(line),
];

const subscribed = (line: MakerOrderLine, { activityName }: Header): Notes => [
  line.priceGroupName,
  (line.depositSum || activityName) && `定金 ￥${money(line.depositSum)}`,
  Number(line.actRebateMoney) > 0 && `返利金 ￥${line.actRebateMoney}`,
];

const byType: Record<string, (line: MakerOrderLine, header: Header) => Notes> = {
  routine: discounted,
  common: discounted,
  activity: subscribed,
  combined: line => [`直扣:￥${money(line.deduct)}`],
  level: line => [line.code],
};

/** What a line says of its price: each type of order makes it in another way. */
export const notesOf = (line: MakerOrderLine, header: Header): Notes =>
  byType[header.orderTypeCode]?.(line, header) ?? [];
