import { dms } from '../../../api';
import type { SalesOrder } from '../../../api/records/sales';
import { type Action, NavigationService, payFee, salePages } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { whileBusy } from '../../../core/kit/whileBusy';
import { revokeApproval } from '../revokeApproval';
import { requestService } from './requestService';

export const isFeeDue = ({ statusCode }: SalesOrder) => statusCode === 'unpay_delivery';

export const saleActions: Action<SalesOrder>[] = [
  {
    label: '去支付',
    main: true,
    when: isFeeDue,
    run: ({ feeList: [feeCode] = [] }) => payFee(feeCode),
  },
  {
    label: '查看详情',
    run: ({ id, documentType }) =>
      NavigationService.navigate(salePages[documentType] ?? 'Orderdetails', { id }),
  },
  {
    label: '查看物流',
    when: order => order.documentType === 'normal' || !isFeeDue(order),
    run: ({ id }) => NavigationService.navigate('Retail', { id }),
  },
  {
    label: '报装报修',
    main: true,
    when: ({ isCanInstall }) => isCanInstall === 'Y',
    run: requestService,
  },
  {
    label: '电子小票',
    when: order => order.documentType === 'retail' && !isFeeDue(order),
    async run({ documentNum }) {
      const { data: url } = await whileBusy(dms('generateShareBillImage', { documentNum }));
      NavigationService.navigate('ElectronicReceipt', { url });
    },
  },
  {
    label: '取消审核',
    when: ({ canReleaseReserve }) => isOne(canReleaseReserve),
    confirm: { content: '确认是否取消审核', ok: '确认' },
    send: revokeApproval,
    done: ({ msg }) => msg,
  },
  {
    label: '取消订单',
    when: isFeeDue,
    confirm: { content: '您确定取消订单？', cancel: '我再想想' },
    send: ({ id: orderIds }) => dms('cancelRetailOrder', { orderIds }, { as: 'dealer' }),
  },
];
