import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import { Facts } from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import type { ShareLine } from './record';

/** Whose sales are told, and of which days. */
interface Period {
  id?: Id;
  applyStartTime: string;
  applyEndTime: string;
}

/** What was sold of a material group meanwhile: it never holds up the rest, and may stay unknown. */
export function GroupSales({ of, during }: { of: ShareLine; during: Period }) {
  const asked = { ...during, matklId: of.group?.key };
  const { value } = useAnswer(JSON.stringify(asked), () =>
    ask(api.custAgentActivity_getActivityRealByCustnd_POST, asked),
  );
  return (
    <Facts
      rows={[
        ['全门店销售额（万元）', value?.activityShopReal, { otherwise: '' }],
        ['全渠道销售额（万元）', value?.activityChannelReal, { otherwise: '' }],
        ['计划分摊金额', of.share || '0'],
      ]}
    />
  );
}
