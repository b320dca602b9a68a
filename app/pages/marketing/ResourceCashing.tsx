import { MainApiClient as api, pages } from '../../api';
import type { WrittenOffActivity } from '../../api/records/agentActivities';
import {
  Card,
  Facts,
  ListScreen,
  palette,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';

const Sum = ({ of: { yearStr, monthStr, sumCost } }: { of: WrittenOffActivity }) => (
  <Text
    style={[s.plr(12), s.ptb(10), s.fSize(14), s.lh(21), s.color(palette.ink), s.bgColor('#fff')]}
  >
    {yearStr}年{monthStr}月代理商市场活动总计完成核销{sumCost}元，完成核销活动信息如下：
  </Text>
);

/** An agent's activities that were written off in one month. */
export default function ResourceCashing() {
  const { id: sourceId } = useParams<'ResourceCashing'>();
  return (
    <ListScreen<WrittenOffActivity, { list: WrittenOffActivity[] }>
      title="代理商活动核销"
      load={() =>
        pages(
          api.fast_userReport_agentActivityApplyNoticend_GET,
          { sourceId },
          { ok: ({ list }) => list, unpaged: true },
        )
      }
      header={({ list: [first] }) => first && <Sum of={first} />}
      row={({ activityTheme, activityCode, applyMonth, applyCost }) => (
        <Card title={activityTheme}>
          <Facts
            small
            rows={[
              ['活动编码：', activityCode],
              ['发起时间：', applyMonth, { half: true }],
              ['核销金额(元)：', applyCost, { half: true }],
            ]}
          />
        </Card>
      )}
      empty="空白页库存"
    />
  );
}
