import { useRef } from 'react';
import { MainApiClient as api, ask, type Option } from '../../api';
import type { Id } from '../../api/records/common';
import { askForm, FormScreen, ShownError, useParams } from '../../ComponentLibrary';
import { boothReportFields } from './booth/fields';
import { loadBoothReport, loadManagers, loadStoredReport } from './booth/lookups';
import { type BoothReport, boothChecks, boothPayload, boothReportOf } from './booth/record';

/** The first approver, and the reason for the request. */
interface Application {
  manager?: Option;
  reason: string;
}

const titles = {
  add: '展台需求提报新增',
  edit: '展台需求提报编辑',
  check: '展台需求提报查看',
} as const;

const messageOf = ({ msg }: { msg: string }) => msg;

export interface Params {
  type: keyof typeof titles;
  id?: Id;
}

/** Form in which a dealer requests booths: saved as a draft, or submitted for approval. */
export default function ExhibitionExtend() {
  const { type = 'add', id } = useParams<Params>();
  // Keeps the entries of the popup if the back end refuses the request.
  const lastApplication = useRef<Application>({ reason: '' });

  const askApplication = (report: BoothReport) =>
    askForm<Application>('提交审批', {
      initial: lastApplication,
      fields: [
        {
          kind: 'find',
          key: 'manager',
          label: '办事处经理',
          placeholder: '输入姓名查找',
          required: '请填写办事处经理',
          find: text => loadManagers(report, text),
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
    const application = await askApplication(report);
    if (!application) throw new ShownError('', 'silent');
    return ask(api.distributeBoothReport_flowStartnd_POST, {
      ...boothPayload(report),
      officeManagerAccountId: application.manager?.key,
      applyReason: application.reason,
    });
  }
  return (
    <FormScreen<BoothReport, { msg: string }>
      title={titles[type]}
      load={async () =>
        type === 'check'
          ? boothReportOf(await loadStoredReport(id))
          : loadBoothReport(type === 'edit' ? id : undefined)
      }
      locked={type === 'check'}
      fields={boothReportFields}
      checks={boothChecks}
      secondButton={{
        label: '暂存',
        checks: boothChecks,
        send: report => ask(api.distributeBoothReport_tmpSavend_POST, boothPayload(report)),
        done: answer => messageOf(answer as { msg: string }),
      }}
      send={submit}
      done={messageOf}
      lookAt={{ name: '展台需求提报', route: 'ExhibitionList' }}
    />
  );
}
