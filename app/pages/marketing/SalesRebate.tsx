import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { ActivityRebate, ActivitySales } from '../../api/records/storeActivities';
import {
  Card,
  DetailScreen,
  money,
  palette,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';

const amountText = (amount: unknown) => `${money(amount)}万元`;
const countText = (count?: Id) => (count === undefined ? '' : `${count}张`);

const Figure = ({ name, value, large }: { name: string; value: string; large?: boolean }) => (
  <View style={[s.uf1, s.ptb(8)]}>
    <Text style={[s.fSize(12), s.lh(17), s.color(palette.muted)]}>{name}</Text>
    <Text
      style={[
        s.mt(2),
        s.fWeight('600'),
        ...(large
          ? [s.fSize(20), s.lh(28), s.color(palette.accent)]
          : [s.fSize(14), s.lh(20), s.color(palette.ink)]),
      ]}
    >
      {value}
    </Text>
  </View>
);

const SalesProgress = ({
  line: { matklName, realSale = 0, planSale = 0, saleRebate },
}: {
  line: ActivitySales;
}) => {
  const share = Number.parseFloat(saleRebate ?? '') || 0;
  return (
    <View style={s.ptb(8)}>
      <View style={[s.udr, s.ujb]}>
        <Text style={[s.fSize(14), s.lh(20), s.color(palette.ink)]}>{matklName}</Text>
        <Text style={[s.fSize(14), s.lh(20), s.color(palette.muted)]}>
          <Text style={s.color(palette.accent)}>{realSale}</Text>/{planSale}
        </Text>
      </View>
      <View style={[s.mt(6), s.h(16), s.radiusA(8), s.uof, s.bgColor(palette.chip)]}>
        <View
          style={[
            ...[s.h100, s.radiusA(8), s.ujc, s.plr(3), s.bgColor(palette.accent)],
            // At 0% the bar is still wide enough for its label.
            { width: `${share > 100 ? 100 : 8 + 0.92 * share}%` },
          ]}
        >
          <Text numberOfLines={1} style={[s.fSize(10), s.lh(14), s.color('#fff')]}>
            {share ? share.toFixed(1) : 0}%
          </Text>
        </View>
      </View>
    </View>
  );
};

/** Sales during a store's activity, and the expected rebate. */
export default function SalesRebate() {
  const { id, checkStatusShow, reviewStatusShow } = useParams<'SalesRebate'>();
  return (
    <DetailScreen<ActivityRebate>
      title="销售返利"
      load={() => ask(api.exclusiveActivity_salesRebatend_GET, { activityId: id })}
    >
      {sales => (
        <>
          <Card>
            <Text style={[s.fSize(12), s.lh(17), s.color(palette.muted)]}>
              数据更新至{sales.updateTime}
            </Text>
            {isOne(checkStatusShow) && (
              <View style={[s.udr, s.bb(0.5), s.bdColor(palette.line)]}>
                <Figure large name="销售总额" value={amountText(sales.totalAmount)} />
                {isOne(reviewStatusShow) && (
                  <Figure large name="预计返利" value={amountText(sales.rebate)} />
                )}
              </View>
            )}
            <View style={s.udr}>
              <Figure name="核销抖音券" value={countText(sales.douyinNum)} />
              <Figure name="以旧换新订单" value={countText(sales.oldNewNum)} />
              <Figure name="小区罗盘获客" value={countText(sales.guestNum)} />
            </View>
            <View style={s.udr}>
              <Figure name="高端品零售额" value={amountText(sales.highMoney)} />
              <Figure name="中端品零售额" value={amountText(sales.midMoney)} />
              <Figure name="低端品零售额" value={amountText(sales.lowMoney)} />
            </View>
          </Card>
          <Card title="销售明细">
            {sales.saleInfoList?.map((line, index) => (
              <SalesProgress key={index} line={line} />
            ))}
          </Card>
        </>
      )}
    </DetailScreen>
  );
}
