import { useState } from 'react';
import { View } from 'react-native';
import { baseData, dms, dmsPages, type Option, options } from '../../api';
import type { StockRow } from '../../api/records/stock';
import { Card } from '../../components/screen/Card';
import { ChipRow } from '../../components/screen/form/ChipRow';
import { ListScreen } from '../../components/screen/ListScreen';
import { choice, type Terms, text } from '../../components/screen/list/criteria';
import { joined } from '../../components/screen/phrases';
import { Tag } from '../../components/screen/Tag';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { isOne } from '../../core/CommonUtils';
import { StockFacts } from './StockFacts';

type Unit = 'findMaterialInventoryPage' | 'findMobileSingleMaterialInvList';

/** Sets are listed as one item each, or as their single machines. */
const views: { key: Unit; name: string }[] = [
  { key: 'findMaterialInventoryPage', name: '套机' },
  { key: 'findMobileSingleMaterialInvList', name: '单机' },
];

const bar = [
  choice('仓库', 'warehouseId', () => baseData('purchaseWarehouses', { orgId: '' })),
  choice('物料组', 'materialGroupCode', () => baseData('materialGroups')),
  choice('库存状态', 'invType', { 110: '在库', 119: '销售在库', 120: '转储在库' }),
];
const criteria = [
  text('产品型号', 'model'),
  text('产品颜色', 'colour'),
  choice('质量等级', 'invStatusId', () => baseData('qualityGrades')),
  choice('补差类型', 'invStatusType', () => options(dms('getInvStatusType'))),
  choice(
    '是否盘点锁定',
    'isLock',
    [
      { key: 'locked', name: '锁定' },
      { key: 'free', name: '未锁定' },
    ],
    { toTerms: ([chosen]: Option[] = []) => ({ isLock: chosen ? chosen.key === 'locked' : '' }) },
  ),
];
const requiredFields = {
  warehous: '',
  dealerMaterialGroupFlag: '',
  materialGroupName: '',
  bigQtyMin: '',
  orgId: '',
  selectBom: false,
};

const loadStock = ({ view, ...terms }: Terms, pageNo: number) =>
  dmsPages(view as Unit, { ...requiredFields, ...terms }, pageNo, { _loading: true });

const StockCard = ({ of }: { of: StockRow }) => {
  const isSet = isOne(of.taoji);
  return (
    <Card>
      <StockFacts
        stock={of}
        name={joined('/', of.model, of.colour)}
        badges={[]}
        grade={joined('/', of.invStatusName, of.wmrInvStatusName)}
        counts={[
          ['可用', of.bigQty],
          ['实际', of.totalBig],
          ['预留', of.bigQtyLock || 0],
        ]}
        notes={[
          ['仓库: ', of.warehouseName],
          ['物料编码: ', of.materialCode],
          ['入库时间：', of.inInvDate],
          ['物料组：', of.materialGroupName],
          ['库存状态：', of.invTypeName],
          ['定价组：', of.priceGroupName],
        ]}
        right={<Tag text={isSet ? '套机' : '单机'} colour={isSet ? undefined : '#FC5260'} />}
      />
    </Card>
  );
};

export function CurrentInventory() {
  const [view, setView] = useState<Unit>('findMaterialInventoryPage');
  return (
    <ListScreen<StockRow>
      terms={{ view }}
      bar={bar}
      drawer={criteria}
      sendsEmpty
      header={
        <View style={[s.plr(12), s.pb(8), s.bgColor('#fff')]}>
          <ChipRow label="单位" options={views} chosen={view} onPick={({ key }) => setView(key)} />
        </View>
      }
      load={loadStock}
      row={line => <StockCard of={line} />}
      reloadOn="focus"
      empty="空白页库存"
    />
  );
}
