import { MainApiClient as api, ask } from '../../api';
import type { EvaluationRecord } from '../../api/records/evaluations';
import { Card, DetailScreen, useParams } from '../../ComponentLibrary';
import { Evaluation } from './evaluation/Evaluation';

/** One dealer's evaluation of a product, with its follow-ups. */
export default function GoodsEvaluationDetail() {
  const { id } = useParams<'GoodsEvaluationDetail'>();
  return (
    <DetailScreen<EvaluationRecord>
      title="评价详情"
      load={() => ask(api.evaluate_detailnd_GET, { evaluateId: id })}
    >
      {evaluation => (
        <Card>
          <Evaluation of={evaluation} />
        </Card>
      )}
    </DetailScreen>
  );
}
