import { type Context, type Fields, refuse } from '../kit';
import { customerOf } from '../world/accounts';
import { deliveryMethods, isDirect, isSentToAddress } from '../world/delivery';

/** Refuses orders without the fields that each delivery needs. */
export function checkDelivery(code: string | undefined, fields: Fields) {
  if (!code) refuse('请选择配送方式');
  if (!fields.contact) refuse('请填写联系人');
  if (!fields.phone) refuse('请填写联系方式');
  if (isSentToAddress(code) && !(fields.town && fields.address))
    refuse('订单缺少收货地区或详细地址');
  if (isDirect(code) && !fields.store) refuse('直配订单缺少销量所属门店');
}

/** Reads the terms of an order from a request with the field names of the cart. */
export function termsOf({ world, account }: Context, fields: Fields) {
  const { customerId } = account;
  const method = deliveryMethods.find(({ id }) => `${id}` === `${fields.trans}`);
  const deliveryCode = method?.code ?? '';
  checkDelivery(deliveryCode, {
    contact: fields.contact,
    phone: fields.mobile,
    town: fields.town,
    address: fields.address3,
    // Customised goods are ordered without a store.
    store: fields.salesShopInfoId || fields.modelId,
  });
  const addressOf = (id: unknown) => world.addresses.find(address => `${address.id}` === `${id}`);
  const shipTo = addressOf(fields.address1);
  if (shipTo?.customerId !== customerId) return refuse('请选择仓库地址');
  const isToAddress = isSentToAddress(deliveryCode);
  const distributor = deliveryCode === '05' && addressOf(fields.address4);
  if (deliveryCode === '05' && !distributor) refuse('请选择分销商地址');
  if (!isToAddress && !shipTo.townCode && !fields.validTown)
    refuse('收货地址省市区数据存在缺失，请补全后再提交订单');
  const { shares, paysBySite } = customerOf(world, account);
  if (paysBySite === shipTo.orgId && !fields.orderCode) refuse('请填写收款认领通知号');
  if (paysBySite !== shipTo.orgId && !fields.billTo) refuse('请选择开票户头');
  if (shares && !fields.officeId) refuse('请选择澜岳办事处');
  return {
    customerId,
    deliveryCode,
    contact: fields.contact,
    phone: fields.mobile,
    address: isToAddress ? fields.address3 : (distributor || shipTo).address,
    remark: fields.orderCode ?? '',
    setsOff: fields.orderRebate === 'Y',
    ...(isToAddress && { town: fields.town, storeId: Number(fields.salesShopInfoId) || undefined }),
  };
}
