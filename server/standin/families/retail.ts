import { timeIn } from '../dates';
import { type Context, dms, main, refuse, relayed } from '../kit';
import { dealerByCode } from '../world/accounts';
import { disposalWays, oldMachineKinds } from '../world/oldMachines';
import { saleNum } from '../world/orders';
import { toCents } from '../world/prices';
import { productOf } from '../world/products';
import { townNames } from '../world/regions';
import { couponOf, reviewFields, sellInStore, sellReviewed, sellToDealer } from '../world/retail';
import { portionsFor, saleOf } from '../world/sales';
import { warehousesOf } from '../world/stock';

/** Display machines are only available in this province. */
const servedProvince = '370000000000';

const billFroms = { KP01: '商家自行开票', KP02: '澜岳代开' };

const storeOf = (store: Context['world']['stores'][number]) => ({
  name: store.name,
  isSpeclalShop: `${store.isExclusiveShop}`,
  address: store.address,
  provinceCode: store.provinceCode,
  provinceName: store.provinceName,
  cityCode: store.cityCode,
  cityName: store.cityName,
  countyCode: store.countyCode,
  countyName: store.countyName,
  townCode: store.townCode,
  townName: store.townName,
});

/** Saves a sale as a draft, or completes it. */
function saveSale({ world, account, fields }: Context) {
  const { salesOrder: sale, status } = fields;
  const { customerId } = account;
  const draft = world.drafts.find(
    draft => `${draft.id}` === `${sale.id}` && draft.customerId === customerId,
  );
  // The sale may have been submitted on another phone.
  if (sale.id && !draft) refuse('该订单已提交，请勿重复提交');
  if (status === 'draft') {
    if (draft) draft.sale = sale;
    else world.drafts.unshift({ id: world.nextId(), created: timeIn(world), customerId, sale });
    return {};
  }
  const { feeCode } = sellInStore(world, customerId, sale);
  world.drafts = world.drafts.filter(other => other !== draft);
  return { deliveryOrderNum: feeCode || undefined };
}

function review({ world, account, fields }: Context) {
  const { feeCode } = sellReviewed(world, account.customerId, fields.salesOrder);
  return { deliveryOrderNum: feeCode || undefined };
}

/** Sales of stores to end users, and coupons. */
export const retailFamily = [
  ...dms({
    getRetailOrderBaseInfo: ({ world, account }) => ({
      baseInfo: {
        storeInfo: Object.fromEntries(
          world.stores
            .filter(({ customerId }) => customerId === account.customerId)
            .map(store => [store.code, storeOf(store)]),
        ),
        store: Object.fromEntries(
          world.stores
            .filter(({ customerId }) => customerId === account.customerId)
            .map(({ code, name }) => [code, name]),
        ),
        billFrom: billFroms,
        seller: Object.fromEntries(
          world.accounts
            .filter(({ customerId }) => customerId === account.customerId)
            .map(({ account: code, userName }) => [code, userName]),
        ),
      },
    }),
    toRetailOrderEdit: ({ world, account, fields }) => {
      const draft = world.drafts.find(
        ({ id, customerId }) =>
          `${id}` === `${fields.salesOrderId}` && customerId === account.customerId,
      );
      const { id, sale } = draft ?? refuse('订单不存在');
      const store = world.stores.find(({ code }) => code === sale.storeCode);
      const { county: country, countyId: countryId, ...region } = townNames(sale.townId);
      return { salesOrder: { ...sale, ...region, country, countryId, id, storeName: store?.name } };
    },
    findPDQSalesOrderDetail: ({ world, account, fields }) => {
      const order =
        world.orders.find(({ id }) => `${id}` === `${fields.salesOrderId}`) ?? refuse('订单不存在');
      const { salesOrderItem, ...head } = saleOf(world, order, account.customerId);
      return { data: { ...head, ...reviewFields(world, order), salesOrderItem } };
    },
    normalSalesOrderCustomerInfo: ({ world, fields }) => {
      const { id, customerCode, customerName } =
        dealerByCode(world, fields.customerCode) ?? refuse('客户不存在');
      const addresses = world.addresses.filter(({ customerId }) => customerId === id);
      return {
        customerInfo: {
          customerAllList: [{ [customerCode]: customerName }],
          customerAddressAllList: addresses.map(address => ({ [address.id]: address.address })),
        },
      };
    },
    toNormalOrderEdit: ({ world, account, fields }) => {
      const order =
        world.orders.find(({ id }) => `${id}` === `${fields.salesOrderId}`) ?? refuse('订单不存在');
      const { salesOrderItem, ...head } = saleOf(world, order, account.customerId);
      const address = world.addresses.find(
        address => address.customerId === order.customerId && address.address === order.address,
      );
      const [portion] = portionsFor(world, order);
      const warehouse = warehousesOf(world, account.customerId).find(
        ({ code }) => code === portion?.wmrWarehouse,
      );
      return {
        salesOrder: {
          ...head,
          addressId: address?.id,
          warehouseId: warehouse?.code,
          warehouseName: warehouse?.name,
          billFromId: 'KP01',
          billFromName: billFroms.KP01,
          retailType: 'wholesale',
          sellerCode: account.account,
          sellerName: account.userName,
          salesOrderItem: salesOrderItem.map(item => ({
            ...item,
            bigUom: item.uom,
            invStatus: '10',
          })),
        },
      };
    },
    createBatchNormalSalesOrder: ({ world, account, fields }) => ({
      msg: saleNum(sellToDealer(world, account.customerId, fields.salesOrder)),
    }),
    createBatchRetailOrder: saveSale,
    createBatchSampleRetailOrder: saveSale,
    auditBatchRetailOrder: review,
    createPdqRetailOrder: review,
    createO2ORetailOrder: review,

    findTeacherCoupon: ({ world, fields }) => {
      const { discount } = couponOf(world, '1', fields.packageCode);
      const product = world.products.find(({ model }) => model === fields.modelCode);
      const { retailPrice } = product ?? refuse('该券不适用于此商品');
      return { data: { data: { retailPrice, finalPrice: toCents(retailPrice - discount) } } };
    },
    prepareVerifyCoupon: ({ world, fields }) => {
      // One code is valid for all vouchers that a customer has bought.
      const vouchers = world.coupons.filter(({ kind, usedFor }) => kind === '2' && !usedFor);
      const matches = fields.code ? [couponOf(world, '2', fields.code)] : vouchers;
      return {
        data: matches.map(({ code, discount }) => ({
          certificateId: code,
          couponTitle: `${discount}元代金券`,
        })),
      };
    },
    findMeituanCoupon: ({ world, fields }) => {
      const { code, discount } = couponOf(world, '4', fields.receiptCode);
      const emptyFields = { certificateId: '', retailPrice: '', finalPrice: '' };
      return { data: { ...emptyFields, receiptCode: code, dealTitle: `${discount}元到店券` } };
    },
  }),
  ...relayed({
    queryRecyclingPromotionsV2: ({ world, fields }) => {
      const coupon = world.coupons.find(
        ({ kind, code }) => kind === '3' && code === fields.couponCode,
      );
      const product = coupon && world.products.find(({ model }) => model === fields.zzprdmodel);
      return {
        data: coupon
          ? [
              {
                useStatus: coupon.usedFor ? '1' : '0',
                promotionName: '以旧换新补贴',
                couponCode: coupon.code,
                promotionId: 7301,
                discountFee: coupon.discount * 100,
                recycleOrder: coupon.code,
                spartId: product?.id,
              },
            ]
          : [],
      };
    },
  }),
  ...main({
    'POST /dealerProductRegion/isSxProduct.nd': ({ world, fields }) => {
      const models = fields.productIdList.map((id: unknown) => productOf(world, id).model);
      return {
        data:
          `${fields.provinceId}` === servedProvince
            ? { configAddress: 1, message: '' }
            : { configAddress: 0, message: `${models.join('、')}暂不支持在该地区送装` },
      };
    },
    'GET /tamselCoupon/queryReatWayAndCategory.nd': () => ({
      data: {
        oldMachCategory: 'BX',
        oldMachCategoryName: oldMachineKinds.BX,
        oldMachTreatWay: '1',
        oldMachTreatWayName: disposalWays['1'],
      },
    }),
  }),
];
