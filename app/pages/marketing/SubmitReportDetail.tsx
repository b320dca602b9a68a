import { MainApiClient as api, ask } from '../../api';
import type { MaterialPlan } from '../../api/records/materials';
import { Facts, type Field } from '../../ComponentLibrary';
import { loadPlans, planValidity } from './materials/plan';
import { TaskForm } from './materials/TaskForm';
import { isByArea, isByLength, sizeRemark, type TaskLine } from './materials/task';

/** The size of a piece, for material that is ordered by length or area. */
const size = (key: 'metres' | 'length' | 'width', label: string): Field<TaskLine> => ({
  kind: 'digits',
  key,
  label,
  shown: key === 'metres' ? isByLength : isByArea,
  tidy: text => `${Number(text) || 0}`,
});

/** Form in which a store reports how much of each material it wants. */
export default function SubmitReportDetail() {
  return (
    <TaskForm<MaterialPlan>
      title="采购计划提报"
      load={async id => (await loadPlans({ id })).list}
      quantityField="submitQuantity"
      name={({ name }) => name}
      facts={plan => [
        ['计划编码：', plan.code],
        ['计划有效期：', planValidity(plan)],
      ]}
      fields={({ isReadOnly }) => [
        {
          kind: 'block',
          key: 'name',
          draw: ({ name }) => <Facts rows={[['物料名称：', name]]} />,
        },
        { kind: 'quantity', key: 'quantity', label: '最终数量(单位)', max: 99999 },
        ...(isReadOnly
          ? []
          : [size('metres', '米数(m)'), size('length', '长度(米)'), size('width', '宽度(米)')]),
        { kind: 'text', key: 'remark', label: '备注' },
      ]}
      send={({ taskId, detailList }, status) =>
        ask(api.pms_pmsApi_pmsShopPlanShopSubmitnd_POST, {
          id: taskId,
          status,
          detailList: detailList.map(line => ({
            id: line.id,
            quantity: line.quantity,
            remark: sizeRemark(line),
          })),
        })
      }
      lookAt={{ name: '终包采购计划', route: 'PurchasePlanList' }}
    />
  );
}
