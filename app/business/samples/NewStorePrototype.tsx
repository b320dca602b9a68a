import { useState } from 'react';
import { MainApiClient as api, type Option, options, pages } from '../../api';
import type { SampleLine } from '../../api/records/samples';
import { noticeRefusal, toastFailure } from '../../components/refusals';
import type { Action } from '../../components/screen/Actions';
import { ListScreen } from '../../components/screen/ListScreen';
import { choice, type Terms, text } from '../../components/screen/list/criteria';
import type { Batch } from '../../components/screen/list/useBatch';
import { Detail } from '../../core/frames/Detail';
import type { PageOf } from '../../core/frames/usePages';
import { confirm } from '../../core/popups/dialogs';
import { session } from '../../core/store';
import { sampleActions } from './actions';
import { askMachine } from './askMachine';
import { machineOf, type RepairedMachine, sampleState } from './lines';
import { displayPeriod, SampleCard } from './SampleCard';
import { putAwayDirect, sampleGroups } from './submit';

/** Some states have the same status in the back end, and differ in other terms. */
const states: Record<string, { name: string; terms: Terms }> = {
  DYJ: { name: '待上样', terms: { orderStatus: 'DYJ' } },
  SHZ: { name: '上样中', terms: { orderStatus: 'SHZ' } },
  YWC: { name: '已上样', terms: { orderStatus: 'YWC', isYjDown: 'F' } },
  DCY: { name: '待撤样', terms: { orderStatus: 'YWC', isYjDown: 'F', isEndDate: 'T' } },
  CYZ: { name: '撤样中', terms: { orderStatus: 'YWC', isYjDown: 'T' } },
  TJSB: { name: '撤样失败', terms: { orderStatus: 'TJSB' } },
  YBH: { name: '已驳回', terms: { orderStatus: 'YBH' } },
};
const noTerms = { isYjDown: '', isEndDate: '' };

const status = choice(
  '上样状态',
  'orderStatus',
  Object.entries(states).map(([key, { name }]) => ({ key, name })),
  {
    toggle: true,
    toTerms: ([chosen]: Option[] = []) => ({ ...noTerms, ...states[`${chosen?.key}`]?.terms }),
  },
);
const group = choice('物料组', 'matklCode', () => sampleGroups(), { toggle: true });

const shops = () => options(api.prototype_findPrototypeShopListnd_GET, {}, { ok: [0] });

/** The first store is chosen at first, if there is one. */
const storeCriterion = ([first]: Option[]) =>
  choice('上样门店', 'storeCode', shops, { toggle: true, initial: () => (first ? [first] : []) });

const criteriaFor = (store: ReturnType<typeof storeCriterion>) => [
  group,
  text('产品型号', 'modeName', { placeholder: '请输入产品型号' }),
  store,
  status,
  choice('是否享受补贴', 'isEnjoyPolicy', { T: '是', F: '否' }),
];

const load = (terms: Terms): Promise<PageOf<SampleLine>> =>
  pages(
    api.yj_listSpecialWorknd_POST,
    {
      pageNum: 1,
      pageSize: 1000,
      serviceCode: 'qvzYjListSpecialWork',
      customerMdmCode: session().customer?.customerCode,
      matklCode: '',
      storeCode: '',
      isEnjoyPolicy: '',
      modeName: '',
      ...noTerms,
      ...terms,
    },
    { list: 'data', unpaged: true },
  );

async function confirmRemoval(question: string, lines: SampleLine[]) {
  if (!(await confirm(question, { cancel: '我再想想' }))) return false;
  const [{ storeCode = '', storeName = '' }] = lines as [SampleLine];
  const models = lines.map(({ modeName, machineSn, workOrderDetailNo }) => ({
    modeName,
    machineSn,
    upWorkOrderDetailNo: workOrderDetailNo,
  }));
  return noticeRefusal(putAwayDirect({ key: storeCode, name: storeName }, models));
}

const displayActions: Action<SampleLine>[] = [
  {
    label: '上样',
    main: true,
    when: ({ storeOrderStatus }) => ['DYJ', 'YBH'].includes(storeOrderStatus),
    send: async line => (await askMachine(line)) ?? false,
    done: '上样成功',
  },
  {
    label: '撤样',
    when: ({ storeOrderStatus: state, isYjDown }) =>
      state === 'TJSB' || (state === 'YWC' && isYjDown === 'F'),
    send: line => confirmRemoval(`确定要撤样${line.modeName}吗？`, [line]),
    done: '撤样申请已提交',
  },
];

const batch: Batch<SampleLine> = {
  refuse: ({ isYjDown }) => (isYjDown === 'F' ? undefined : '所选样机不可撤样'),
  actions: [
    {
      label: '批量操作',
      emptyMessage: '请选择要撤样的订单！',
      send: lines => confirmRemoval(`确定要撤样这${lines.length}款型号吗？`, lines),
      done: '撤样申请已提交',
    },
  ],
};

interface Props {
  /** Opens the repairs of a machine. */
  onRecords: (machine: RepairedMachine) => void;
}

/** The machines that the dealer's stores have bought for display. */
export function NewStorePrototype({ onRecords }: Props) {
  const [isOneStore, setIsOneStore] = useState(false);
  const actions = [
    ...displayActions,
    ...sampleActions(onRecords, line => ({ ...machineOf(line), machineCode: line.machineSn })),
  ];
  return (
    <Detail
      // If the stores can't be loaded, the list shows the machines of all stores.
      getData={async () => storeCriterion(await toastFailure(shops()).catch(() => []))}
      render={store => (
        <ListScreen<SampleLine>
          bar={[status, group, store]}
          drawer={criteriaFor(store)}
          load={terms => {
            // Several machines can only be removed at once if their time is over and they are in
            // one store.
            setIsOneStore(terms.isEndDate === 'T' && !!terms.storeCode);
            return load(terms);
          }}
          keyOf={({ workOrderDetailNo }) => workOrderDetailNo}
          row={line => (
            <SampleCard
              line={line}
              state={sampleState(line)}
              facts={[
                ['门店：', line.storeName],
                ['条码：', line.machineSn],
                ['上样编号：', line.workOrderDetailNo],
                ['上样期限：', displayPeriod(line)],
              ]}
              actions={actions}
            />
          )}
          batch={isOneStore ? batch : undefined}
          reloadOn="focus"
          empty="空白页搜索"
        />
      )}
    />
  );
}
