import type { Merged } from '../../../api/onlyDeclared';
import { regionCodes } from '../../../business/order/order';
import { isShared, materialOf } from '../../../business/stock/stock';
import { today } from '../../../components/dayOf';
import {
  customerPrice,
  isSample,
  type RetailSale,
  type SaleLine,
  saleLineAmount,
  saleTotals,
} from './sale';

/**
 * A sale entered by the dealer ("entry"), or the review of an order from an end user ("tamsel"), a
 * guide ("peldrin") or the maker's mall ("o2o").
 */
export type SaleForm = 'entry' | 'tamsel' | 'peldrin' | 'o2o';

const flagOf = (isOn?: boolean) => (isOn === undefined ? '' : isOn ? '1' : '0');

function commonFields(sale: RetailSale) {
  const { method, oldKind, oldDisposal } = sale;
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
    isOldNew: flagOf(sale.tradeIn),
    isCompleteOld: flagOf(sale.isOldComplete),
    oldMachCategory: oldKind?.key ?? '',
    oldMachCategoryName: oldKind?.name ?? '',
    oldMachTreatWay: oldDisposal?.key ?? '',
    oldMachTreatWayName: oldDisposal?.name ?? '',
    discountAmount: 0,
    message: sale.remark,
    isCountrySubsidy: (method?.endUser && sale.subsidy) || '',
    attachmentIds: sale.files.map(({ businessId }) => businessId).join(','),
  };
}

/** The stock that a line takes. */
const stockPayload = ({ stock }: SaleLine) => ({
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

const linePayload = (line: SaleLine) => ({
  ...stockPayload(line),
  itemId: line.itemId ?? '',
  bigUom: line.stock?.uom,
  productName: line.stock?.productName,
  colour: line.stock?.colour,
  borderedQty: line.quantity,
  bdemandQty: line.quantity,
  zoneB2cService: isShared(line) ? 0 : '',
});

/** Additional fields of samples. */
const samplePayload = ({ stock }: SaleLine) => ({
  alertInvStatus: stock?.alertInvStatus ?? '',
  alertInvStatusType: stock?.alertInvStatusType ?? '',
  isSampleToSales: '1',
  storeCode: stock?.storeCode ?? '',
  upWorkOrderDetailNo: stock?.upWorkOrderDetailNo ?? '',
  machineSn: stock?.machineSn ?? '',
});

const couponSources: Record<string, string> = { 1: 'TEACHER', 2: '抖音' };

/** The coupons of a line. A coupon for an old machine has separate fields. */
function couponPayload({ couponType }: RetailSale, { codes }: SaleLine) {
  const type = couponType?.key ?? '';
  const [first] = codes;
  if (type !== '3')
    return {
      couponList: codes.map(code => ({
        ...code,
        certificateId: type === '2' ? code.certificateId : code.couponName,
        source: couponSources[type] ?? 'MEITUAN',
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

const linePayloads = {
  entry(sale, line) {
    const price = customerPrice(sale, line).toFixed(2);
    return {
      ...(isSample(line) && samplePayload(line)),
      ...linePayload(line),
      // In this operation the gateway expects the unit price in both fields.
      bprice: price,
      amount: price,
      ...couponPayload(sale, line),
    };
  },
  tamsel(sale, line) {
    const { quantity, model, productCode, productLabel, ...coupon } = line.ordered ?? {};
    return {
      ...linePayload(line),
      bprice: customerPrice(sale, line).toFixed(2),
      amount: saleLineAmount(sale, line).toFixed(2),
      ...coupon,
    };
  },
  peldrin: portionPayload,
  o2o: portionPayload,
} satisfies Record<SaleForm, (sale: RetailSale, line: SaleLine) => object>;

function portionPayload(sale: RetailSale, line: SaleLine) {
  return {
    ...stockPayload(line),
    borderedQty: line.quantity,
    bprice: line.price,
    amount: saleLineAmount(sale, line).toFixed(2),
  };
}

/** Fields that differ by form. */
const formFields = {
  entry(sale) {
    const amount = saleTotals(sale).amount.toFixed(2);
    return {
      sXFlag: !!sale.method?.display,
      payAmount: amount,
      totalAmount: amount,
      ...sale.task,
      couponType: sale.couponType?.key ?? '',
    };
  },
  tamsel: ({ method, documentNum, recycleWay }) => ({
    sXFlag: !!method?.display,
    documentNum,
    recycleWay,
  }),
  peldrin: ({ documentNum }) => ({ documentNum, recycleWay: '' }),
  o2o: ({ documentNum }) => ({ documentNum }),
} satisfies Record<SaleForm, (sale: RetailSale) => object>;

// With these types, the compiler refuses fields that the gateway doesn't have, whichever form adds them.
type AnyLine = Merged<ReturnType<(typeof linePayloads)[SaleForm]>>;
type AnyFields = Merged<ReturnType<(typeof formFields)[SaleForm]>>;

const fieldsOf = (sale: RetailSale, form: SaleForm): AnyFields => formFields[form](sale);

/** The request with which a form sends its sale. */
export const salePayload = (sale: RetailSale, form: SaleForm) => ({
  ...commonFields(sale),
  ...fieldsOf(sale, form),
  salesOrderItem: sale.lines.map((line): AnyLine => linePayloads[form](sale, line)),
});
