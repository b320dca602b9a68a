import { MainApiClient as api, ask } from '../../../api';
import type { SampleLine } from '../../../api/records/samples';
import {
  type Batch,
  Card,
  chooseBothHint,
  displayPeriod,
  Facts,
  isSinkingStaff,
  ListScreen,
  noticeRefusal,
  type SampleStore,
  type StoreTerms,
  storeAndGroup,
  submitSamples,
} from '../../../ComponentLibrary';
import { session } from '../../../core/store';

type ShownSample = SampleLine & { store: SampleStore };

async function loadSamples({ store, group }: StoreTerms): Promise<ShownSample[]> {
  if (!store || !group) return [];
  const lines = await ask(
    api.yj_listMyWorknd_POST,
    {
      pageNum: 1,
      pageSize: 1000,
      serviceCode: 'listMyWork',
      orderStatus: 'YWC',
      customerMdmCode: session().customer?.customerCode,
      matklCode: group.key,
      storeCode: store.key,
      isEnjoyPolicy: '',
      modeName: '',
    },
    { ok: [200] },
  );
  return (lines ?? []).map(line => ({ ...line, store }));
}

const isBeingRemoved = ({ isYjDown }: ShownSample) => isYjDown === 'T';

const batch: Batch<ShownSample> = {
  clearsOnLoad: true,
  refuse: line => (isBeingRemoved(line) ? '所选样机不可撤样' : undefined),
  actions: [
    {
      label: '提交申请',
      emptyMessage: '请至少选择一个型号',
      send: lines => {
        const [{ store }] = lines as [ShownSample];
        const models = lines.map(({ modeName, workOrderDetailNo }) => ({
          modeName,
          upWorkOrderDetailNo: workOrderDetailNo,
        }));
        return noticeRefusal(submitSamples('putAway', store, models));
      },
      done: '撤样成功',
    },
  ],
};

/** The machines on display in a store, with a request to remove them. */
export const PutAway = () => (
  <ListScreen<ShownSample>
    bar={storeAndGroup}
    load={async terms => ({ list: await loadSamples(terms), totalPage: 1 })}
    keyOf={({ workOrderDetailNo }) => workOrderDetailNo}
    row={line => (
      <Card title={line.modeName} right={isBeingRemoved(line) ? '撤样中' : undefined}>
        <Facts
          small
          rows={[
            ['物料组：', line.baseMatklName],
            ['上样期限：', displayPeriod(line), { when: !isSinkingStaff(session().account) }],
          ]}
        />
      </Card>
    )}
    batch={batch}
    reloadOn="focus"
    empty="暂无数据"
    emptyText={({ store, group }) => (store && group ? undefined : chooseBothHint)}
  />
);
