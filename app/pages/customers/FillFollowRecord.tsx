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
import { type ContactTarget, followUp } from './contacts/kinds';
import { newTalk, nextFields, recordTalk, type Talk, talkFields } from './contacts/record';
import { loadOpportunity } from './opportunity';
import { labelsOf, loadUser } from './people';

/** A talk about an opportunity, with the changes to its status, its products and the customer's labels. */
interface FollowUpValues extends Talk {
  status?: Option;
  /** The opportunity's status when the form was opened. */
  initialStatus?: Option;
  lines: Intention[];
  labels: ReturnType<typeof labelsOf>;
}

const states: Option[] = [
  { key: '2', name: '流失' },
  { key: '3', name: '继续' },
  { key: '1', name: '成交' },
];

/** The request replaces the opportunity's products and the customer's labels, so both are loaded first. */
async function loadValues({ id, userId }: Partial<ContactTarget>): Promise<FollowUpValues> {
  const [opportunity, user] = await Promise.all([
    loadOpportunity({ id, userId }),
    loadUser(userId),
  ]);
  const status = byKey(states, opportunity.status);
  return {
    ...newTalk(),
    status,
    initialStatus: status,
    lines: (opportunity.detailList ?? []).map(intentionOf),
    labels: labelsOf(user),
  };
}

const fields: Field<FollowUpValues>[] = [
  ...talkFields<FollowUpValues>(followUp),
  { kind: 'choice', key: 'status', section: '', label: '更改意向状态', options: states },
  intentionLines<FollowUpValues>({
    isEdit: true,
    required: (_, number) => `请输入第${number}项的意向品类`,
  }),
  labelsField<FollowUpValues>({ isEdit: true }),
  ...nextFields<FollowUpValues>(followUp),
];

/** The chosen status if it was changed. Otherwise the latest one, which a colleague may have set. */
async function findStatusToSave(
  { id, userId }: Partial<ContactTarget>,
  { status, initialStatus }: FollowUpValues,
) {
  if (status?.key !== initialStatus?.key) return status?.key;
  const opportunity = await loadOpportunity({ id, userId }).catch(() => undefined);
  return byKey(states, opportunity?.status)?.key;
}

/** Form to record a talk about an opportunity. */
export default function FillFollowRecord() {
  const target = useParams<ContactTarget>();

  async function send(values: FollowUpValues) {
    const { status: _, initialStatus, lines, labels, ...talk } = values;
    const status = await findStatusToSave(target, values);
    return recordTalk(followUp, target, talk, {
      shopPotential: { status, detailList: lines.map(changedLine) },
      userLables: labels.map(({ id, label }) => ({ labelId: id, labelName: label, userType: '' })),
    });
  }

  return (
    <FormScreen<FollowUpValues>
      title="填写跟进记录"
      load={() => loadValues(target)}
      fields={fields}
      sendLabel="确认提交"
      send={send}
      done="提交成功"
      lookAt="跟进记录"
    />
  );
}
