import { View } from 'react-native';
import { dmsPages } from '../../api';
import type { StockTransfer } from '../../api/records/stockDocuments';
import {
  Actions,
  Card,
  choice,
  dateRange,
  findUnconfirmed,
  IconSvg,
  joined,
  Ladings,
  NavigationService,
  palette,
  phrase,
  SigningList,
  SmallPrintRow,
  AtomicStyles as s,
  type Terms,
  Text,
  text,
} from '../../ComponentLibrary';
import { documentLists } from './documents';
import { StockItems } from './StockItems';

const bar = [
  choice('移出仓库', 'wmrOutWarehouse', documentLists('warehousesOut')),
  choice('移入仓库', 'wmrInWarehouse', documentLists('warehousesIn')),
];
const criteria = [
  text('申请单号', 'documentNum'),
  choice('调拨状态', 'status', documentLists('stockTransStatus')),
  dateRange('单据日期', 'documentDateFrom', 'documentDateTo'),
];
/** The back end wants these, too. */
const others = {
  invStatusId: '',
  productModel: '',
  productColor: '',
  invStatusTypeId: '',
};
/** Transfers that are picked up, and not signed for yet. */
const toSign = { ladingItemStatus: '1', deliveryMode: '01' };

const transfers = ({ signing, ...terms }: Terms, pageNo: number) =>
  dmsPages('wmrStockTransDetailList', signing ? toSign : { ...others, ...terms }, pageNo, {
    as: 'dealer',
    _loading: true,
  });

const place = [{ flexShrink: 1 }, s.fSize(13), s.lh(18), s.color(palette.body)];

const TransferCard = ({ of }: { of: StockTransfer }) => (
  <Card title={of.documentNum} right={of.statusName}>
    <View style={[s.udr, s.uac]}>
      <Text style={place}>{of.wmrOutWarehouseName}</Text>
      <IconSvg type="new_right_arrow_icon" width={12} height={12} style={s.mlr(6)} />
      <Text style={place}>{of.wmrInWarehouseName}</Text>
    </View>
    <SmallPrintRow
      left={joined(' ', phrase`${of.documentDate}提交`, phrase`~ ${of.inDate}"完成"`)}
    />
    {!!of.message && <SmallPrintRow left={`备注：${of.message}`} />}
    <Ladings lines={of.staItems ?? []} unsigned="签署中" />
    <StockItems of={of.staItems} />
    <Actions
      row={of}
      of={[
        {
          label: '查看详情',
          run: ({ documentNum }) => NavigationService.navigate('TransfersDetail', { documentNum }),
        },
      ]}
    />
  </Card>
);

/** What the dealer has moved from one of its warehouses to another. */
export default function TransfersList() {
  return (
    <SigningList<StockTransfer>
      title="调拨查询"
      source="D"
      refuse={chosen => findUnconfirmed(chosen, ({ staItems }) => staItems)}
      bar={bar}
      drawer={criteria}
      sendsEmpty
      load={transfers}
      keyOf={({ documentNum }) => documentNum}
      row={transfer => <TransferCard of={transfer} />}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
