import type { MakerOrderDetail, MakerOrderLine } from '../../../api/records/orders';
import { joined, money, type OrderedGoods, phrase } from '../../../ComponentLibrary';
import { formatPrice } from '../../../core/CommonUtils';

type Notes = NonNullable<OrderedGoods['notes']>;
type Header = MakerOrderDetail['orderHeader'];

/** The fixed discount of a line, and its type of price difference. */
export const orderDiscount = ({ fixedDiscount, makeUpType }: MakerOrderLine) =>
  joined(
    '',
    fixedDiscount && `固定折扣：${fixedDiscount}%，`,
    makeUpType && `补差类型：${makeUpType}`,
  );

const policyNote = (line: MakerOrderLine) =>
  line.policyLatitude &&
  [
    `政策选择：${line.policyLatitude} ${phrase`[${line.specialPriceVcode}]`}`,
    ` 折扣 ${line.discount || 0}%，直扣￥${formatPrice(line.deduct)}`,
    `，开票价￥${formatPrice(line.billPrice)}总数量 ${line.total || 0}`,
    `，可购数量 ${line.canQuantity || 0}，已购数量 ${line.remain || 0}`,
  ].join('');

const discountNotes = (line: MakerOrderLine): Notes => [
  joined('  ', `固定折扣:${line.fixedDiscount || 0}%`, line.priceGroupName),
  policyNote(line),
];

const activityNotes = (line: MakerOrderLine, { activityName }: Header): Notes => [
  line.priceGroupName,
  (line.depositSum || activityName) && `定金 ￥${money(line.depositSum)}`,
  Number(line.actRebateMoney) > 0 && `返利金 ￥${line.actRebateMoney}`,
];

const notesByType: Record<string, (line: MakerOrderLine, header: Header) => Notes> = {
  routine: discountNotes,
  common: discountNotes,
  activity: activityNotes,
  combined: line => [`直扣:￥${money(line.deduct)}`],
  level: line => [line.code],
};

/** Notes on the price of a line. Each type of order determines prices in its own way. */
export const notesOf = (line: MakerOrderLine, header: Header): Notes =>
  notesByType[header.orderTypeCode]?.(line, header) ?? [];
