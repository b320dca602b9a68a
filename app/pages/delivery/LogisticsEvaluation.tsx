import {
  Card,
  Facts,
  type Field,
  FormScreen,
  satisfaction,
  useParams,
} from '../../ComponentLibrary';
import { type Appraisal, appraisalKinds, loadTags, saveAppraisal } from './appraisal';

interface Rating extends Appraisal {
  /** From 1 to 5. */
  stars?: number;
}

const fields: Field<Rating>[] = [
  {
    label: '您对该订单的物流服务是否满意？',
    key: 'stars',
    kind: 'stars',
    required: '请对物流服务进行评价',
    clears: ['tags'],
  },
  {
    label: '标签',
    key: 'tags',
    kind: 'chips',
    multiple: true,
    dependsOn: 'stars',
    options: ({ stars }) => loadTags(appraisalKinds.delivery, stars),
    shown: ({ stars }) => stars,
    required: '请至少选择一个标签',
  },
  { label: '留言', key: 'message', kind: 'long', max: 50, placeholder: '请填写您的留言~' },
];

/** A form on which the dealer rates the delivery of an order. */
export default function LogisticsEvaluation() {
  const { orderCode, PorderCode } = useParams<'LogisticsEvaluation'>();
  return (
    <FormScreen<Rating, unknown>
      title="物流评价"
      header={
        <Card>
          <Facts rows={[['订单号：', PorderCode || orderCode]]} />
        </Card>
      }
      fields={fields}
      initial={{ tags: [], message: '' }}
      send={({ stars = 0, ...rating }) =>
        saveAppraisal(rating, {
          orderCode,
          appraiseType: appraisalKinds.delivery,
          starNumber: stars,
          starName: satisfaction[stars - 1],
        })
      }
      done="提交成功"
      lookAt="发货进度"
    />
  );
}
