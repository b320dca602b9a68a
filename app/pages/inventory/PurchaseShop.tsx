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
const directDelivery = '04';

const supplierFilter = choice(
  '供应商',
  'supplierCode',
  () =>
    options(dms('findSupplierByDealer', {}, { as }), {
      from: 'supplier',
      key: 'supplierCode',
      name: 'fullName',
    }),
  // `of` is the supplier's organisation, which only the request for material groups needs.
  {
    toTerms: ([supplier]: Option[] = []) => ({
      supplierCode: supplier?.key ?? '',
      of: supplier?.orgId,
    }),
    optional: true,
  },
);

async function loadGroups({ supplierCode, of }: Terms): Promise<Option[]> {
  if (!supplierCode) return [];
  const fields = { supplierCode: `${supplierCode}`, orgId: of as Id };
  return options(dms('findMaterialGroupBySupplier', fields, { as }), { from: 'materialGroup' });
}

const groupFilter = choice('物料组', 'maters', loadGroups, {
  dependsOn: 'supplierCode',
  optional: true,
});

const criteria = [
  choice('配送方式', 'deliveryTypeCode', [
    { key: '06', name: '直配（分销商)' },
    { key: directDelivery, name: '直配（个人)' },
    { key: '01', name: '自提' },
    { key: '02', name: '配送' },
  ]),
  text('采购单号', 'documentNum'),
  dateRange('单据日期', 'startDocumentDate', 'endDocumentDate'),
  text('采购业务员', 'userName'),
];

const loadPurchases = ({ of, ...terms }: Terms, pageNo: number) =>
  dmsPages('findPurchaseOrderList', terms, pageNo, { as });

const loadStores = () =>
  options(dms('getRetailOrderBaseInfo', { orgId: '' }, { as }), { from: 'baseInfo.store' });

/** Records the receipt of purchases in one warehouse. Deliveries to end users also need a store. */
async function receivePurchases(purchases: Purchase[]) {
  const directPurchases = purchases.filter(
    ({ deliveryTypeCode }) => deliveryTypeCode === directDelivery,
  );
  if (directPurchases.length && directPurchases.length < purchases.length)
    throw new ShownError('直配到用户和非直配到用户的订单不可一起批量入库');
  const warehouses = await beforeChange(baseData('inboundWarehouses', { as }));
  const warehouse = await choose('选择仓库', warehouses);
  if (!warehouse) return false;
  const store = directPurchases.length
    ? await choose('选择门店', await beforeChange(loadStores()))
    : undefined;
  if (directPurchases.length && !store) return false;
  return dms(
    'purchaseOrderBatchIn',
    {
      warehouseId: warehouse.key,
      purchaseOrderIds: purchases.map(({ id }) => id),
      storeCode: `${store?.key ?? ''}`,
    },
    { as },
  );
}

const actions: Action<Purchase>[] = [
  {
    label: '发货进度',
    run: ({ id, b2bOrderNumber: orderCode }) =>
      orderCode
        ? NavigationService.navigate('ShippingProgress', { orderCode })
        : NavigationService.navigate('Channel', { id }),
  },
  {
    label: '查看详情',
    run: ({ id, b2bOrderNumber }) =>
      NavigationService.navigate('PurchaseShopDetail', { id, b2bOrderNumber }),
  },
];

/** Pieces that were sent, but not received yet. */
const inTransit = ({ outQty, orderedQty, waitStockBQty }: PurchaseLine) =>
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
        {(line, index) => (
          <ProductRow
            key={index}
            picture={{ productId: line.productCode }}
            name={line.model}
            specs={[line.colour]}
            price={line.price ?? 0}
            quantity={inTransit(line)}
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

const AllOrdersLink = () => (
  <Button
    onPress={() => NavigationService.navigate('OrderList')}
    style={[s.udr, s.uac, s.ujc, s.minh(40), s.bgColor('#fff'), s.bt(0.5), s.bdColor('#EEE')]}
  >
    <Text style={[s.fSize(13), s.color(palette.accent)]}>查看全部采购订单</Text>
    <IconSvg type="new_right_arrow_icon" width={14} height={14} />
  </Button>
);

/** Purchases whose receipt must be recorded, one by one or several at once. */
export default function PurchaseShop() {
  return (
    <ListScreen<Purchase>
      title="采购入库"
      bar={[supplierFilter, groupFilter]}
      drawer={criteria}
      sendsEmpty
      load={loadPurchases}
      row={purchase => <PurchaseCard of={purchase} />}
      batch={{
        clearsOnLoad: true,
        actions: [
          {
            label: '批量入库',
            emptyMessage: '请选择商品',
            send: receivePurchases,
            done: '批量入库成功',
            refusalTitle: '入库失败',
          },
        ],
      }}
      footer={() => <AllOrdersLink />}
      reloadOn="focus"
      empty="暂无数据"
      emptyText="暂无内容哦~"
    />
  );
}
