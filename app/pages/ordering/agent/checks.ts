import type { Id } from '../../../api/records/common';
import {
  deliveryArea,
  incompleteAddress,
  lacksChoice,
  lacksContact,
  lacksLabels,
  lacksMethod,
  lacksPhone,
  lacksPrice,
  lacksSource,
  lacksStreet,
  lacksSubsidy,
  lacksTown,
  methodRefused,
  pilotRegion,
  retailPrices,
  toDealer,
  toUser,
  when,
  wrongPhone,
} from '../../../business/order/checks';
import { wantedLines } from '../../../business/order/order';
import type { Check } from '../../../ComponentLibrary';
import type { BaseAgentOrder } from './order';

export const agentChecks = <O extends BaseAgentOrder>(
  groups: (order: O) => { orgId?: Id; matklId?: Id }[],
): Check<O>[] => [
  lacksChoice('supplier', '请选择供应商'),
  lacksPrice,
  ...when(
    toDealer,
    lacksChoice('warehouse', '请选择入库仓库'),
    lacksChoice('address', '请选择收货地址'),
  ),
  incompleteAddress,
  ...when(toUser, [({ chosen }) => !chosen.store?.kdvCode, '请选择销量所属门店']),
  lacksMethod,
  [
    ({ isForwarded, method }) => isForwarded && method?.shipToCheck,
    '审核出库O2O单时仅可选择toC配送，由代理商直发用户',
  ],
  methodRefused,
  ...when(toUser, lacksSubsidy, lacksTown),
  ...when(toUser, deliveryArea('2', groups)),
  pilotRegion(order =>
    toUser(order) ? wantedLines(order.lines).map(({ productLabel }) => productLabel) : [],
  ),
  ...when(toUser, lacksStreet),
  lacksContact,
  lacksPhone,
  ...when(toUser, lacksSource, lacksLabels),
  wrongPhone,
  ...when(toUser, retailPrices),
];
