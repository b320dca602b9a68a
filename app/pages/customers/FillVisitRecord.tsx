import { FormScreen, useParams } from '../../ComponentLibrary';
import { type ContactTarget, returnVisit } from './contacts/kinds';
import { newTalk, nextFields, recordTalk, type Talk, talkFields } from './contacts/record';

/** Form to record a talk about a purchase. */
export default function FillVisitRecord() {
  const target = useParams<ContactTarget>();
  return (
    <FormScreen<Talk>
      title="填写回访记录"
      initial={newTalk()}
      fields={[...talkFields<Talk>(returnVisit), ...nextFields<Talk>(returnVisit)]}
      sendLabel="确认提交"
      send={talk => recordTalk(returnVisit, target, talk)}
      done="提交成功"
      lookAt="回访详情"
    />
  );
}
