import { View } from 'react-native';
import { baseData, dms, dmsPages, type Option, options } from '../../api';
import type { Id } from '../../api/records/common';
import type { Purchase, PurchaseLine } from '../../api/records/purchases';
import {
  type Action,
  Actions,
  Button,
  Card,
  choice,
  choose,
  dateRange,
  IconSvg,
  Lines,
  ListScreen,
  NavigationService,
  ProductRow,
  palette,
  ShownError,
  SmallPrintRow,
  AtomicStyles as s,
  Tag,
  type Terms,
  Text,
  text,
} from '../../ComponentLibrary';
import { beforeChange } from '../../core/outcome';

const as = 'dealer';
const toUser = '04';

const supplier = choice(
  '供应商',
  'supplierCode',
  () =>
    options(dms('findSupplierByDealer', {}, { as }), {
      from: 'supplier',
      key: 'supplierCode',
      name: 'fullName',
    }),
  // Its organisation is only asked for its material groups.
  {
    toTerms: ([chosen]: Option[] = []) => ({ supplierCode: chosen?.key ?? '', of: chosen?.orgId }),
    optional: true,
  },
);

async function groupsOf({ supplierCode, of }: Terms): Promise<Option[]> {
  if (!supplierCode) return [];
  const asked = { supplierCode: `${supplierCode}`, orgId: of as Id };
  return options(dms('findMaterialGroupBySupplier', asked, { as }), { from: 'materialGroup' });
}

const group = choice('物料组', 'maters', groupsOf, { dependsOn: 'supplierCode', optional: true });

const criteria = [
  choice('配送方式', 'deliveryTypeCode', [
    { key: '06', name: '直配（分销商)' },
    { key: toUser, name: '直配（个人)' },
    { key: '01', name: '自提' },
    { key: '02', name: '配送' },
  ]),
  text('采购单号', 'documentNum'),
  dateRange('单据日期', 'startDocumentDate', 'endDocumentDate'),
  text('采购业务员', 'userName'),
];

const purchases = ({ of, ...terms }: Terms, pageNo: number) =>
  dmsPages('findPurchaseOrderList', terms, pageNo, { as });

const stores = () =>
  options(dms('getRetailOrderBaseInfo', { orgId: '' }, { as }), { from: 'baseInfo.store' });

/** All of several purchases comes into one warehouse; what went to end users, through one store. */
async function takeIn(chosen: Purchase[]) {
  const direct = chosen.filter(({ deliveryTypeCode }) => deliveryTypeCode === toUser);
  if (direct.length && direct.length < chosen.length)
    throw new ShownError('直配到用户和非直配到用户的订单不可一起批量入库');
  const warehouses = await beforeChange(baseData('inboundWarehouses', { as }));
  const warehouse = await choose('选择仓库', warehouses);
  if (!warehouse) return false;
  const store = direct.length ? await choose('选择门店', await beforeChange(stores())) : undefined;
  if (direct.length && !store) return false;
  return dms(
    'purchaseOrderBatchIn',
    {
      warehouseId: warehouse.key,
      purchaseOrderIds: chosen.map(({ id }) => id),
      storeCode: `${store?.key ?? ''}`,
    },
    { as },
  );
}

const actions: Action<Purchase>[] = [
  {
    label: '发货进度',
    run: ({ b2bOrderNumber: orderCode }) =>
      NavigationService.navigate('ShippingProgress', { orderCode }),
  },
  {
    label: '查看详情',
    run: ({ id, b2bOrderNumber }) =>
      NavigationService.navigate('PurchaseShopDetail', { id, b2bOrderNumber }),
  },
];

/** Pieces that were sent, less those that have been taken in. */
const coming = ({ outQty, orderedQty, waitStockBQty }: PurchaseLine) =>
  outQty ? outQty - (orderedQty - waitStockBQty) : 0;

function PurchaseCard({ of }: { of: Purchase }) {
  const { purchaseOrderItem: lines = [], soNum } = of;
  return (
    <Card title={of.documentNum} right={of.statusValue}>
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        <Tag text={of.orgName} />
        <Tag text={of.orgCode === of.supplierCode ? '' : of.supplierName} />
        <Tag text={of.deliveryTypeTitleValue} />
        <Tag text={lines[0]?.materialGroupName} />
      </View>
      <SmallPrintRow left={soNum && `SAP单号：${soNum}`} right={of.documentDate} />
      <Lines of={lines}>
        {(line, place) => (
          <ProductRow
            key={place}
            picture={{ productId: line.productCode }}
            name={line.model}
            specs={[line.colour]}
            price={line.price ?? 0}
            quantity={coming(line)}
            counts={[
              ['采购数量', line.orderedQty],
              ['已入库数量', line.shippedQty],
            ]}
            showsZeros
          />
        )}
      </Lines>
      <Actions of={actions} row={of} />
    </Card>
  );
}

const ToAll = () => (
  <Button
    onPress={() => NavigationService.navigate('OrderList')}
    style={[s.udr, s.uac, s.ujc, s.minh(40), s.bgColor('#fff'), s.bt(0.5), s.bdColor('#EEE')]}
  >
    <Text style={[s.fSize(13), s.color(palette.accent)]}>查看全部采购订单</Text>
    <IconSvg type="new_right_arrow_icon" width={14} height={14} />
  </Button>
);

/** What the dealer has bought, and takes into its stock: one purchase, or several at once. */
export default function PurchaseShop() {
  return (
    <ListScreen<Purchase>
      title="采购入库"
      bar={[supplier, group]}
      drawer={criteria}
      sendsEmpty
      load={purchases}
      row={purchase => <PurchaseCard of={purchase} />}
      batch={{
        clearsOnLoad: true,
        actions: [
          {
            label: '批量入库',
            emptyMessage: '请选择商品',
            send: takeIn,
            done: '批量入库成功',
            refusalTitle: '入库失败',
          },
        ],
      }}
      footer={() => <ToAll />}
      reloadOn="focus"
      empty="暂无数据"
      emptyText="暂无内容哦~"
    />
  );
}
