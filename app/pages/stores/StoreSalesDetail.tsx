import dayjs from 'dayjs';
import { pages, StoreInspectionClient as terminalApi } from '../../api';
import type { ModelSales } from '../../api/records/stores';
import {
  choices,
  dateRange,
  ListScreen,
  TableHead,
  TableRow,
  useParams,
} from '../../ComponentLibrary';
import type { FilterDates } from '../../components/filter/fields';
import { isSameKey } from '../../core/CommonUtils';
import { allGroups, optionOf, type StoreGroup } from './materialGroups';

export interface Params {
  storeCode: string;
  startTime: string;
  endTime: string;
  category: StoreGroup[];
  selectedItem: StoreGroup;
}

const columns = [
  { title: '型号', value: 'modelCode', width: 3, align: 'left' },
  { title: '数量（台）', value: 'sumSales', width: 1.4 },
  { title: '销售额（元）', value: 'sumPrice', width: 1.7 },
  { title: '物料组', value: 'materialGroupName', width: 1.2 },
] as const;

const presetPeriods = () => {
  const end = dayjs();
  return [
    { name: '今天', start: end, end },
    { name: '本周', start: end.startOf('week'), end },
    { name: '本月', start: end.startOf('month'), end },
  ];
};

const compactDates = ({ start, end }: FilterDates = {}) => ({
  startDate: (start ?? dayjs()).format('YYYYMMDD'),
  endDate: (end ?? dayjs()).format('YYYYMMDD'),
});

export default function StoreSalesDetail() {
  const { storeCode = '', startTime, endTime, category = [], selectedItem } = useParams<Params>();
  const groups = category.filter(({ code }) => code !== allGroups.code);
  const initialGroups = groups.filter(({ code }) => isSameKey(code, selectedItem?.code));
  return (
    <ListScreen<ModelSales>
      title="销售明细"
      bar={[
        dateRange('日期', 'startDate', 'endDate', {
          initial: () => ({ start: dayjs(startTime), end: dayjs(endTime) }),
          calendar: () => ({ named: presetPeriods(), max: dayjs() }),
          toTerms: compactDates,
        }),
        choices('物料组', 'materialGroupCode', groups.map(optionOf), {
          initial: () => initialGroups.map(optionOf),
        }),
      ]}
      terms={{ storeCode }}
      load={({ materialGroupCode, startDate, endDate }, pageNo) =>
        pages(
          terminalApi.app_nearStores_queryAllStoreSalesDetailQvzdo_POST,
          {
            storeCode,
            pageNo,
            pageSize: 10,
            materialGroupCode: `${materialGroupCode ?? ''}`,
            startDate: `${startDate}`,
            endDate: `${endDate}`,
          },
          { size: 10 },
        )
      }
      header={<TableHead columns={[...columns]} />}
      row={(sales, index) => <TableRow columns={[...columns]} row={sales} index={index} striped />}
      keyOf={({ modelCode, materialGroupName }) => `${modelCode} ${materialGroupName}`}
      empty="空白页搜索"
    />
  );
}
