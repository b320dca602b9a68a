import { MainApiClient as api, pages } from '../../api';
import type { WatchedStock } from '../../api/records/agedStock';
import {
  Card,
  choice,
  dateRange,
  ListScreen,
  palette,
  AtomicStyles as s,
  Tag,
  Text,
  text,
  useParams,
} from '../../ComponentLibrary';
import {
  AgedFacts,
  ageBar,
  ageInDaysFilter,
  ageRangeFilter,
  ageTerms,
  gradeFilter,
  statusFilter,
  subtract,
} from './stockAge';

const warnings = [
  { key: 'ZC', name: '正常状态' },
  { key: 'YJ', name: '仅预警状态' },
  { key: 'CQ', name: '仅超期状态' },
  { key: 'YC', name: '预警与超期状态' },
];

const criteriaFor = (warning?: string) => [
  dateRange('入库时间', 'dateStart', 'dateEnd'),
  text('产品型号', 'productName'),
  text('物料号', 'matnr', { placeholder: '请输物料号' }),
  ageInDaysFilter,
  gradeFilter,
  statusFilter,
  choice('是否预警/超期', 'isWarning', warnings, {
    initial: () => warnings.filter(({ key }) => key === 'YC' && key === warning),
  }),
];

const colours: Record<string, string> = { 超期: palette.alert, 预警: palette.waiting };

function StockCard({ of }: { of: WatchedStock }) {
  const { ruvi_stockagestatus: age = '' } = of;
  return (
    <Card>
      <AgedFacts
        of={of}
        counts={[['可用', subtract(of.avbshareqty, of.checkqty)]]}
        notes={[['库存状态：', of.invtypeName]]}
        right={
          <Tag
            text={of.share ? '已共享' : '未共享'}
            colour={of.share ? undefined : palette.waiting}
          />
        }
      />
      <Text style={[s.mt(2), s.fSize(12), s.lh(18), s.color(palette.muted)]}>
        是否预警: <Text style={s.color(colours[age] ?? palette.muted)}>{age}</Text>
      </Text>
    </Card>
  );
}

/** The age of the dealer's stock, with a warning before it exceeds the limit. */
export default function StorageAge() {
  const { isWarning } = useParams<'StorageAge'>();
  return (
    <ListScreen<WatchedStock>
      title="库龄查询"
      bar={ageBar(!isWarning, api.exceedStockList_getStockByOrgIdNewAllnd_POST)}
      // Without a label, the age range isn't shown in the drawer, but cleared when the drawer is reset.
      drawer={[...criteriaFor(isWarning), { ...ageRangeFilter, label: undefined }]}
      sendsEmpty
      resetsAtOnce
      load={(terms, pageNo) =>
        pages(api.exceedStockList_exceedInvageListhtm_POST, {
          exceedDaysStart: '',
          exceedDaysEnd: '',
          ...ageTerms(terms),
          pageNo,
          pageSize: 10,
        })
      }
      keyOf={({ wmrId }) => wmrId}
      row={stock => <StockCard of={stock} />}
      empty="暂无数据"
    />
  );
}
