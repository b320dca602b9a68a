import { dms } from '../../../api';
import type { SalesOrder } from '../../../api/records/sales';
import { type Action, NavigationService, payFee, salePages } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { releaseOrder } from '../releaseOrder';
import { report } from './report';

export const feeIsDue = ({ statusCode }: SalesOrder) => statusCode === 'unpay_delivery';

/** What can be done about a sale, as its state allows. */
export const saleActions: Action<SalesOrder>[] = [
  {
    label: '去支付',
    main: true,
    when: feeIsDue,
    run: ({ feeList: [feeCode] = [] }) => payFee(feeCode),
  },
  {
    label: '查看详情',
    run: ({ id, documentType }) =>
      NavigationService.navigate(salePages[documentType] ?? 'Orderdetails', { id }),
  },
  {
    label: '查看物流',
    when: order => order.documentType === 'normal' || !feeIsDue(order),
    run: ({ id }) => NavigationService.navigate('Retail', { id }),
  },
  { label: '报装报修', main: true, when: ({ isCanInstall }) => isCanInstall === 'Y', run: report },
  {
    label: '电子小票',
    when: order => order.documentType === 'retail' && !feeIsDue(order),
    async run({ documentNum }) {
      const { data: url } = await dms('generateShareBillImage', { documentNum });
      NavigationService.navigate('ElectronicReceipt', { url });
    },
  },
  {
    label: '取消审核',
    when: ({ canReleaseReserve }) => isOne(canReleaseReserve),
    confirm: { content: '确认是否取消审核', ok: '确认' },
    send: releaseOrder,
    done: ({ msg }) => msg,
  },
  {
    label: '取消订单',
    when: feeIsDue,
    confirm: { content: '您确定取消订单？', cancel: '我再想想' },
    send: ({ id: orderIds }) => dms('cancelRetailOrder', { orderIds }, { as: 'dealer' }),
  },
];
