import { MainApiClient as api, pages } from '../../../api';
import type { SampleLine } from '../../../api/records/samples';
import {
  choice,
  displayPeriod,
  isSinkingStaff,
  ListScreen,
  type RepairedMachine,
  SampleCard,
  type SampleStore,
  sampleActions,
  sampleGroups,
  sampleState,
  sampleStores,
  type Terms,
  text,
} from '../../../ComponentLibrary';
import { byKey, isOne } from '../../../core/CommonUtils';
import { session } from '../../../core/store';

const group = choice('物料组', 'matklCode', () => sampleGroups());
const statuses = { YWC: '已上样', SHZ: '上样中', YBH: '已驳回', TJSB: '上样失败' };
const anyStatus = choice('状态', 'orderStatus', statuses);
const onDisplay = { ...anyStatus, initial: () => [{ key: 'YWC', name: statuses.YWC }] };
const textCriteria = [
  text('产品型号', 'modeName', { placeholder: '请输入产品型号' }),
  text('门店', 'storeName', { placeholder: '请输入门店名称' }),
];
const subsidy = choice('是否享受补贴', 'isEnjoyPolicy', { T: '已补贴', F: '未补贴' });
const emptyTerms = {
  matklCode: '',
  storeName: '',
  orderStatus: '',
  isEnjoyPolicy: '',
  modeName: '',
};

/** Staff for small towns only see the stores there. Without such stores, nothing is loaded. */
async function load(terms: Terms, pageNum: number, isSinking: boolean) {
  const loadingStores = sampleStores();
  const stores = await (isSinking ? loadingStores : loadingStores.catch(() => []));
  if (isSinking && !stores.length) return { list: [], totalPage: 1 };
  const page = await pages(
    api.yj_listMyWorknd_POST,
    {
      ...emptyTerms,
      ...terms,
      serviceCode: 'listMyWork',
      pageNum: `${pageNum}`,
      pageSize: 10,
      customerMdmCode: session().customer?.customerCode,
      storeCode: isSinking ? stores.map(({ key }) => key).join() : '',
    },
    { ok: [200], list: 'data', total: 'totalSize' },
  );
  const shopOf = ({ storeCode }: SampleLine) => byKey(stores, storeCode);
  return { ...page, list: page.list.map(line => ({ ...line, store: shopOf(line) })) };
}

const tagsOf = ({
  store,
  storeOrderStatus,
  isEnjoyPolicy,
}: SampleLine & { store?: SampleStore }) => [
  store && (isOne(store.isExclusiveShop) ? '专卖店' : '非专卖店'),
  ...(storeOrderStatus === 'YWC' ? ['非铺借', isEnjoyPolicy === 'T' ? '已补贴' : '未补贴'] : []),
];

interface Props {
  /** Begins with requests of any status, not only with machines on display. */
  showsRequests: boolean;
  onRecords: (machine: RepairedMachine) => void;
}

/** The dealer's requests to display machines, with their status. */
export function MySamples({ showsRequests, onRecords }: Props) {
  const isSinking = isSinkingStaff(session().account);
  const actions = isSinking ? [] : sampleActions(onRecords);
  const status = showsRequests ? anyStatus : onDisplay;
  const criteria = [group, ...textCriteria, status];
  return (
    <ListScreen<SampleLine>
      bar={[group, status]}
      drawer={isSinking ? criteria : [...criteria, subsidy]}
      load={(terms, pageNo) => load(terms, pageNo, isSinking)}
      keyOf={({ workOrderDetailNo }) => workOrderDetailNo}
      row={line => (
        <SampleCard
          line={line}
          state={sampleState(line, true)}
          tags={tagsOf(line)}
          facts={[
            ['物料组：', line.baseMatklName],
            ['所属门店：', line.storeName],
            ['上样编号：', line.workOrderDetailNo],
            ['上样期限：', displayPeriod(line)],
            ['出库单号：', line.kdvOrderCode, { fallback: '-' }],
          ]}
          // Only the first possible action is shown.
          actions={actions.filter(({ when }) => when?.(line)).slice(0, 1)}
        />
      )}
      reloadOn="focus"
      empty="暂无数据"
    />
  );
}
