import type { Option } from '../../api';
import type { AdviceTip } from '../../api/records/shipping';
import {
  Card,
  confirm,
  Facts,
  type Field,
  FormScreen,
  need,
  palette,
  ShownError,
  AtomicStyles as s,
  Text,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { settings } from '../../core/settings';
import { session } from '../../core/store';
import { dialler } from '../../platform/dialler';
import { type Appraisal, appraisalKinds, loadTags, saveAppraisal } from './appraisal';

interface Advice extends Appraisal {
  kind: Option;
  phone: string;
}

const complaint = { key: appraisalKinds.complaint, name: '我要投诉' };
const question = { key: appraisalKinds.question, name: '我要咨询' };
const isComplaint = ({ kind }: Advice) => kind.key === complaint.key;

const fields: Field<Advice>[] = [
  { label: '类型', key: 'kind', kind: 'chips', options: [complaint, question], clears: ['tags'] },
  {
    label: '问题标签',
    key: 'tags',
    kind: 'chips',
    multiple: true,
    dependsOn: 'kind',
    options: ({ kind }) => loadTags(kind.key),
    note: '请确认您的问题类型和手机号，我们会尽快与您联系',
  },
  {
    label: '手机号',
    key: 'phone',
    kind: 'text',
    placeholder: '请输入手机号',
    required: '请填写您的手机号',
  },
  {
    label: '留言',
    key: 'message',
    kind: 'long',
    max: 50,
    placeholder: '请填写您的投诉及建议~',
    shown: isComplaint,
  },
  {
    label: '留言',
    key: 'message',
    kind: 'long',
    max: 50,
    placeholder: '请填写您的咨询及建议~',
    shown: advice => !isComplaint(advice),
  },
];

/** Shows a phone number, because a call may make the message unnecessary. */
function confirmSending({ outMessage = '', outPhone = '' }: AdviceTip) {
  const [textBefore, textAfter] = outPhone ? outMessage.split(outPhone) : [outMessage];
  return confirm({
    title: '咨询提示',
    content: (
      <>
        {textBefore}
        <Text style={[s.color(palette.accent), s.utxdu]} onPress={() => dialler.call(outPhone)}>
          {outPhone}
        </Text>
        {textAfter}
      </>
    ),
    cancel: '我再想想',
  });
}

/** A form for questions and complaints about an order. */
export default function SeekAdviceFrom() {
  const { orderCode } = useParams<'SeekAdviceFrom'>();
  const leave = useLeave();

  async function send(advice: Advice) {
    const { phone, kind } = advice;
    const details = { orderCode, phone, appraiseType: Number(kind.key) };
    const tip = await saveAppraisal(advice, { ...details, outType: 1 });
    if (`${tip.outType}` !== '1') return;
    if (await confirmSending(tip)) return saveAppraisal(advice, details);
    if (await confirm('确认放弃已编辑但未提交的内容？', { cancel: '我再想想' })) leave();
    throw new ShownError('', 'silent');
  }

  return (
    <FormScreen<Advice, unknown>
      title="咨询"
      header={
        <Card>
          <Facts
            rows={[
              [
                '咨询电话',
                settings.hotlines.logistics,
                { open: () => dialler.call(settings.hotlines.logistics) },
              ],
            ]}
          />
        </Card>
      }
      fields={fields}
      initial={{ kind: complaint, tags: [], phone: session().account?.mobile ?? '', message: '' }}
      checks={[need('tags', '请至少选择一个标签')]}
      send={send}
      done="提交成功"
      lookAt="发货进度"
    />
  );
}
