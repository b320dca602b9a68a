import { MainApiClient as api, ask } from '../../api';
import type { CoreEvaluation } from '../../api/records/figures';
import { Card, FigureTiles, LoadedCards, month, ReportScreen } from '../../ComponentLibrary';
import { session } from '../../core/store';
import { functionsIn } from './coreFunctions';
import { yesterday } from './days';
import { ReportFigures } from './ReportFigures';

const bar = [
  month('月份', 'queryTime', {
    initial: () => ({ start: yesterday() }),
    calendar: () => ({ max: yesterday() }),
  }),
];

const loadEvaluation = async (queryTime: string): Promise<CoreEvaluation> => {
  const fields = { kdvCode: session().kdvCode, queryTime };
  return (await ask(api.coreFunction_findEvaluationnd_GET, fields, { ok: [0] })) ?? {};
};

const asText = (value: unknown) => `${value ?? '--'}`;

/** The maker's evaluation of the dealer's distribution in one month. */
export default function CoreFunctionEvaluation() {
  return (
    <ReportScreen title="核心职能评价" bar={bar}>
      {({ queryTime }) => (
        <LoadedCards
          dependsOn={queryTime}
          load={() => loadEvaluation(`${queryTime}`)}
          expectedHeight={200}
        >
          {evaluation => (
            <>
              <Card>
                <FigureTiles
                  tiles={[
                    { title: '综合得分', value: asText(evaluation.comprehensiveScore) },
                    { title: '综合排名', value: asText(evaluation.comprehensiveRankingShow) },
                  ]}
                />
              </Card>
              {functionsIn(evaluation).map(({ name, rows }) => (
                <Card key={name} title={name}>
                  <ReportFigures rows={rows} />
                </Card>
              ))}
            </>
          )}
        </LoadedCards>
      )}
    </ReportScreen>
  );
}
