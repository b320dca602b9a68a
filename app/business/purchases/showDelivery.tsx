import { MainApiClient as api, ask } from '../../api';
import type { OnlineDelivery } from '../../api/records/onlineOrders';
import { Code } from '../../components/screen/Code';
import { type Fact, Facts } from '../../components/screen/Facts';
import { whileBusy } from '../../core/kit/whileBusy';
import { NavigationService } from '../../core/NavigationService';
import { showSheet } from '../../core/popups/Sheet';
import { ShownError } from '../../core/ShownError';

export const parcels = ({
  deliveryCompanyName,
  deliveryExpressNbr = '',
}: OnlineDelivery): Fact[] =>
  deliveryExpressNbr
    ? [
        ['快递公司：', deliveryCompanyName],
        [
          '快递单号：',
          deliveryExpressNbr.split(',').map(number => <Code key={number}>{number}</Code>),
        ],
      ]
    : [];

/** Shows where the goods of an online order are: on a page, or as tracking numbers of an express company. */
export async function showDelivery(order: { orderCode: string; orderStatus: string }) {
  const { orderCode, orderStatus } = order;
  const delivery: OnlineDelivery =
    (await whileBusy(ask(api.zorq_soDeliverynd_GET, { orderCode }))) ?? {};
  if (delivery.serviceCompanyCode)
    return NavigationService.navigate('OnlineRetailersOrderProgress', { orderCode, orderStatus });
  const rows = parcels(delivery);
  if (!rows.length) throw new ShownError('暂无发货进度');
  // `void`: the action doesn't wait until the sheet is closed.
  void showSheet('查看物流信息', <Facts rows={rows} />);
}
