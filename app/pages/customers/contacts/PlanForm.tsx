import { MainApiClient as api, ask } from '../../../api';
import { type Field, FormScreen, useParams } from '../../../ComponentLibrary';
import { type About, type ContactKind, following } from './kinds';
import { dayField, newPlan, type Plan, subjectFields } from './plan';

interface Plans {
  lines: Plan[];
}

const fieldsFor = (kind: ContactKind): Field<Plans>[] => [
  {
    kind: 'lines',
    key: 'lines',
    label: '计划',
    fields: [
      dayField<Plan>(kind, {
        required: (_, place) => `请选择第${place}项的计划${kind.word}时间`,
      }),
      ...subjectFields<Plan>(kind),
    ],
    blank: () => newPlan('电话'),
    renews: true,
    add: '继续添加',
  },
];

/** Plans one or more talks at once. */
export function PlanForm({ kind }: { kind: ContactKind }) {
  const { id = '', userId } = useParams<About>();
  const about = { shopPotentialId: '', shopPotentialBuyId: '', [kind.of]: id };
  return (
    <FormScreen<Plans>
      title={`制定${kind.word}计划`}
      initial={{ lines: [newPlan('电话')] }}
      fields={fieldsFor(kind)}
      sendLabel="确认提交"
      send={({ lines }) =>
        ask(api.shopPotentialVisit_saveToPhonend_POST, {
          list: lines.map(({ date, way, subject }) => ({
            shopPotentialUserId: userId,
            visitType: kind.visitType,
            ...about,
            visitDate: date,
            visitWayName: way,
            visitResult: subject,
          })),
        })
      }
      done="提交成功"
      lookAt={kind === following ? '跟进记录' : '回访详情'}
    />
  );
}
