import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import type { JudgedProvider } from '../../api/records/service';
import { type Field, FormScreen, momentOf, ShownError, useParams } from '../../ComponentLibrary';
import { ScoreQuestion } from './estimate/ScoreQuestion';

const ordinals = ['一', '二', '三', '四', '五', '六'];

interface Answers {
  scores: number[];
  text: string;
}

export interface Params {
  item: JudgedProvider;
  /** Six questions to be answered with a score, and one with a text. */
  desc?: { titleName: string }[];
  id: Id;
}

/** Questionnaire about a service provider. Read-only once it's answered. */
export default function ServiceComDetail() {
  const { item: provider, desc: questions = [], id } = useParams<Params>();
  const { serverName = '', scoreArray, textArray = '', enterpriseKdv } = provider ?? {};
  const isOpen = !scoreArray;

  const fields: Field<Answers>[] = [
    {
      kind: 'block',
      key: 'scores',
      draw: ({ scores }, set) =>
        ordinals.map((ordinal, index) => (
          <ScoreQuestion
            key={ordinal}
            question={`第${ordinal}题 ${questions[index]?.titleName ?? ''}`}
            score={scores[index] ?? 0}
            onChange={
              isOpen
                ? score =>
                    set({ scores: scores.map((oldScore, i) => (i === index ? score : oldScore)) })
                : undefined
            }
          />
        )),
    },
    {
      kind: 'long',
      key: 'text',
      label: questions[ordinals.length]?.titleName ?? '',
      placeholder: '请输入',
    },
  ];

  async function send({ scores, text }: Answers) {
    const answers = {
      ...Object.fromEntries(scores.map((score, index) => [`q${index + 1}`, score])),
      activity: id,
      sojumpparm: enterpriseKdv,
      q7: text,
      submittime: momentOf(Date.now()),
    };
    const payload = { jsonParam: JSON.stringify(answers) };
    const answer = await ask(api.serviceEstimate_submitnd_POST, payload, raw);
    if (answer !== 'success') throw new ShownError('问卷调查提交失败');
  }

  return (
    <FormScreen<Answers>
      title={serverName}
      initial={{
        scores: ordinals.map((_, index) => Number(scoreArray?.split(',')[index]) || 0),
        text: textArray,
      }}
      fields={fields}
      locked={!isOpen}
      send={send}
      done="问卷调查提交成功"
      lookAt={{ name: '服务评价', route: 'ServiceEvaluationList' }}
    />
  );
}
