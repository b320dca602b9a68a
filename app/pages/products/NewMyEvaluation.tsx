import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { EvaluationProduct, EvaluationRecord } from '../../api/records/evaluations';
import {
  askPage,
  Card,
  DetailScreen,
  mustExist,
  AtomicStyles as s,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { EvaluatedProduct } from './evaluation/EvaluatedProduct';
import { Evaluation } from './evaluation/Evaluation';
import { isOfType } from './evaluation/records';

export interface Params {
  /** Products of one order. */
  productList: EvaluationProduct[];
  title?: string;
  /** 1: a follow-up can be added. */
  appendEvaluation?: Id;
  callback?: () => void;
}

/** The dealer's own evaluation of an order: its delivery, and each product. */
export default function NewMyEvaluation() {
  const { productList, appendEvaluation, callback } = useParams<Params>();
  const leave = useLeave();

  async function addFollowUp() {
    if (!(await askPage<boolean>('AppendEvaluation', { productList }, 'callback'))) return;
    callback?.();
    leave();
  }

  return (
    <DetailScreen<EvaluationRecord[]>
      title="我的评价"
      load={async () =>
        ask(api.evaluate_listByorderNond_GET, { orderNo: mustExist(productList)[0]?.orderNo })
      }
      actions={[
        {
          label: '商品追评',
          main: true,
          when: () => Number(appendEvaluation) === 1,
          run: addFollowUp,
        },
      ]}
      reloadOn="focus"
    >
      {evaluations => {
        const products = evaluations.filter(isOfType(1));
        return (
          <>
            <Card title="物流评价">
              <Evaluation of={evaluations.find(isOfType(2)) ?? { type: 2 }} />
            </Card>
            <Card title="商品评价">
              {products.map((evaluation, index) => (
                <View key={evaluation.id} style={index > 0 && s.mt(16)}>
                  {products.length > 1 && (
                    <View style={s.mb(8)}>
                      <EvaluatedProduct
                        {...byKey(productList, evaluation.productId, 'productId')}
                      />
                    </View>
                  )}
                  <Evaluation of={evaluation} unsigned />
                </View>
              ))}
            </Card>
          </>
        );
      }}
    </DetailScreen>
  );
}
