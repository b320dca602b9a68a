import type { SalesOrderDetail } from '../../../api/records/sales';
import { agentSteps, type Step } from '../../../ComponentLibrary';

type Sale = Pick<SalesOrderDetail, 'status' | 'omsOrderStatusItem'> & {
  excuteOrg?: string;
  salesOrderItem: { wmrOutWarehouseType?: string | number }[];
};

/** The type of the dealer's own warehouses. Goods are picked up there, so there is no transport. */
const ownWarehouse = '70';
const stepsWithoutTransport = ['下单', '客户签收', '取消'];

/** The steps of a sale to an end user, up to the delivery. */
export function saleSteps(order: Sale): Step[] {
  const { status, omsOrderStatusItem, salesOrderItem } = order;
  const type = salesOrderItem[0]?.wmrOutWarehouseType;
  // The shipment's records count more than the status. A finished sale was signed for.
  const hasShipment = omsOrderStatusItem?.length;
  const steps = agentSteps({
    ...order,
    status: hasShipment ? '' : status === 'finished' ? 'operated' : status,
  });
  if (!type) return [...steps.slice(0, 1), { title: '', icon: 'wuliu_new_dingdanpingshen' }];
  return `${type}` === ownWarehouse
    ? steps.filter(({ title }) => stepsWithoutTransport.includes(title))
    : steps;
}
