import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { DefectReturn } from '../../api/records/defects';
import type { Action } from '../../components/screen/Actions';
import { NavigationService } from '../../core/NavigationService';
import { prompt } from '../../core/popups/prompt';

type DefectReply = { msg?: unknown };

const told = ({ msg }: DefectReply) => (typeof msg === 'string' ? msg : '操作成功');

const audit = (
  defectiveId: Id,
  decision: '通过' | '驳回',
  auditRemark = '',
): Promise<DefectReply> =>
  ask(api.defective_auditnd_GET, { defectiveId, audit: decision, auditRemark });

/** A distributor's waits for its agent. */
const waits = ({ crmStatus, creator_type }: DefectReturn) =>
  crmStatus === 'TO_AUDIT' && creator_type === '分销发起';

async function reject({ id }: DefectReturn) {
  let said: DefectReply = {};
  const reason = await prompt('确认审核驳回', {
    multiline: true,
    placeholder: '请输入驳回原因',
    send: async text => {
      said = await audit(id, '驳回', text);
    },
  });
  return reason !== undefined && said;
}

export const auditActions: Action<DefectReturn>[] = [
  { label: '驳回', when: waits, send: reject, done: told },
  { label: '通过', when: waits, send: ({ id }) => audit(id, '通过'), done: told, main: true },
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
    done: told,
  },
  ...auditActions,
];
