import type { Option } from '../../api';
import {
  changedLine,
  type Field,
  FormScreen,
  type Intention,
  intentionLines,
  intentionOf,
  labelsField,
  useParams,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { type About, following } from './contacts/kinds';
import { newTalk, nextFields, recordTalk, type Talk, talkFields } from './contacts/record';
import { opportunityBy } from './opportunity';
import { labelsOf, userBy } from './people';

/** A talk changes what is known of somebody, and what he may buy. */
interface Followed extends Talk {
  status?: Option;
  /** As the opportunity stood when the form was opened. */
  before?: Option;
  lines: Intention[];
  labels: ReturnType<typeof labelsOf>;
}

const states: Option[] = [
  { key: '2', name: '流失' },
  { key: '3', name: '继续' },
  { key: '1', name: '成交' },
];

/** It replaces the opportunity's products and the user's labels, so both are read first. */
async function begin({ id, userId }: Partial<About>): Promise<Followed> {
  const [opportunity, user] = await Promise.all([opportunityBy({ id, userId }), userBy(userId)]);
  const status = byKey(states, opportunity.status);
  return {
    ...newTalk(),
    status,
    before: status,
    lines: (opportunity.detailList ?? []).map(intentionOf),
    labels: labelsOf(user),
  };
}

const fields: Field<Followed>[] = [
  ...talkFields<Followed>(following),
  { kind: 'choice', key: 'status', section: '', label: '更改意向状态', options: states },
  intentionLines<Followed>({
    isEdit: true,
    required: (_, place) => `请输入第${place}项的意向品类`,
  }),
  labelsField<Followed>({ isEdit: true }),
  ...nextFields<Followed>(following),
];

/** A colleague may have won or lost it meanwhile: only a change made here counts. */
async function statusNow({ id, userId }: Partial<About>, { status, before }: Followed) {
  if (status?.key !== before?.key) return status?.key;
  const opportunity = await opportunityBy({ id, userId }).catch(() => undefined);
  return byKey(states, opportunity?.status)?.key;
}

/** What was said about an opportunity, and how it stands since. */
export default function FillFollowRecord() {
  const about = useParams<About>();

  async function send(followed: Followed) {
    const { status: _, before, lines, labels, ...talk } = followed;
    const status = await statusNow(about, followed);
    return recordTalk(following, about, talk, {
      shopPotential: { status, detailList: lines.map(changedLine) },
      userLables: labels.map(({ id, label }) => ({ labelId: id, labelName: label, userType: '' })),
    });
  }

  return (
    <FormScreen<Followed>
      title="填写跟进记录"
      load={() => begin(about)}
      fields={fields}
      sendLabel="确认提交"
      send={send}
      done="提交成功"
      lookAt="跟进记录"
    />
  );
}
