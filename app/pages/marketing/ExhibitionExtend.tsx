import { useRef } from 'react';
import { MainApiClient as api, ask, type Option } from '../../api';
import type { Id } from '../../api/records/common';
import { askForm, FormScreen, ShownError, useParams } from '../../ComponentLibrary';
import { boothReportFields } from './booth/fields';
import { loadBoothReport, managers, storedReport } from './booth/lookups';
import { type BoothReport, boothChecks, boothPayload, boothReportOf } from './booth/record';

/** Who approves a report first, and why. */
interface Application {
  manager?: Option;
  reason: string;
}

const titles = {
  add: '展台需求提报新增',
  edit: '展台需求提报编辑',
  check: '展台需求提报查看',
} as const;

const told = ({ msg }: { msg: string }) => msg;

export interface Params {
  type: keyof typeof titles;
  id?: Id;
}

/** A dealer asks for booths in its stores: kept for later, or handed to the office manager. */
export default function ExhibitionExtend() {
  const { type = 'add', id } = useParams<Params>();
  // What was entered there stays through a refusal.
  const application = useRef<Application>({ reason: '' });

  const apply = (report: BoothReport) =>
    askForm<Application>('提交审批', {
      initial: application,
      fields: [
        {
          kind: 'find',
          key: 'manager',
          label: '办事处经理',
          placeholder: '输入姓名查找',
          required: '请填写办事处经理',
          find: typed => managers(report, typed),
        },
        {
          kind: 'long',
          key: 'reason',
          label: '申请原因',
          placeholder: '请填写申请原因',
          required: '请填写申请原因',
        },
      ],
    });
  async function submit(report: BoothReport): Promise<{ msg: string }> {
    const applied = await apply(report);
    if (!applied) throw new ShownError('', 'silent');
    return ask(api.distributeBoothReport_flowStartnd_POST, {
      ...boothPayload(report),
      officeManagerAccountId: applied.manager?.key,
      applyReason: applied.reason,
    });
  }
  return (
    <FormScreen<BoothReport, { msg: string }>
      title={titles[type]}
      load={async () =>
        type === 'check'
          ? boothReportOf(await storedReport(id))
          : loadBoothReport(type === 'edit' ? id : undefined)
      }
      locked={type === 'check'}
      fields={boothReportFields}
      checks={boothChecks}
      second={{
        label: '暂存',
        checks: boothChecks,
        send: report => ask(api.distributeBoothReport_tmpSavend_POST, boothPayload(report)),
        done: answer => told(answer as { msg: string }),
      }}
      send={submit}
      done={told}
      lookAt={{ name: '展台需求提报', route: 'ExhibitionList' }}
    />
  );
}
