import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { FeeDocumentRow } from '../../api/records/fees';
import {
  type Action,
  Actions,
  Card,
  choice,
  dateRange,
  ListScreen,
  money,
  NavigationService,
  palette,
  AtomicStyles as s,
  Tag,
  Text,
  TimeLeft,
  tabularDigits,
  text,
  useParams,
} from '../../ComponentLibrary';
import { PayAtOnce } from './PayAtOnce';

const status = choice('单据状态', 'status', {
  1: '待支付',
  2: '已支付',
  3: '已取消',
  4: '已过期',
  7: '退款失败',
  8: '退款中',
  10: '退款成功',
});
const type = choice('单据类型', 'documentType', { 1: '支付单', 2: '补交单', 3: '退费单' });

const isDue = ({ status }: FeeDocumentRow) => Number(status) === 1;

const [paidColour, closedColour] = [palette.accent, '#6D819F'];
const colours: Partial<Record<string, string>> = {
  2: paidColour,
  9: paidColour,
  10: paidColour,
  3: closedColour,
  4: closedColour,
};

const actions: Action<FeeDocumentRow>[] = [
  {
    label: '去支付',
    main: true,
    when: isDue,
    run: ({ feeCode }) => NavigationService.navigate('SinglePay', { feeCode, flag: true }),
  },
  {
    label: '查看详情',
    when: document => !isDue(document),
    run: ({ feeCode }) => NavigationService.navigate('ServiceChargeDetail', { feeCode }),
  },
];

const smallText = [s.fSize(13), s.lh(20), s.color(palette.muted)];

function DocumentCard({ document }: { document: FeeDocumentRow }) {
  const { feeCode, label, status, totalAmount, refundMoney, createdDateEndStr } = document;
  return (
    <Card
      title={feeCode}
      right={document.statusName}
      rightColour={colours[`${status}`] ?? palette.alert}
    >
      <View style={[s.udr, s.uac, { columnGap: 8 }]}>
        <Text style={[smallText, { flexShrink: 1 }]}>{document.creator}</Text>
        <Tag text={label} />
      </View>
      <View style={[s.udr, s.uac, s.ujb]}>
        <Text style={smallText}>{document.createdDateStr}</Text>
        <Text style={[s.fSize(16), s.fWeight('600'), s.color(palette.ink), tabularDigits]}>
          {label === '退费' && '+'}
          {money(totalAmount)}
        </Text>
      </View>
      {!!Number(refundMoney) && (
        <Text style={[s.utxr, s.fSize(12), s.lh(18), s.color('#B06D1F')]}>
          已退款({money(refundMoney)})
        </Text>
      )}
      <Actions of={actions} row={document} />
      {isDue(document) &&
        (label === '补交' ? <PayAtOnce /> : <TimeLeft until={createdDateEndStr} />)}
    </Card>
  );
}

/**
 * The fee documents for the deliveries of a dealer's orders. They can be paid one by one or
 * together.
 */
export default function ServiceChargeList() {
  const { title = '服务费单据' } = useParams<{ title: string }>();
  return (
    <ListScreen<FeeDocumentRow>
      title={title}
      bar={[status, type]}
      drawer={[
        text('服务费单号', 'feeCode'),
        text('关联订单号', 'relationOrderCode'),
        dateRange('下单日期', 'createdDate'),
      ]}
      load={(terms, pageNo) =>
        pages(api.fast_orderServiceFee_orderServiceFee_pagend_POST, { ...terms, pageNo })
      }
      row={document => <DocumentCard document={document} />}
      keyOf={({ feeCode }) => feeCode}
      batch={{
        when: isDue,
        clearsOnLoad: true,
        actions: [
          {
            label: '批量支付',
            run: documents =>
              NavigationService.navigate('MultiplePay', {
                feeCode: documents.map(({ feeCode }) => feeCode).join(','),
                flag: true,
              }),
          },
        ],
      }}
      reloadOn="focus"
      empty="暂无数据"
      emptyText="暂无内容哦~"
    />
  );
}
