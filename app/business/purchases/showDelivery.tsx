import { MainApiClient as api, ask } from '../../api';
import { Code } from '../../components/screen/Code';
import { type Fact, Facts } from '../../components/screen/Facts';
import { NavigationService } from '../../core/NavigationService';
import { showSheet } from '../../core/popups/Sheet';
import { Refused } from '../../core/Refused';

interface Delivery {
  /** Who brings it, where that is no express company. */
  serviceCompanyCode?: string;
  deliveryCompanyName?: string;
  /** Joined by ",". */
  deliveryExpressNbr?: string;
}

/** Where the goods of an order at an online shop are: on a page of its own, or with an express company. */
export async function showDelivery(order: { orderCode: string; orderStatus: string }) {
  const { orderCode, orderStatus } = order;
  const delivery: Delivery | undefined = await ask(api.zorq_soDeliverynd_GET, { orderCode });
  const { serviceCompanyCode, deliveryCompanyName, deliveryExpressNbr } = delivery ?? {};
  if (serviceCompanyCode)
    return NavigationService.navigate('OnlineRetailersOrderProgress', { orderCode, orderStatus });
  if (!deliveryExpressNbr) throw new Refused('暂无发货进度');
  const numbers = deliveryExpressNbr.split(',');
  const rows: Fact[] = [
    ['快递公司：', deliveryCompanyName],
    ['快递单号：', numbers.map(number => <Code key={number}>{number}</Code>)],
  ];
  // Nothing waits until it is closed.
  void showSheet('查看物流信息', <Facts rows={rows} />);
}
