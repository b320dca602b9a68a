import { MainApiClient as api, ask } from '../../../api';
import { type Field, FormScreen, useParams } from '../../../ComponentLibrary';
import { type ContactKind, type ContactTarget, followUp } from './kinds';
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
        required: (_, number) => `请选择第${number}项的计划${kind.word}时间`,
      }),
      ...subjectFields<Plan>(kind),
    ],
    newLine: () => newPlan('电话'),
    replacesLast: true,
    add: '继续添加',
  },
];

export function PlanForm({ kind }: { kind: ContactKind }) {
  const { id = '', userId } = useParams<ContactTarget>();
  const subjectIds = { shopPotentialId: '', shopPotentialBuyId: '', [kind.idField]: id };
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
            ...subjectIds,
            visitDate: date,
            visitWayName: way,
            visitResult: subject,
          })),
        })
      }
      done="提交成功"
      lookAt={kind === followUp ? '跟进记录' : '回访详情'}
    />
  );
}
