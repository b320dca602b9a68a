import { MainApiClient as api, ask } from '../../api';
import type { AnsweredQuestion } from '../../api/records/questions';
import { DetailScreen, Gate, useParams } from '../../ComponentLibrary';
import { QuestionAndAnswer } from './questions/QuestionAndAnswer';

/** A frequently asked question, with its answer. */
export default function Problemdatile() {
  const { id = '', parentTitle = '常见问题' } = useParams<'Problemdatile'>();
  return (
    <Gate title={`${parentTitle}详情`} roleOnly>
      <DetailScreen<AnsweredQuestion>
        title={`${parentTitle}详情`}
        load={() => ask(api.question_commonDetailnd_GET, { id })}
        reloadOn="focus"
      >
        {({ title, startTime, question, answer }) => (
          <QuestionAndAnswer
            title={`${title ?? ''}?`}
            date={startTime}
            question={question}
            heading="澜岳回答"
            answer={answer}
          />
        )}
      </DetailScreen>
    </Gate>
  );
}
