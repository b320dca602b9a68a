import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import { Facts } from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import type { ShareLine } from './record';

/** `id` is the activity's id in the write-off form. When an activity is viewed, it is the agent's id. */
interface Period {
  id?: Id;
  applyStartTime: string;
  applyEndTime: string;
}

/** Sales of a material group during an activity. If they can't be loaded, they are left out. */
export function GroupSales({ of, period }: { of: ShareLine; period: Period }) {
  const query = { ...period, matklId: of.group?.key };
  const { value } = useAnswer(JSON.stringify(query), () =>
    ask(api.custAgentActivity_getActivityRealByCustnd_POST, query),
  );
  return (
    <Facts
      rows={[
        ['全门店销售额（万元）', value?.activityShopReal, { fallback: '' }],
        ['全渠道销售额（万元）', value?.activityChannelReal, { fallback: '' }],
        ['计划分摊金额', of.share || '0'],
      ]}
    />
  );
}
