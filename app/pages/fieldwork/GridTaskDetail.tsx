import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, type Option, options, pages } from '../../api';
import type { GridMerchant } from '../../api/records/merchants';
import {
  Button,
  choice,
  Link,
  ListScreen,
  palette,
  pickedBy,
  pickMonthOrYear,
  AtomicStyles as s,
  TableRow,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';

interface Grid {
  code: string;
  name: string;
}

export interface Params {
  currentType: '月度' | '年度';
  selectDate: string;
  selectYear: string;
  gridId: string;
  gridName: string;
  gridList: Grid[];
  categoryId: string;
  categoryName: string;
}

/** The last day that has figures. */
const yesterday = () => dayjs().subtract(1, 'day');

const month = (date: dayjs.Dayjs): Option => ({
  key: date.format('YYYY-MM'),
  name: date.format('YYYY年MM月'),
});
const year = (date: dayjs.Dayjs): Option => ({
  key: date.format('YYYY'),
  name: date.format('YYYY年'),
});

const initialOption = (key?: string, name?: string) => () =>
  key && name ? [{ key, name }] : undefined;

function barFor(params: Partial<Params>) {
  const { currentType, selectDate, selectYear, gridId, gridName, gridList = [] } = params;
  const isYearly = currentType === '年度';
  const initialDate = dayjs((isYearly ? selectYear : selectDate) ?? yesterday());
  const period = pickedBy(
    '时间',
    'queryDate',
    async ({ queryDate }) => {
      const type = `${queryDate}`.length === 4 ? 'year' : 'month';
      const newDate = await pickMonthOrYear({ value: `${queryDate}`, type, max: yesterday() });
      return newDate && (newDate.type === 'year' ? year : month)(newDate.date);
    },
    { initial: () => [(isYearly ? year : month)(initialDate)] },
  );
  const grid = choice(
    '所属网格',
    'gridId',
    gridList.map(({ code: key, name }) => ({ key, name })),
    { required: true, initial: initialOption(gridId, gridName) },
  );
  const productLine = choice(
    '全品线',
    'categoryId',
    ({ gridId: chosenGrid }) =>
      options(
        api.grid_managerProgress_getCategorynd_GET,
        { gridId: chosenGrid as string },
        { key: 'CATEGORY_ID', name: 'CATEGORY_NAME' },
      ),
    { dependsOn: 'gridId', initial: initialOption(params.categoryId, params.categoryName) },
  );
  const group = choice(
    '全物料组',
    'matklList',
    async ({ categoryId }) =>
      categoryId
        ? options(
            api.grid_managerProgress_getMatklnd_GET,
            { categoryId: categoryId as string },
            { key: 'matklId', name: 'matklName' },
          )
        : [],
    { dependsOn: ['gridId', 'categoryId'] },
  );
  return gridList.length === 1 ? [period, productLine, group] : [period, grid, productLine, group];
}

const columns = [
  { title: '物料组', value: ({ matklName }: GridMerchant) => matklName || '-' },
  { title: '商家', value: ({ custName }: GridMerchant) => custName || '-' },
  { title: '整体规模(万)', value: 'salesMoney' as const },
  { title: '库存', value: 'stockNum' as const },
];

const headStyle = [s.fSize(12), s.utxc, s.color(palette.muted)];
const cellStyle = [s.uf1, s.h(44), s.ujc];

/** Sales and stock of the merchants in a region (网格), by material group. */
export default function GridTaskDetail() {
  const params = useParams<Params>();
  const [bar] = useState(() => barFor(params));
  const [isNew, setIsNew] = useState(false);
  const [order, setOrder] = useState<'desc' | 'asc'>('desc');
  const { gridId } = params;
  return (
    <ListScreen<GridMerchant>
      title="网格任务详情"
      right={
        <View style={s.pr(12)}>
          <Link label="查看管辖门店" onPress={() => NavigationService.navigate('Mystore')} />
        </View>
      }
      search={{ term: 'custSearchKey', placeholder: '请输入商家名称/编码' }}
      bar={bar}
      terms={{ gridId, newCust: isNew ? '1' : '0', orderBySalesMoney: order }}
      load={terms =>
        pages(
          api.grid_managerProgress_matklnd_POST,
          { custSearchKey: '', ...terms },
          { list: 'data', unpaged: true },
        )
      }
      header={
        <View style={[s.udr, s.uac, s.plr(12), s.bgColor(palette.panel)]}>
          <Text style={[s.uf1, headStyle]}>物料组</Text>
          <Button onPress={() => setIsNew(!isNew)} style={cellStyle}>
            <Text style={[headStyle, s.color(palette.accent)]}>{isNew ? '新商家' : '商家'}</Text>
          </Button>
          <Button
            accessibilityLabel={`整体规模(万)，${order === 'desc' ? '降序' : '升序'}`}
            onPress={() => setOrder(order === 'desc' ? 'asc' : 'desc')}
            style={cellStyle}
          >
            <Text style={[headStyle, s.color(palette.accent)]}>
              整体规模(万){order === 'desc' ? '↓' : '↑'}
            </Text>
          </Button>
          <Text style={[s.uf1, headStyle]}>库存</Text>
        </View>
      }
      row={(merchant, index) => (
        <View style={[s.plr(12), s.bgColor('#fff')]}>
          <TableRow columns={columns} row={merchant} index={index} />
        </View>
      )}
      empty="暂无数据"
      emptyText="暂无数据"
    />
  );
}
