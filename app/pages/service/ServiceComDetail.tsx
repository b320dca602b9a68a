import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import type { JudgedProvider } from '../../api/records/service';
import { type Field, FormScreen, momentOf, ShownError, useParams } from '../../ComponentLibrary';
import { ScoreQuestion } from './estimate/ScoreQuestion';

const places = ['一', '二', '三', '四', '五', '六'];

interface Answers {
  scores: number[];
  text: string;
}

export interface Params {
  item: JudgedProvider;
  /** Six questions for a score, and one for a text. */
  desc?: { titleName: string }[];
  id: Id;
}

/** How a service provider has worked: asked once, and shown from then on. */
export default function ServiceComDetail() {
  const { item, desc = [], id } = useParams<Params>();
  const { serverName = '', scoreArray, textArray = '', enterpriseKdv } = item ?? {};
  const open = !scoreArray;

  const fields: Field<Answers>[] = [
    {
      kind: 'block',
      key: 'scores',
      draw: ({ scores }, set) =>
        places.map((place, at) => (
          <ScoreQuestion
            key={place}
            question={`第${place}题 ${desc[at]?.titleName ?? ''}`}
            score={scores[at] ?? 0}
            onChange={
              open
                ? score => set({ scores: scores.map((other, i) => (i === at ? score : other)) })
                : undefined
            }
          />
        )),
    },
    { kind: 'long', key: 'text', label: desc[places.length]?.titleName ?? '' },
  ];

  async function send({ scores, text }: Answers) {
    const sent = {
      ...Object.fromEntries(scores.map((score, at) => [`q${at + 1}`, score])),
      activity: id,
      sojumpparm: enterpriseKdv,
      q7: text,
      submittime: momentOf(Date.now()),
    };
    const asked = { jsonParam: JSON.stringify(sent) };
    const answer = await ask(api.serviceEstimate_submitnd_POST, asked, raw);
    if (answer !== 'success') throw new ShownError('问卷调查提交失败');
  }

  return (
    <FormScreen<Answers>
      title={serverName}
      initial={{
        scores: places.map((_, at) => Number(scoreArray?.split(',')[at]) || 0),
        text: textArray,
      }}
      fields={fields}
      locked={!open}
      send={send}
      done="问卷调查提交成功"
      lookAt={{ name: '服务评价', route: 'ServiceEvaluationList' }}
    />
  );
}
