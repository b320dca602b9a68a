import { View } from 'react-native';
import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import type { WeekConsultation } from '../../api/records/messages';
import {
  type Action,
  Card,
  Code,
  DetailScreen,
  Facts,
  Lines,
  ProductRow,
  palette,
  phrase,
  ShownError,
  AtomicStyles as s,
  sum,
  Tag,
  Totals,
  useParams,
} from '../../ComponentLibrary';
import { NoAnswer } from '../../core/request';

/** Titles for requests to change the week of arrival. Other requests have no title. */
const requestTitles: Record<string, string> = { advance: '申请提前到货周', delay: '调整到货周' };

/** Only status 200 in the answer means success. Any other answer is a refusal. */
async function decide(id: Id, status: 'agree' | 'disagree') {
  const answer = await ask(api.order_updateConsultLognd_POST, { id, status }, raw);
  if (`${answer?.status}` === '200') return;
  throw answer ? new ShownError('操作失败') : new NoAnswer();
}

/** A to-do in which the maker asks whether an order may arrive in another week. */
export default function Tododetails() {
  const { id = '', type: isDone } = useParams<'Tododetails'>();

  const decision = (label: string, status: 'agree' | 'disagree'): Action<WeekConsultation> => ({
    label,
    when: () => !isDone,
    send: () => decide(id, status),
    done: '提交成功',
    leavesPage: true,
    main: status === 'agree',
  });

  return (
    <DetailScreen<WeekConsultation>
      title="待办详情"
      load={async () => ({
        ...(await ask(api.order_getSalesOrderConsulthtm_GET, { id })),
        id,
      })}
      actions={[decision('不同意', 'disagree'), decision('同意', 'agree')]}
    >
      {({ orderHeader: order, orderLines = [] }) => {
        const requestTitle = requestTitles[order.consultTypeCode];
        return (
          <>
            {requestTitle && (
              <Card
                title={requestTitle}
                right={order.weekAdvanceName}
                rightColour={palette.accent}
              />
            )}
            <Card title="订单信息" right={order.payStatus}>
              <Code>{order.orderCode}</Code>
              <View style={[s.udr, s.mtb(6), { gap: 6 }]}>
                <Tag text={order.orgName} />
                <Tag text={order.consultType} />
              </View>
              <Facts
                rows={[
                  ['处理状态', order.agreeStatus, { when: isDone }],
                  [`${requestTitle ? '原' : ''}要求到货周`, order.weekName],
                  ['订单类型', order.orderType],
                  ['订单来源', order.orderSource],
                  ['配送方式', order.deliveryType],
                  ['收货地址', order.orderAddress],
                  ['是否使用返利', order.isRebate],
                  ['有效期至', order.expireDate],
                ]}
              />
            </Card>
            <Card title="商品信息">
              <Lines of={orderLines}>
                {(line, index) => (
                  <ProductRow
                    key={index}
                    picture={{ productId: line.productId }}
                    name={line.zzprdmodel}
                    specs={[line.color, phrase`补差类型：${line.makeUpType}`, line.priceGroupName]}
                    price={line.billPrice}
                    quantity={line.qty}
                  />
                )}
              </Lines>
              <Totals quantity={sum(orderLines, ({ qty }) => qty)} amount={order.orderAmt} />
            </Card>
          </>
        );
      }}
    </DetailScreen>
  );
}
