import { MainApiClient as api, ask, StoreInspectionClient as terminalApi } from '../../api';
import type { Id } from '../../api/records/common';
import {
  askPage,
  type Field,
  FormScreen,
  showTrainingCode,
  useLeave,
  useParams,
  useSteps,
} from '../../ComponentLibrary';
import { FailedItems } from './inspection/FailedItems';
import type { PersonInCharge } from './PersonCharge';

interface Transfer {
  kind?: { key: string; name: string };
  content: string;
  person?: PersonInCharge;
}

export interface Params {
  id: Id;
  shopId: Id;
  taskId: Id;
  num: Id;
  callBack: (done: true) => void;
}

const kinds = ['人员', '货源', '产品', '资源', '促销推广', '其他'];

const fields: Field<Transfer>[] = [
  {
    label: '问题分类',
    key: 'kind',
    kind: 'choice',
    options: kinds.map(name => ({ key: name, name })),
    required: true,
  },
  { label: '问题描述', key: 'content', kind: 'text', placeholder: '请输入' },
  {
    label: '责任人',
    key: 'person',
    kind: 'pick',
    pick: () => askPage<PersonInCharge>('PersonCharge', {}, 'onload'),
    text: ({ person }) => person?.userName ?? '',
    required: '请选择责任人',
  },
];

/** Form that assigns the failed checks of a store to a person in charge. */
export default function Commissioner() {
  const { id = '', shopId, taskId, num, callBack } = useParams<Params>();
  const step = useSteps();
  const leave = useLeave();

  async function send({ kind, content, person }: Transfer) {
    const { account, userName } = person ?? {};
    const complaint = {
      resultId: id,
      proType: kind?.name ?? '',
      proContent: content,
      dutyUserCode: account,
      dutyUserName: userName,
    };
    const { resultId: pwxId } = await step('transfer', complaint, fields =>
      ask(terminalApi.app_storeCheck_saveStoreProComplaintdo_POST, fields),
    );
    await ask(api.custShop_addDelegatend_POST, { pwxId, account, shopId });
  }
  return (
    <FormScreen<Transfer>
      title="问题转办"
      header={<FailedItems id={id} />}
      fields={fields}
      initial={{ content: '' }}
      send={send}
      done="提交成功"
      lookAt={{ name: '巡店打卡记录', route: 'Clockin' }}
      // If the user goes back before this is finished, the inspection opens this form again.
      recordKey={`transfer ${id}`}
      afterwards={async () => {
        if (taskId && num) await showTrainingCode(taskId, num);
        callBack?.(true);
        leave();
      }}
    />
  );
}
