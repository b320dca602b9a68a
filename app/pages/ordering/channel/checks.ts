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
  lacksStore,
  lacksStreet,
  lacksTown,
  methodRefused,
  toDealer,
  toEndUser,
  toUser,
  when,
  wrongPhone,
} from '../../../business/order/checks';
import { wantedLines } from '../../../business/order/order';
import { checkRetailPrices } from '../../../business/order/retail';
import type { Check } from '../../../ComponentLibrary';
import type { ChannelOrder } from './order';

/** The checks of an order for a building site. */
export const channelChecks: Check<ChannelOrder>[] = [
  lacksChoice('materialGroup', '请选择物料组'),
  lacksChoice('supplier', '请选择供应商'),
  lacksChoice('project', '请选择工程项目'),
  ...when((order: ChannelOrder) => !toEndUser(order), lacksChoice('warehouse', '请选择入库仓库')),
  lacksMethod,
  methodRefused,
  ...when(toUser, lacksStore),
  ...when(toDealer, lacksChoice('address', '请选择收货地址')),
  incompleteAddress,
  ...when(toUser, lacksTown, lacksStreet),
  lacksContact,
  lacksPhone,
  wrongPhone,
  ...when(toEndUser, lacksSource, lacksLabels),
  [({ lines }) => !wantedLines(lines).length, '请选择商品'],
  lacksPrice,
  ...when(
    toEndUser,
    deliveryArea('2', ({ chosen }: ChannelOrder) => [
      { orgId: chosen.project?.orgId, matklId: chosen.materialGroup?.key },
    ]),
    // The message counts only the lines that are ordered.
    [({ lines }) => checkRetailPrices(wantedLines(lines)), ''],
  ),
];
