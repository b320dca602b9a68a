import { View } from 'react-native';
import type { Participation } from '../../../api/records/activities';
import { PictureOverlay } from '../../../business/goods/PictureOverlay';
import { activityKind } from '../../../business/order/activity';
import {
  Actions,
  Card,
  Facts,
  GoodsLines,
  joined,
  palette,
  SmallPrintRow,
  AtomicStyles as s,
  Tag,
  Text,
} from '../../../ComponentLibrary';
import { activityRow } from '../ActivityRow';
import { claimActions } from './actions';
import { claimCounts, claimedLines, claimState } from './records';

function goodsIn(record: Participation) {
  const kind = activityKind({ discountTypeName: record.discountTypeName });
  const invalidText = claimState(record).expired ? '已过期' : Number(record.status) === 1 && '无效';
  return claimedLines(record).map(line => ({
    ...activityRow(line),
    quantity: kind === 'package' ? line.packageNum : line.buyQty,
    overlay: invalidText && <PictureOverlay text={invalidText} />,
    group:
      kind === 'combination'
        ? { code: line.productGroup, name: line.productGroupRemark, each: line.packageNum }
        : undefined,
  }));
}

interface Props {
  record: Participation;
  /** The user is the agent of the distributor that made the claim, and can't change it. */
  asAgent?: boolean;
}

/** A claim in an activity, with the actions that are still possible. */
export function ParticipationCard({ record, asAgent }: Props) {
  const { actPro, fwOrgName, discountTypeName, mdmCode, custInfoName } = record;
  const [claimed, ordered] = claimCounts(record, asAgent);
  const { due, late } = claimState(record);
  return (
    <Card title={joined('-', actPro.activityCode, actPro.activityName)}>
      <View style={[s.udr, { gap: 4 }]}>
        <Tag text={fwOrgName} />
        <Tag text={discountTypeName} colour={palette.alert} />
      </View>
      <SmallPrintRow left={joined('-', mdmCode, custInfoName)} right={record.activityTime} />
      <GoodsLines goods={goodsIn(record)} />
      <View style={[s.plr(10), s.pt(4), s.pb(8), s.radiusA(8), s.bgColor(palette.panel)]}>
        <Facts
          small
          rows={[
            ['参与编码：', record.orderCode],
            ['转单有效期：', record.transferExpireDateDesc],
            ['单据状态：', record.statusName],
            ['已认购：', `${claimed}`, { half: true }],
            ['已下单：', `${ordered}`, { half: true, colour: palette.alert }],
          ]}
        />
      </View>
      {!asAgent && (
        <>
          <Actions of={claimActions} row={record} />
          {(due || late) && (
            <Text style={[s.mt(8), s.utxr, s.fSize(12), s.color(palette.alert)]}>
              {late ? '订单超时未支付请重新选购' : `支付有效期至：${due}`}
            </Text>
          )}
        </>
      )}
    </Card>
  );
}
