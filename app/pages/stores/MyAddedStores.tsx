import { MainApiClient as api, pages } from '../../api';
import type { AddedStore, StatedStore } from '../../api/records/stores';
import {
  Card,
  choice,
  dateRange,
  ListScreen,
  palette,
  AtomicStyles as s,
  Text,
  text,
} from '../../ComponentLibrary';
import { session } from '../../core/store';

const status = choice('提报状态', 'checkStatus', {
  流程中: '审批中',
  发布: '已添加',
  作废: '已撤销',
});

const drawer = [
  text('门店名称', 'shopFullName'),
  text('门店简称', 'shopSearchTerm'),
  choice('是否下沉', 'isSinkChannel', [
    { key: '1', name: '下沉门店' },
    { key: '0', name: '自有门店' },
  ]),
  dateRange('提交时间', 'createdDateStart', 'createdDateEnd'),
];

const states: Record<string, [name: string, colour: string]> = {
  发布: ['已添加', palette.accent],
  作废: ['已撤销', '#777777'],
};

/** An address that was picked on the map already begins with its region. */
function addressOf({
  provinceName = '',
  cityName = '',
  countyName = '',
  shAddress = '',
}: StatedStore) {
  const region = provinceName + cityName + countyName;
  return shAddress.startsWith(region) ? shAddress : region + shAddress;
}

function AddedCard({ checkStatus = '', custAddShopReqDto: store }: AddedStore) {
  const [name, colour] = states[checkStatus] ?? ['审批中', palette.alert];
  return (
    <Card title={store?.fullName ?? ''} right={name} rightColour={colour}>
      {store && (
        <Text style={[s.fSize(13), s.lh(18), s.color(palette.muted)]}>{addressOf(store)}</Text>
      )}
    </Card>
  );
}

/** Stores that the dealer has asked the maker to register, with the status of each request. */
export default function MyAddedStores() {
  return (
    <ListScreen<AddedStore>
      title="我新增的门店"
      bar={[status]}
      drawer={drawer}
      sendsEmpty
      load={terms =>
        pages(
          api.custShop_myAddShopListnd_POST,
          { ...terms, custKdvCode: session().kdvCode },
          { unpaged: true },
        )
      }
      row={store => <AddedCard {...store} />}
      reloadOn="focus"
      empty="暂无数据"
    />
  );
}
