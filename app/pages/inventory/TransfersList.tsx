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
import { loadDocumentOptions } from './documentOptions';
import { StockItems } from './StockItems';

const bar = [
  choice('移出仓库', 'wmrOutWarehouse', loadDocumentOptions('warehousesOut')),
  choice('移入仓库', 'wmrInWarehouse', loadDocumentOptions('warehousesIn')),
];
const criteria = [
  text('申请单号', 'documentNum'),
  choice('调拨状态', 'status', loadDocumentOptions('stockTransStatus')),
  dateRange('单据日期', 'documentDateFrom', 'documentDateTo'),
];
/** The back end needs these terms, even if they are empty. */
const emptyTerms = {
  invStatusId: '',
  productModel: '',
  productColor: '',
  invStatusTypeId: '',
};
/** Transfers whose power of attorney for the pickup isn't signed yet. */
const unsignedTerms = { ladingItemStatus: '1', deliveryMode: '01' };

const loadTransfers = ({ signing, ...terms }: Terms, pageNo: number) =>
  dmsPages(
    'wmrStockTransDetailList',
    signing ? unsignedTerms : { ...emptyTerms, ...terms },
    pageNo,
    {
      as: 'dealer',
      _loading: true,
    },
  );

const warehouseStyle = [{ flexShrink: 1 }, s.fSize(13), s.lh(18), s.color(palette.body)];

const TransferCard = ({ of }: { of: StockTransfer }) => (
  <Card title={of.documentNum} right={of.statusName}>
    <View style={[s.udr, s.uac]}>
      <Text style={warehouseStyle}>{of.wmrOutWarehouseName}</Text>
      <IconSvg type="new_right_arrow_icon" width={12} height={12} style={s.mlr(6)} />
      <Text style={warehouseStyle}>{of.wmrInWarehouseName}</Text>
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

export default function TransfersList() {
  return (
    <SigningList<StockTransfer>
      title="调拨查询"
      source="D"
      refuse={transfers => findUnconfirmed(transfers, ({ staItems }) => staItems)}
      bar={bar}
      drawer={criteria}
      sendsEmpty
      load={loadTransfers}
      keyOf={({ documentNum }) => documentNum}
      row={transfer => <TransferCard of={transfer} />}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
