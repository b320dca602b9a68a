import type { SalesOrderDetail } from '../../../api/records/sales';
import { agentSteps, type Step } from '../../../ComponentLibrary';

type Sold = Pick<SalesOrderDetail, 'status' | 'omsOrderStatusItem'> & {
  excuteOrg?: string;
  salesOrderItem: { wmrOutWarehouseType?: string | number }[];
};

/** Goods from the dealer's own warehouse are fetched there: the steps of a transport are left out. */
const ownWarehouse = '70';
const without = ['下单', '客户签收', '取消'];

/** How far a sale to an end user has come. */
export function saleSteps(order: Sold): Step[] {
  const { status, omsOrderStatusItem, salesOrderItem } = order;
  const type = salesOrderItem[0]?.wmrOutWarehouseType;
  // What the logistics know counts more than any status; a sale that is finished has been signed for.
  const known = omsOrderStatusItem?.length;
  const steps = agentSteps({
    ...order,
    status: known ? '' : status === 'finished' ? 'operated' : status,
  });
  if (!type) return [...steps.slice(0, 1), { title: '', icon: 'wuliu_new_dingdanpingshen' }];
  return `${type}` === ownWarehouse ? steps.filter(({ title }) => without.includes(title)) : steps;
}
