import { useState } from 'react';
import { ask, StoreInspectionClient as terminalApi } from '../../api';
import type { Id } from '../../api/records/common';
import type { Store } from '../../api/records/stores';
import type { CheckProject } from '../../api/records/visits';
import {
  Card,
  FormScreen,
  palette,
  AtomicStyles as s,
  Text,
  Toast,
  useParams,
  useSteps,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import { assignProblems } from './inspection/assignProblems';
import { Checklist } from './inspection/Checklist';
import { signResult } from './inspection/signResult';
import { visitListOf } from './visit/visits';

interface Inspection {
  projects: CheckProject[];
  passed: Id[];
}

export interface Params {
  data: Store;
  /** Called with the result: whether the store has passed. */
  isCheck: (passed: boolean) => void;
}

/** Checklist for a store. Failed checks are then assigned to a person in charge. */
export default function TerminalInspection() {
  const { data: store, isCheck: onFinish } = useParams<Params>();
  const { shopFullName = '', shopId, shopKdvCode, isSpecialShop } = store ?? {};
  const step = useSteps();
  const [isSaved, setIsSaved] = useState(false);

  async function send(values: Inspection) {
    const { id, isPassed } = await signResult(step, values, {
      uploadSignature: async signature => {
        const file = signature.replace(/^data:/, '');
        const fields = { fileModuleName: 'publicPictures', file };
        return (await ask(terminalApi.app_file_uploadQvzdo_POST, fields)).id;
      },
      saveResult: async result => {
        const storeFields = { dealerCode: shopId, storeName: shopFullName, storeCode: shopKdvCode };
        const fields = { ...result, ...storeFields };
        return (await ask(terminalApi.app_storeCheck_saveStoreCheckResultdo_POST, fields)).id;
      },
    });
    setIsSaved(true);
    if (isPassed) Toast.success('提交成功');
    else await assignProblems({ id, shopId });
    onFinish?.(isPassed);
  }
  return (
    <FormScreen<Inspection>
      title={shopFullName}
      header={
        <Card title="终端巡检">
          <Text style={[s.fSize(13), s.color(palette.muted)]}>
            请按终端管理要求，逐条点检并勾选
          </Text>
        </Card>
      }
      load={async () => ({
        projects: await ask(terminalApi.app_storeCheck_findShowListdo_POST, {
          storeType: isOne(isSpecialShop) ? '1' : '2',
        }),
        passed: [],
      })}
      fields={[
        {
          key: 'passed',
          kind: 'block',
          draw: ({ projects, passed }, set) => (
            <Checklist
              projects={projects}
              passed={passed}
              onChange={next => set({ passed: next })}
            />
          ),
        },
      ]}
      sendLabel="下一步"
      send={send}
      lookAt={store && visitListOf(store)}
      leaving={isSaved ? false : undefined}
    />
  );
}
