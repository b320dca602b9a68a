import type { Dayjs } from 'dayjs';
import type { MaterialPlan } from '../../api/records/materials';
import { choice, dateRange, ListScreen, momentOf } from '../../ComponentLibrary';
import { loadPlans, planValidity } from './materials/plan';
import { TaskCard } from './materials/TaskCard';

/** The maker's plans for display material. Stores report the quantities that they want. */
export default function PurchasePlanList() {
  return (
    <ListScreen<MaterialPlan>
      title="终包采购计划"
      terms={{ status: '', submitDateBegin: '', endDateEnd: '' }}
      bar={[
        choice('提报状态', 'status', [
          { key: 1, name: '已提报' },
          { key: 0, name: '未提报' },
        ]),
      ]}
      drawer={[
        dateRange('计划有效期', 'submitDateBegin', 'endDateEnd', {
          toTerms: ({ start, end }: { start?: Dayjs; end?: Dayjs } = {}) => ({
            submitDateBegin: momentOf(start?.startOf('day')),
            endDateEnd: momentOf(end?.endOf('day')),
          }),
        }),
      ]}
      resetsAtOnce
      load={(terms, page) => loadPlans({ ...terms, page, rows: 10 })}
      row={plan => (
        <TaskCard
          task={plan}
          codeLabel="计划编码："
          statusTexts={['已提报', '待提报']}
          facts={[
            ['计划说明：', plan.name],
            ['计划有效期：', planValidity(plan)],
            ['提报人：', plan.submitUser?.realName, { fallback: '' }],
          ]}
          route="SubmitReportDetail"
        />
      )}
      reloadOn="focus"
      empty="空白页消息中心"
    />
  );
}
