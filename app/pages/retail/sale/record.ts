import { regionCodes } from '../../../business/order/order';
import { isShared, materialOf } from '../../../business/stock/stock';
import {
  customerPrice,
  isSample,
  type RetailSale,
  type SaleLine,
  saleLineAmount,
  saleTotals,
  today,
} from './sale';

/** A sale entered by the dealer, or the review of one that came from elsewhere. */
export type SaleForm = 'entry' | 'tamsel' | 'peldrin' | 'o2o';

const flag = (on?: boolean) => (on === undefined ? '' : on ? '1' : '0');

/** What every sale says of itself. */
function head(sale: RetailSale) {
  const { method, oldKind, oldWay } = sale;
  const { province, city, district, town } = regionCodes(sale);
  return {
    vexaFlag: !!sale.vexaFlag,
    id: sale.id ?? '',
    gender: sale.gender,
    sourceId: sale.source?.id ?? '',
    customerLabels: sale.labels.map(({ id }) => id).join(','),
    documentDate: today(),
    edt: sale.day && `${sale.day} 23:59:59`,
    isOutbound: 1,
    customerName: sale.contact,
    phone: sale.phone,
    billFromId: sale.billFrom?.key ?? '',
    sellerCode: sale.seller?.key ?? '',
    storeCode: sale.store?.key ?? '',
    provinceId: province,
    deliveryMode: method?.code ?? '',
    haveDeliveryFee: method?.haveDeliveryFee || '',
    cityId: city,
    countryId: district,
    isGroup: 0,
    townId: town,
    fullAddress: sale.street,
    retailType: sale.kind.key,
    isOldNew: flag(sale.tradeIn),
    isCompleteOld: flag(sale.whole),
    oldMachCategory: oldKind?.key ?? '',
    oldMachCategoryName: oldKind?.name ?? '',
    oldMachTreatWay: oldWay?.key ?? '',
    oldMachTreatWayName: oldWay?.name ?? '',
    discountAmount: 0,
    message: sale.remark,
    isCountrySubsidy: (method?.endUser && sale.subsidy) || '',
    attachmentIds: sale.files.map(({ businessId }) => businessId).join(','),
  };
}

/** Which stock a line takes. */
const taken = ({ stock }: SaleLine) => ({
  productCode: stock?.productCode,
  model: stock?.model,
  invStatus: stock?.invStatusId,
  invStatusType: stock?.invStatusType,
  materialCode: materialOf(stock),
  orgCode: stock?.orgCode ?? '',
  wmrWarehouse: stock?.wmrWarehouse ?? '',
  priceGroupNumber: stock?.priceGroupNumber,
  ownerNumber: stock?.ownerNumber ?? '',
});

const item = (line: SaleLine) => ({
  ...taken(line),
  itemId: line.itemId ?? '',
  bigUom: line.stock?.uom,
  productName: line.stock?.productName,
  colour: line.stock?.colour,
  borderedQty: line.quantity,
  bdemandQty: line.quantity,
  zoneB2cService: isShared(line) ? 0 : '',
});

/** What a sample in a store has been through. */
const sampleOf = ({ stock }: SaleLine) => ({
  alertInvStatus: stock?.alertInvStatus ?? '',
  alertInvStatusType: stock?.alertInvStatusType ?? '',
  isSampleToSales: '1',
  storeCode: stock?.storeCode ?? '',
  upWorkOrderDetailNo: stock?.upWorkOrderDetailNo ?? '',
  machineSn: stock?.machineSn ?? '',
});

const sources: Record<string, string> = { 1: 'TEACHER', 2: '抖音' };

/** The coupons of a line; one for an old machine has fields of its own. */
function couponsOf({ coupons }: RetailSale, { codes }: SaleLine) {
  const type = coupons?.key ?? '';
  const [first] = codes;
  if (type !== '3')
    return {
      couponList: codes.map(code => ({
        ...code,
        certificateId: type === '2' ? code.certificateId : code.couponName,
        source: sources[type] ?? 'MEITUAN',
      })),
    };
  return {
    couponList: [],
    ...(first && {
      couponId: first.promotionId,
      couponName: first.couponId,
      couponAmount: first.couponTitle,
      recycleOrderNum: first.recycleOrderNum,
      baseSpartId: first.baseSpartId,
    }),
  };
}

const lines: Record<SaleForm, (sale: RetailSale, line: SaleLine) => object> = {
  entry(sale, line) {
    const price = customerPrice(sale, line).toFixed(2);
    return {
      ...(isSample(line) && sampleOf(line)),
      ...item(line),
      // Here the gateway means the price of one by both.
      bprice: price,
      amount: price,
      ...couponsOf(sale, line),
    };
  },
  tamsel(sale, line) {
    const { quantity, model, productCode, productLabel, ...coupon } = line.ordered ?? {};
    return {
      ...item(line),
      bprice: customerPrice(sale, line).toFixed(2),
      amount: saleLineAmount(sale, line).toFixed(2),
      ...coupon,
    };
  },
  peldrin: portion,
  o2o: portion,
};

function portion(sale: RetailSale, line: SaleLine) {
  return {
    ...taken(line),
    borderedQty: line.quantity,
    bprice: line.price,
    amount: saleLineAmount(sale, line).toFixed(2),
  };
}

/** What only some forms say. */
const more: Record<SaleForm, (sale: RetailSale) => object> = {
  entry(sale) {
    const amount = saleTotals(sale).amount.toFixed(2);
    return {
      sXFlag: !!sale.method?.display,
      payAmount: amount,
      totalAmount: amount,
      ...sale.task,
      couponType: sale.coupons?.key ?? '',
    };
  },
  tamsel: ({ method, documentNum, recycleWay }) => ({
    sXFlag: !!method?.display,
    documentNum,
    recycleWay,
  }),
  peldrin: ({ documentNum }) => ({ documentNum, recycleWay: '' }),
  o2o: ({ documentNum }) => ({ documentNum }),
};

/** A sale as the gateway takes it from one of the forms. */
export const recordOf = (sale: RetailSale, form: SaleForm) => ({
  ...head(sale),
  ...more[form](sale),
  salesOrderItem: sale.lines.map(line => lines[form](sale, line)),
});
