import type { MakerOrderDetail } from '../../../api/records/orders';
import type { Fact } from '../../../ComponentLibrary';
import { joined } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';

export const isDirectBuy = ({ orderHeader }: MakerOrderDetail) =>
  isOne(orderHeader.distributionBuy);

export function basicFacts(order: MakerOrderDetail): Fact[] {
  const { orderHeader: head } = order;
  const { orderTypeCode: type, agentName, agentCode } = head;
  return [
    ['上级代理', joined('-', agentName, agentCode), { when: agentName }],
    ['订单类型', `${head.orderType ?? ''}${isDirectBuy(order) ? '(直采)' : ''}`],
    ['订单来源', head.orderSource],
    ['工程名称', head.projectName, { when: type === 'project' }],
    ['特惠编码', head.reportCode, { when: type === 'level' }],
    ['套购名称', head.packageName, { when: type === 'combined' }],
    ['开票户头', head.fullName],
  ];
}

export const receiverFacts = ({ orderHeader: head }: MakerOrderDetail): Fact[] => [
  ['配送方式', head.deliveryType],
  ['分销商地址', head.address, { when: head.deliveryTypeCode === '06' }],
  ['直配地址', head.address, { when: head.deliveryTypeCode === '04' }],
  ['联系人', head.contact],
  ['联系方式', head.contactPhone],
  ['收货地址', head.address2],
];

/** The terms on which the order was placed. */
export function agreedFacts(order: MakerOrderDetail): Fact[] {
  const { orderHeader: head, auditedOpinion, expireDate, isAllowAdvancDeliver } = order;
  const isRoutine = head.orderTypeCode === 'routine';
  return [
    // Some orders contain the word "null" instead of no number.
    ['客户采购订单号', head.purchaseCode === 'null' ? '无' : head.purchaseCode, { fallback: '' }],
    ['是否使用返利', head.isRebate === 'Y' ? '是' : '否'],
    ['是否允许提前发货', isOne(isAllowAdvancDeliver) ? '允许' : '不允许'],
    ['驳回意见', auditedOpinion, { when: isRoutine, fallback: '' }],
    ['有效截至', expireDate],
    ['要求到货周', head.weekName, { when: isRoutine }],
  ];
}
