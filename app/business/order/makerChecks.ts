import type { Check } from '../../components/screen/check';
import {
  deliveryArea,
  lacks,
  lacksContact,
  lacksLabels,
  lacksMethod,
  lacksPhone,
  lacksSource,
  lacksStore,
  lacksStores,
  lacksStreet,
  lacksSubsidy,
  lacksTown,
  methodRefused,
  retailPrices,
  shipTo,
  toUser,
  when,
} from './checks';
import type { ToMaker } from './maker';
import type { Order } from './order';

interface OrderChecks<O> {
  /** Whether there is money for it: asked once it is known who pays. */
  money?: Check<O>[];
  /** Whether it tells who the end user is; every order that goes to one does. */
  asksUser?: (order: O) => unknown;
}

export const lacksRemark: Check<Order & ToMaker> = [
  ({ remark, needsRemark }) => !remark.trim() && needsRemark,
  '订单备注必填，请填写财务中台收款认领通知号后10位。',
];

/** What an order to the maker must have, in the order in which the dealer is told. */
export const makerChecks = <O extends Order & ToMaker>({
  money = [],
  asksUser = toUser,
}: OrderChecks<O> = {}): Check<O>[] => [
  ...when((order: O) => order.lists.billTo, lacks('billTo', '请选择开票户头')),
  lacks('address', order => `请选择${order.shared ? '统仓地址' : '仓库地址'}`),
  ...when((order: O) => order.shared, lacks('office', '请选择澜岳办事处')),
  ...money,
  lacksMethod,
  methodRefused,
  ...when(toUser, lacksSubsidy, lacksTown),
  shipTo,
  ...when(
    asksUser,
    deliveryArea('1', ({ orgId, matklId }) => [{ orgId, matklId }]),
  ),
  ...when(toUser, lacksStreet),
  lacksContact,
  lacksPhone,
  lacksRemark,
  lacksStores,
  ...when(asksUser, lacksStore, lacksSource, lacksLabels, retailPrices),
];
