import { useEffect } from 'react';
import { MainApiClient as api, options, pages } from '../../api';
import type { SpecialOffer } from '../../api/records/zones';
import { goodsTotals } from '../../business/order/order';
import {
  Card,
  choice,
  choices,
  joined,
  ListScreen,
  NavigationService,
  onlyIf,
  ProductRow,
  palette,
  phrase,
  type Terms,
} from '../../ComponentLibrary';
import { AppStorage } from '../../core/AppStorage';
import type { PageOf } from '../../core/frames/usePages';
import { checkSameSupplier } from './checkSameSupplier';
import { offerRow, offersLeft } from './offers';
import { PickBar } from './PickBar';
import { type Picked, useSelection } from './useSelection';

const status = choice(
  '状态',
  'status',
  { 1: '未开始', 2: '进行中', 3: '已结束' },
  { required: true, initial: () => [{ key: '2', name: '进行中' }] },
);
const groups = choices('物料组', 'matkls', () => options(api.comm_queryMatklnd_GET));
const sort = choice(
  '排序',
  'sortName',
  {
    'salesPreferential.modifiedDate': '发布时间',
    'salesPreferential.startDate': '开始时间',
    'salesPreferential.endDate': '结束时间',
  },
  { required: true },
);
const drawer = [
  choices('供应商', 'orgIds', () => options(api.comm_queryOrgnd_GET, {}, { from: 'orgList' })),
  choices('商品批次', 'batchCodes', () =>
    options(api.placeOrder_findBatchListnd_GET, {}, { key: 'name' }),
  ),
  onlyIf('仅看有货', 'isStock', { initial: () => true }),
];

const load = (terms: Terms, pageNo: number): Promise<PageOf<SpecialOffer>> =>
  pages(
    api.preferential_queryByProductionnd_GET,
    {
      searchStr: '',
      orgIds: '',
      batchCodes: '',
      matkls: '',
      ...terms,
      isStock: !!terms.isStock,
      sortType: 'desc',
      formCode: 'preferentialList',
      pageNo,
    },
    { list: 'preperList', totalPage: 'totalPages' },
  );

const totalsIn = (picks: Picked<SpecialOffer>[]) =>
  goodsTotals(
    picks.map(({ row: { billPrice = 0, loadVolume }, quantity }) => ({
      price: billPrice,
      loadVolume,
      quantity,
    })),
  );

async function order(picks: Picked<SpecialOffer>[], onOrdered: () => void) {
  await checkSameSupplier(picks, ({ row }) => `${row.fwOrgId}-${row.matklId}`);
  NavigationService.navigate('PreferentialOrder', {
    ids: picks.map(({ row }) => row.id).join(','),
    productList: picks.map(({ row, quantity: qty }) => ({
      id: row.id,
      qty,
      reportCode: row.reportCode,
      endDate: row.endDate,
      surplusCount: offersLeft(row),
    })),
    onOrdered,
  });
}

/** Graded products at a discount. Orders only the selected products that the list shows. */
export default function PreferentialList() {
  const picks = useSelection<SpecialOffer>();
  const { picked } = picks;
  const picksJson = JSON.stringify(
    picked.map(({ row, quantity }) => ({ ...row, buyNum: quantity })),
  );
  useEffect(() => {
    AppStorage.setStore('thCheckList', JSON.parse(picksJson));
  }, [picksJson]);
  const { amount, quantity, volume } = totalsIn(picked);
  return (
    <ListScreen<SpecialOffer>
      title="等级机"
      search={{ term: 'searchStr', placeholder: '请输入商品型号/特惠编码' }}
      bar={[status, groups, sort]}
      drawer={drawer}
      load={async (terms, pageNo) => {
        const page = await load(terms, pageNo);
        picks.renew(page.list);
        return page;
      }}
      onlyRows={picks.only}
      onFresh={() => picks.showOnlyPicked(false)}
      // In a row, status 3 means running. In the filter, that is status 2.
      row={offer => (
        <Card title={offer.fwOrgName} right={offer.reportCode} rightColour={palette.muted}>
          <ProductRow
            {...offerRow(offer, picks, `${offer.status}` === '3')}
            specs={[offer.batch && `批次${offer.batch}`, offer.importInfo]}
            listPrice={offer.standPrice || undefined}
            notes={[
              joined(
                '  ',
                phrase`剩余数量(${offersLeft(offer)})`,
                phrase`结束时间：${offer.endDate}`,
              ),
            ]}
          />
        </Card>
      )}
      reloadOn="focus"
      empty="暂无数据"
      emptyText="暂无内容哦~"
      footer={rows => {
        const visibleIds = new Set((picks.only ?? rows).map(({ id }) => id));
        const visiblePicks = picked.filter(({ row }) => visibleIds.has(row.id));
        // Deselects the ordered products, so that they aren't ordered twice.
        const deselect = () => {
          for (const { row } of visiblePicks) picks.set(row, 0);
        };
        return (
          <PickBar
            picks={picks}
            amount={amount}
            quantity={quantity}
            totalVolume={volume}
            label="立即下单"
            onPress={() => order(visiblePicks, deselect)}
          />
        );
      }}
    />
  );
}
