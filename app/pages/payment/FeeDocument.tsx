import { MainApiClient as api, ask } from '../../api';
import {
  Card,
  DetailScreen,
  Facts,
  NavigationService,
  openExternalPage,
  useParams,
} from '../../ComponentLibrary';
import { isAndroid } from '../../core/PlatformFlags';
import { links } from '../../platform/links';
import { FeeCard, RelatedOrders } from './FeeCard';
import { areMakerOrders, loadCounts, ordersIn } from './feeLines';

async function loadDocument(feeCode: string, isSource?: boolean) {
  const answer = await ask(api.orderServiceFee_queryFeeItemnd_POST, { feeCode }, { ok: [0] });
  const { main, data = [] } = answer;
  const isMakerOrder = areMakerOrders(main.relationOrderCode);
  const isCountedByMaker = isSource ? main.documentSourceName !== 'DMS' : isMakerOrder;
  const { lines, orders } = await loadCounts(
    data.map(({ zzprdmodel: name, salesOrderItemId: makerId, dmsIdS: gatewayId, ...line }) => ({
      ...line,
      name,
      makerId,
      gatewayId,
    })),
    isCountedByMaker ? 'maker' : 'gateway',
  );
  return {
    ...main,
    orders: isCountedByMaker ? ordersIn(main.relationOrderCode, main.relationOrderId) : orders,
    lines: lines.map(line => ({
      ...line,
      qty: isMakerOrder && main.label && line.count ? line.count.ordered : line.qty,
    })),
  };
}

interface Props {
  /** The page was opened from a document that refers to this one as its original. */
  isSource?: boolean;
}

/** A document about the delivery fees of some orders, which are charged or refunded. */
export function FeeDocument({ isSource }: Props) {
  const { feeCode = '' } = useParams<{ feeCode: string }>();
  return (
    <DetailScreen
      title="服务费单据详情"
      load={() => loadDocument(feeCode, isSource)}
      actions={[
        { label: '查看协议', run: () => NavigationService.navigate('LogisticsAgreement') },
        {
          label: '查看发票',
          main: true,
          when: ({ invoiceUrl }) => invoiceUrl,
          // Invoices may be PDFs, which Android's web view and a browser's sandboxed frame can't
          // show.
          run: ({ invoiceUrl: url = '' }) =>
            openExternalPage(url, () =>
              isAndroid ? links.open(url) : NavigationService.navigate('ViewInvoice', { url }),
            ),
        },
      ]}
    >
      {({ label, parentFeeCode = '', status, ...document }) => {
        const isPaid = (isSource ? [2] : [2, 9]).includes(Number(status));
        const isRefund = label === '退费';
        return (
          <>
            <Card title="基本信息">
              <Facts
                rows={[
                  ['服务费单号：', document.feeCode, { copy: true }],
                  ['单据类型：', document.documentTypeName],
                  ['单据状态：', document.statusName],
                  ['单据来源：', document.documentSourceName],
                ]}
              />
            </Card>
            <FeeCard
              lines={document.lines}
              counts={({ rejected, signed, cancelled }) => [
                ['已拒收', rejected],
                ['已签收', signed],
                ...(isSource || label !== '补交'
                  ? [['已取消', cancelled] as [string, unknown]]
                  : []),
              ]}
              volume={document.volumeAll}
              amount={document.totalAmount}
              refunded={!isSource && document.refundMoney}
            />
            <Card title="其他信息">
              <Facts
                rows={[
                  ['发票类型：', document.invoiceTypeName],
                  ['发票状态：', document.invoiceStatusName],
                  ['下单人：', document.creator],
                  ['下单时间：', document.createdDateStr],
                  ['关联订单号：', <RelatedOrders key="orders" orders={document.orders} />],
                  [
                    '原始单据号：',
                    parentFeeCode,
                    {
                      when: !isSource && parentFeeCode,
                      open: () =>
                        NavigationService.navigate('NoParentDetail', { feeCode: parentFeeCode }),
                    },
                  ],
                  ['支付方式：', document.payTypeName, { when: isPaid && document.payTypeName }],
                  ['支付时间：', document.payTime, { when: isPaid && document.payTime }],
                  ['退款方式：', document.refundType, { when: isRefund && document.refundType }],
                  ['退款时间：', document.refundTime, { when: isRefund && document.refundTime }],
                ]}
              />
            </Card>
          </>
        );
      }}
    </DetailScreen>
  );
}
