import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { DefectReturn } from '../../api/records/defects';
import type { Action } from '../../components/screen/Actions';
import { NavigationService } from '../../core/NavigationService';
import { prompt } from '../../core/popups/prompt';

type DefectReply = { msg?: unknown };

const resultMessage = ({ msg }: DefectReply) => (typeof msg === 'string' ? msg : '操作成功');

const audit = (
  defectiveId: Id,
  decision: '通过' | '驳回',
  auditRemark = '',
): Promise<DefectReply> =>
  ask(api.defective_auditnd_GET, { defectiveId, audit: decision, auditRemark });

/** An agent decides about the returns of its distributors. */
const needsAudit = ({ crmStatus, creator_type }: DefectReturn) =>
  crmStatus === 'TO_AUDIT' && creator_type === '分销发起';

async function reject({ id }: DefectReturn) {
  let reply: DefectReply = {};
  const reason = await prompt('确认审核驳回', {
    multiline: true,
    placeholder: '请输入驳回原因',
    send: async text => {
      reply = await audit(id, '驳回', text);
    },
  });
  return reason !== undefined && reply;
}

export const auditActions: Action<DefectReturn>[] = [
  { label: '驳回', when: needsAudit, send: reject, done: resultMessage },
  {
    label: '通过',
    when: needsAudit,
    send: ({ id }) => audit(id, '通过'),
    done: resultMessage,
    main: true,
  },
];

export const defectActions: Action<DefectReturn>[] = [
  {
    label: '查看详情',
    run: ({ id }) => NavigationService.navigate('DefectReturnDetail', { id }),
  },
  {
    label: '取消申请',
    when: ({ cancelFlag }) => cancelFlag === 'Y',
    send: ({ serialCode: code }) => ask(api.defectiveProduct_cancelDefective_codend_GET, { code }),
    done: resultMessage,
  },
  ...auditActions,
];
