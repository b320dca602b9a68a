import { MainApiClient as api, ask } from '../../../api';
import {
  deliveryArea,
  lacks,
  lacksContact,
  lacksLabels,
  lacksMethod,
  lacksPhone,
  lacksSource,
  lacksStreet,
  lacksSubsidy,
  lacksTown,
  methodRefused,
  oddPhone,
  retailPrices,
  shipTo,
  toDealer,
  toUser,
  unlessRefused,
  when,
} from '../../../business/order/checks';
import { badgesOf, type Check } from '../../../ComponentLibrary';
import { type AgentOrder, sellerOf } from './order';

/** Premium goods that go to an end user: the order tells whether the region is a pilot for them. */
async function findPilotRegion(order: AgentOrder) {
  const premium = order.lines.some(({ productLabel }) => badgesOf(productLabel, ['翎澈']).length);
  order.vexaFlag =
    premium &&
    !!toUser(order) &&
    !!(await ask(
      api.order_common_isVexaPilotRegionnd_GET,
      { regionTownCode: order.regions.town?.key },
      { ok: [0], pick: 'data' },
    ).catch(unlessRefused));
}

/** What an order from an agent must have, in the order in which the dealer is told. */
export const agentChecks: Check<AgentOrder>[] = [
  lacks('supplier', '请选择供应商'),
  ...when(toDealer, lacks('warehouse', '请选择入库仓库'), lacks('address', '请选择收货地址')),
  shipTo,
  ...when(toUser, [({ chosen }) => !chosen.store?.kdvCode, '请选择销量所属门店']),
  lacksMethod,
  [
    ({ reviews, method }) => reviews && method?.shipToCheck,
    '审核出库O2O单时仅可选择toC配送，由代理商直发用户',
  ],
  methodRefused,
  ...when(toUser, lacksSubsidy, lacksTown),
  ...when(
    toUser,
    deliveryArea('2', (order: AgentOrder) =>
      order.lines.map(({ orgId, materialGroupId }) => ({
        orgId: sellerOf(order, orgId),
        matklId: materialGroupId,
      })),
    ),
  ),
  [findPilotRegion, ''],
  ...when(toUser, lacksStreet),
  lacksContact,
  lacksPhone,
  ...when(toUser, lacksSource, lacksLabels),
  oddPhone,
  ...when(toUser, retailPrices),
];
