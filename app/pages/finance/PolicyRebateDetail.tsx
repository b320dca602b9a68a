import { View } from 'react-native';
import { PolicyRebateClient as api, pages } from '../../api';
import type { PolicyReward, Rebate } from '../../api/records/rebates';
import {
  Button,
  Card,
  Facts,
  IconSvg,
  ListScreen,
  money,
  Price,
  ProductRow,
  palette,
  phrase,
  relatedOrderPage,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { accepts } from '../../core/request';
import { session } from '../../core/store';
import { dateFact, isCashed, type Stage, stageAmounts } from './rebates/rebate';

/** The request's fields for each stage. */
const fieldsByStage: Record<Stage, (rebate: Rebate, monthDate?: string) => object> = {
  0: ({ contractNumber }, monthDate) => ({
    serviceCode: 'queryOngoingPolicyRewardList',
    contractNumber,
    monthDate,
  }),
  1: ({ contractNumber, settlementNumber }) => ({
    serviceCode: 'obtainSettlementRewardDetails',
    contractNumber,
    settlementNumber,
    monthDate: '',
  }),
  2: (rebate, monthDate) => ({
    serviceCode: 'queryRewardDetailsForSettlementConfirmation',
    settlementNumber: rebate.settlementNumber,
    monthDate,
    settlementType: isCashed(rebate, 2) ? '1' : '0',
  }),
};

/** The order that earned the reward. It is a link if the portal has the order. */
function OrderLink({ reward }: { reward: PolicyReward }) {
  const { orderNumber: num, qvzOrderId: id, qvzOrderType: type, qvzIsExist } = reward;
  if (!num) return null;
  const target = Number(qvzIsExist) === 0 ? undefined : relatedOrderPage({ num, id, type });
  const name = (
    <Text style={[s.fSize(14), s.color(target ? palette.accent : palette.muted)]}>{num}</Text>
  );
  if (!target) return name;
  return (
    <Button
      role="link"
      onPress={() => NavigationService.navigate(target.route, target.params)}
      style={[s.udr, s.uac, s.ptb(10), s.mtb(-10)]}
    >
      {name}
      <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.accent} />
    </Button>
  );
}

const RewardCard = ({ reward }: { reward: PolicyReward }) => (
  <Card>
    <OrderLink reward={reward} />
    <ProductRow
      picture={{ productId: reward.productId }}
      name={reward.materialDescription ?? ''}
      specs={[phrase`x${reward.amout}`, `实付 ￥${money(reward.amountToPay)}`]}
      right={
        <View style={[s.udr, s.uac, { columnGap: 6 }]}>
          <Text style={[s.fSize(12), s.color(palette.muted)]}>返利金额</Text>
          <Price value={reward.estimatedRewardAmount} />
        </View>
      }
    />
  </Card>
);

interface HeadProps {
  rebate: Rebate;
  stage: Stage;
}

function Head({ rebate, stage }: HeadProps) {
  const { label, value, colour } = stageAmounts(rebate, stage);
  const { activityName, settlementNumber, contractNumber, contractTlpId } = rebate;
  return (
    <>
      <Card
        title={stage === 0 ? activityName : settlementNumber}
        right={rebate.businessType}
        rightColour={palette.muted}
      >
        <Facts
          small
          rows={[
            stage === 0
              ? ['合同编码：', contractNumber, { fallback: '' }]
              : ['政策名称：', activityName, { fallback: '' }],
            [...dateFact(rebate, stage), { fallback: '' }],
          ]}
        />
        <View style={[s.udr, s.uac, s.mt(6)]}>
          <Text style={[s.fSize(13), s.color(palette.muted)]}>{label}：</Text>
          <Price value={value} size={20} colour={colour} />
        </View>
      </Card>
      <View style={[s.udr, s.uac, s.ujb, s.minh(40), s.mt(4), s.plr(12)]}>
        <Text role="heading" style={[s.fSize(14), s.color(palette.body)]}>
          {stage === 0 ? '预计奖励明细' : isCashed(rebate, stage) ? '兑现明细' : '奖励明细'}
        </Text>
        {!!contractTlpId && !!contractNumber && (
          <Button
            role="link"
            onPress={() =>
              NavigationService.navigate('PolicyRebateWebview', { contractNo: contractNumber })
            }
            style={[s.minh(40), s.udr, s.uac]}
          >
            <Text style={[s.fSize(13), s.color(palette.accent)]}>查看政策说明</Text>
            <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.accent} />
          </Button>
        )}
      </View>
    </>
  );
}

export interface Params {
  item: Rebate;
  type: Stage;
  date?: string;
}

/** A rebate, with the orders that earned it. */
export default function PolicyRebateDetail() {
  const { item: rebate = {}, type: stage = 0, date } = useParams<Params>();
  return (
    <ListScreen<PolicyReward>
      title="政策返利详情"
      header={<Head rebate={rebate} stage={stage} />}
      load={(_, pageNum) =>
        pages(
          api.trvd_policyRebatend_POST,
          {
            companyCode: '',
            productCode: '',
            pageSize: 10,
            pageNum,
            merchantMdmCode: session().customer?.customerCode,
            ...fieldsByStage[stage](rebate, date),
          },
          // An answer with records is accepted, whatever its code is.
          {
            ok: answer => answer.data?.records || accepts(answer),
            list: 'data.records',
            total: 'data.total',
          },
        )
      }
      row={reward => <RewardCard reward={reward} />}
      empty="暂无数据"
      emptyText="本政策无法提供明细，如需核对请联系澜岳业务人员"
    />
  );
}
