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

/** Some states are one to the back end, told apart by more than that. */
const states: Record<string, { name: string; terms: Terms }> = {
  DYJ: { name: '待上样', terms: { orderStatus: 'DYJ' } },
  SHZ: { name: '上样中', terms: { orderStatus: 'SHZ' } },
  YWC: { name: '已上样', terms: { orderStatus: 'YWC', isYjDown: 'F' } },
  DCY: { name: '待撤样', terms: { orderStatus: 'YWC', isYjDown: 'F', isEndDate: 'T' } },
  CYZ: { name: '撤样中', terms: { orderStatus: 'YWC', isYjDown: 'T' } },
  TJSB: { name: '撤样失败', terms: { orderStatus: 'TJSB' } },
  YBH: { name: '已驳回', terms: { orderStatus: 'YBH' } },
};
const none = { isYjDown: '', isEndDate: '' };

const status = choice(
  '上样状态',
  'orderStatus',
  Object.entries(states).map(([key, { name }]) => ({ key, name })),
  {
    toggle: true,
    write: ([chosen]: Option[] = []) => ({ ...none, ...states[`${chosen?.key}`]?.terms }),
  },
);
const group = choice('物料组', 'matklCode', () => sampleGroups(), { toggle: true });

const shops = () => options(api.prototype_findPrototypeShopListnd_GET, {}, { ok: [0] });

/** Begins with the first store, as far as there is one. */
const storeAmong = ([first]: Option[]) =>
  choice('上样门店', 'storeCode', shops, { toggle: true, initial: () => (first ? [first] : []) });

const criteriaFor = (store: ReturnType<typeof storeAmong>) => [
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
      ...none,
      ...terms,
    },
    { list: 'data', unpaged: true },
  );

async function putAway(question: string, lines: SampleLine[]) {
  if (!(await confirm(question, { cancel: '我再想想' }))) return false;
  const [{ storeCode = '', storeName = '' }] = lines as [SampleLine];
  const models = lines.map(({ modeName, machineSn, workOrderDetailNo }) => ({
    modeName,
    machineSn,
    upWorkOrderDetailNo: workOrderDetailNo,
  }));
  return noticeRefusal(putAwayDirect({ key: storeCode, name: storeName }, models));
}

const own: Action<SampleLine>[] = [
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
    send: line => putAway(`确定要撤样${line.modeName}吗？`, [line]),
    done: '撤样申请已提交',
  },
];

const batch: Batch<SampleLine> = {
  refuse: ({ isYjDown }) => (isYjDown === 'F' ? undefined : '所选样机不可撤样'),
  actions: [
    {
      label: '批量操作',
      none: '请选择要撤样的订单！',
      send: lines => putAway(`确定要撤样这${lines.length}款型号吗？`, lines),
      done: '撤样申请已提交',
    },
  ],
};

interface Props {
  /** Shows what was reported of a machine. */
  onRecords: (machine: RepairedMachine) => void;
}

/** The machines that the dealer's stores have bought to show them. */
export function NewStorePrototype({ onRecords }: Props) {
  const [ofOne, setOfOne] = useState(false);
  const actions = [
    ...own,
    ...sampleActions(onRecords, line => ({ ...machineOf(line), machineCode: line.machineSn })),
  ];
  return (
    <Detail
      // Without its stores the list shows those of all.
      getData={async () => storeAmong(await toastFailure(shops()).catch(() => []))}
      render={store => (
        <ListScreen<SampleLine>
          bar={[status, group, store]}
          drawer={criteriaFor(store)}
          load={terms => {
            // Together only what one store has shown for long enough is put away.
            setOfOne(terms.isEndDate === 'T' && !!terms.storeCode);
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
          batch={ofOne ? batch : undefined}
          reloadOn="focus"
          empty="空白页搜索"
        />
      )}
    />
  );
}
