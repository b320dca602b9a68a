import type { Check } from '../../components/screen/check';
import {
  deliveryArea,
  incompleteAddress,
  lacksChoice,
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
  toUser,
  when,
} from './checks';
import type { MakerOrderFields } from './maker';
import type { Order } from './order';

interface OrderChecks<O> {
  /** Checks of the balance. They come after those of payer and address. */
  money?: Check<O>[];
  /** Whether the order asks for the end user's details. Default: for each delivery to one. */
  asksUser?: (order: O) => unknown;
}

export const lacksRemark: Check<Order & MakerOrderFields> = [
  ({ remark, needsRemark }) => !remark.trim() && needsRemark,
  '订单备注必填，请填写财务中台收款认领通知号后10位。',
];

export const makerChecks = <O extends Order & MakerOrderFields>({
  money = [],
  asksUser = toUser,
}: OrderChecks<O> = {}): Check<O>[] => [
  ...when((order: O) => order.lists.billTo, lacksChoice('billTo', '请选择开票户头')),
  lacksChoice('address', order => `请选择${order.shared ? '统仓地址' : '仓库地址'}`),
  ...when((order: O) => order.shared, lacksChoice('office', '请选择澜岳办事处')),
  ...money,
  lacksMethod,
  methodRefused,
  ...when(toUser, lacksSubsidy, lacksTown),
  incompleteAddress,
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
