import { codesOf, type Order } from './order';

/** Of an order that the dealer pays from its account with the maker. */
export interface PaidFromAccount {
  /** Rebates of former orders are set off. */
  useRebate: boolean;
}

/** What every order to the maker says, whatever is ordered. */
export function makerFields(order: Order & PaidFromAccount) {
  const { method, chosen, source, labels, mended, shared, day } = order;
  const { district, town } = codesOf(order);
  const toUser = <T>(value: T) => (method?.endUser ? value : '');
  return {
    orderRebate: order.useRebate ? 'Y' : 'N',
    trans: method?.id,
    haveDeliveryFee: method?.haveDeliveryFee ?? 0,
    orderCode: order.remark,
    billTo: chosen.billTo?.key,
    contact: order.contact,
    mobile: order.phone,
    address1: chosen.address?.key,
    address3: order.street,
    officeId: chosen.office?.key,
    district,
    town: toUser(town),
    validTown: method?.shipToCheck && !shared ? mended?.key : '',
    arrivalTimeStr: day && `${day} 23:59:59`,
    labelList: toUser(labels.map(({ id }) => id).join(',')),
    sourceId: toUser(source?.id ?? ''),
    gender: toUser(order.gender),
    salesShopInfoId: toUser(chosen.store?.code),
    isCountrySubsidy: toUser(order.subsidy),
  };
}
