import { View } from 'react-native';
import { MainApiClient as api, options, pages } from '../../api';
import type { SampleRepair } from '../../api/records/samples';
import { dayOf, momentOf } from '../../components/dayOf';
import { regionsIn } from '../../components/region/cascade';
import { BottomBar } from '../../components/screen/BottomBar';
import { Card } from '../../components/screen/Card';
import { type Fact, Facts } from '../../components/screen/Facts';
import { ListScreen } from '../../components/screen/ListScreen';
import { choice, dateRange, openedFor, text } from '../../components/screen/list/criteria';
import { Pill } from '../../components/screen/Pill';
import { ProductRow } from '../../components/screen/ProductRow';
import { joined } from '../../components/screen/phrases';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { isSameKey } from '../../core/CommonUtils';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { dialler } from '../../platform/dialler';
import { reportRepair } from './actions';
import type { RepairedMachine } from './lines';

const colours: Record<string, string> = { 2: palette.alert, 4: palette.waiting, 6: palette.alert };

const factsOf = (repair: SampleRepair): Fact[] => {
  const { managerName, servicePhone } = repair;
  const onlyIn = (...states: number[]) => ({ when: states.includes(Number(repair.yjStatus)) });
  return [
    ['地址：', repair.userAddress],
    ['审批人：', repair.checkPeople, onlyIn(1, 2)],
    ['驳回原因：', repair.rejectReason, onlyIn(2)],
    ['服务工单号：', repair.reportCode, onlyIn(3, 4, 5, 6)],
    ['预约服务时间：', repair.reportDateStr, onlyIn(3, 4, 5)],
    ['服务商：', '待派', onlyIn(3)],
    ['服务商：', repair.serviceName, onlyIn(4)],
    [
      '服务商经理：',
      joined('-', managerName, servicePhone),
      { ...onlyIn(4), open: servicePhone ? () => dialler.call(servicePhone) : undefined },
    ],
    ['结单时间：', momentOf(repair.endTime), onlyIn(5)],
    ['取消时间：', momentOf(repair.cancelTime), onlyIn(6)],
    ['取消原因：', repair.cancelReason, onlyIn(6)],
  ];
};

/** Opens a repair. Only refused ones can be changed and submitted again. */
function open(repair: SampleRepair) {
  const { yjId, shopId, shopName, buyDate, bodyCode, yjStatus, productCode, ...rest } = repair;
  NavigationService.navigate('RepairReport', {
    ...rest,
    ...regionsIn(repair),
    yjid: yjId,
    store: { id: shopId, fullName: shopName },
    productName: productCode,
    productDate: dayOf(buyDate),
    machineCode: bodyCode,
    type: Number(yjStatus) === 2 ? 'again' : 'detail',
    showTimer: Number(yjStatus) !== 1,
  });
}

const RepairCard = ({ repair }: { repair: SampleRepair }) => (
  <Card
    title={repair.shopName}
    right={repair.yjStatusName}
    rightColour={colours[repair.yjStatus] ?? palette.accent}
    onPress={() => open(repair)}
  >
    <ProductRow
      picture={{ productId: repair.productId }}
      name={repair.productCode}
      quantity={1}
      onPress={() => open(repair)}
    />
    <View style={[s.mt(4), s.plr(10), s.pb(8), s.radiusA(8), s.bgColor(palette.panel)]}>
      <Facts small rows={factsOf(repair)} />
    </View>
  </Card>
);

const shops = () => options(api.comm_querySalesShopInfoListnd_GET, {}, { from: 'list' });

const bar = ({ store }: Partial<RepairedMachine>) => [
  choice('上样门店', 'shopId', shops, {
    toggle: true,
    initial: () => (store ? [{ key: store.id ?? '', name: store.fullName ?? '' }] : []),
  }),
  choice(
    '工单状态',
    'yjStatus',
    { 1: '待审批', 2: '审批驳回', 3: '待派单', 4: '已派单', 5: '已结单', 6: '已取消' },
    { toggle: true },
  ),
];

const drawer = ({ yjid, productName = '' }: Partial<RepairedMachine>) => [
  ...(yjid === undefined ? [] : [openedFor('yjId', `${yjid}`)]),
  text('产品型号', 'productCode', { placeholder: '请输入产品型号', initial: () => productName }),
  text('服务工单号', 'reportCode', { placeholder: '请输入服务工单号' }),
  text('用户姓名', 'userName', { placeholder: '请输入用户姓名' }),
  text('用户手机号', 'userPhone', { placeholder: '请输入用户手机号' }),
  dateRange('预约服务时间', 'reportStartTime', 'reportEndTime', {
    placeholders: ['开始时间', '结束时间'],
  }),
];

const isFinished = ({ yjStatus }: SampleRepair) => ['5', '6'].includes(`${yjStatus}`);

/** Repairs of machines on display: of all machines, or of one. */
export function WorkOrder({ machine = {} }: { machine?: Partial<RepairedMachine> }) {
  const isThisRepair = ({ yjId }: SampleRepair) => isSameKey(yjId, machine.yjid);
  return (
    <ListScreen<SampleRepair>
      bar={bar(machine)}
      drawer={drawer(machine)}
      resetsAtOnce
      sendsEmpty
      load={(terms, pageNo) =>
        pages(api.reportInstallRepair_queryListnd_POST, { ...terms, pageNo, pageSize: 10 })
      }
      keyOf={({ reportCode, yjId }) => `${yjId} ${reportCode}`}
      row={repair => <RepairCard repair={repair} />}
      footer={rows =>
        rows.length > 0 &&
        rows.every(row => isThisRepair(row) && isFinished(row)) && (
          <BottomBar>
            <Pill
              label="报修"
              style={s.uf1}
              onPress={() => reportRepair(machine as RepairedMachine)}
            />
          </BottomBar>
        )
      }
      reloadOn="focus"
      empty="空白页搜索"
    />
  );
}
