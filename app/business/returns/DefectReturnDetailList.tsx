import { View } from 'react-native';
import { MainApiClient as api, options, pages } from '../../api';
import type { DefectReturn } from '../../api/records/defects';
import { Actions } from '../../components/screen/Actions';
import { Card } from '../../components/screen/Card';
import { Facts } from '../../components/screen/Facts';
import { ListScreen } from '../../components/screen/ListScreen';
import {
  choice,
  choices,
  dateRange,
  type Terms,
  text,
} from '../../components/screen/list/criteria';
import { joined } from '../../components/screen/phrases';
import { Surface } from '../../components/screen/Surface';
import { Tag } from '../../components/screen/Tag';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { SmallPrintRow } from '../order/orderCardParts';
import { DefectCounts, DefectCountsHelp } from './DefectCounts';
import { defectActions } from './defectActions';
import { submissionInit } from './defects';

const organisation = choices('销售组织', 'orgId', () =>
  options(api.comm_queryOrgnd_GET, {}, { from: 'orgList' }),
);
const group = choices('物料组', 'matklId', () => options(api.comm_queryMatklnd_GET));
const status = choice(
  '状态',
  'checkStatus',
  () => options(api.comm_selfDictnddictCodedefectiveNewList_crmStatus_GET),
  { toggle: true },
);
const criteria = [
  text('退残单号', 'serialCode'),
  organisation,
  group,
  text('委托单号', 'delegationCode'),
  dateRange('创建时间', 'createdDate'),
  text('产品型号', 'zzprdmodel'),
  // Here pickup methods are identified by id, in the form by code.
  choice('拉货方式', 'reback', async () =>
    (await submissionInit()).pickUps.map(({ id, name }) => ({ key: `${id}`, name })),
  ),
  choice('发起方', 'creator', () => options(api.defectiveProduct_getCreatorListnd_GET)),
  choice('开票方', 'custId', () => options(api.defectiveProduct_getCustListnd_GET)),
  choice('查看数据类型', 'isSub', { 0: '主账户数据', 1: '子账户数据' }),
];

/** The back end needs all terms, even empty ones, except these two. */
const requestTerms = ({ creator, custId, ...terms }: Terms): Terms => ({
  ...terms,
  creator: creator || undefined,
  custId: custId || undefined,
});

const DefectCard = ({ row }: { row: DefectReturn }) => (
  <Surface onPress={() => NavigationService.navigate('DefectReturnDetail', { id: row.id })}>
    <Card
      title={row.serialCode}
      right={
        <View style={[s.udr, s.uac, { gap: 8 }]}>
          <DefectCountsHelp />
          <Text style={[s.fSize(14), s.color(palette.alert)]}>{row.crmStatusName}</Text>
        </View>
      }
    >
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        <Tag text={row.orgName} />
        <Tag text={row.matklName} />
        <Tag text={row.rebackText} />
      </View>
      <SmallPrintRow
        left={`${row.proposerName ?? ''} ${row.proposerTel ?? ''}`}
        right={row.applyDate}
      />
      <Facts
        small
        rows={[
          ['发起方：', row.creator],
          ['开票方：', row.customerName],
          ['退货地址：', row.reAddress],
        ]}
      />
      {row.detailList?.map((line, index) => (
        <View key={index} style={[s.mt(8), s.pa(8), s.radiusA(6), s.bgColor(palette.panel)]}>
          <Text style={[s.fSize(14), s.lh(20), s.fWeight('500'), s.color(palette.ink)]}>
            {joined('/', line.productModel, line.color)} {line.batch}
          </Text>
          <Facts small rows={[['物料编码：', line.prdMatnrName]]} />
          <DefectCounts of={line} />
        </View>
      ))}
      <Actions of={defectActions} row={row} />
    </Card>
  </Surface>
);

/** Damaged machines that a dealer, or one of its distributors, returns to the maker. */
export const DefectReturnDetailList = () => (
  <ListScreen<DefectReturn>
    bar={[organisation, group, status]}
    drawer={criteria}
    sendsEmpty
    load={(terms, pageNo) =>
      pages(api.defectiveProduct_listnd_GET, {
        formCode: 'defectiveList',
        waitData: '',
        isNew: 1,
        ...requestTerms(terms),
        pageNo,
      })
    }
    row={row => <DefectCard row={row} />}
    reloadOn="focus"
    empty="空白页搜索"
  />
);
