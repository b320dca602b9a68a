import { FormScreen, useParams } from '../../ComponentLibrary';
import { type About, visiting } from './contacts/kinds';
import { newTalk, nextFields, recordTalk, type Talk, talkFields } from './contacts/record';

/** What somebody says of a purchase. */
export default function FillVisitRecord() {
  const about = useParams<About>();
  return (
    <FormScreen<Talk>
      title="填写回访记录"
      initial={newTalk()}
      fields={[...talkFields<Talk>(visiting), ...nextFields<Talk>(visiting)]}
      sendLabel="确认提交"
      send={talk => recordTalk(visiting, about, talk)}
      done="提交成功"
      lookAt="回访详情"
    />
  );
}
