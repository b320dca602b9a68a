import { arrivalRequest } from '../../../business/order/arrival';
import { DeliveryMethodPicker } from '../../../business/order/DeliveryMethodPicker';
import { feeRequest } from '../../../business/order/deliveryFee';
import { saleMethods } from '../../../business/order/deliveryMethods';
import { FeeBar } from '../../../business/order/FeeBar';
import { consignmentsOf, loadDeliveryMethods } from '../../../business/order/loadDeliveryMethods';
import { selectMethod } from '../../../business/order/order';
import { useDeliveryInfo } from '../../../business/order/useDeliveryInfo';
import { isShared } from '../../../business/stock/stock';
import { sum } from '../../../components/screen/figures';
import { useCountAsUpload } from '../../../components/upload/pageUploads';
import { byKey } from '../../../core/CommonUtils';
import { useAnswer } from '../../../core/frames/useAnswer';
import { useOnChange } from '../../../core/frames/useOnChange';
import { Toast } from '../../../core/kit';
import { ShownError } from '../../../core/ShownError';
import { displaysIn, forDisplay } from './displays';
import { isRetail, type RetailSale, type SaleWay, stockIn } from './sale';

/** How a form asks. */
interface Manner {
  /** No way is chosen unless the user takes it, and any can be taken. */
  free?: boolean;
  /** Tells when the goods arrive. */
  arrives?: boolean;
  displays?: boolean;
}

/** What the ways of delivery hang on. */
const questionOf = (sale: RetailSale, { displays }: Manner) => ({
  orderType: isRetail(sale) ? '3' : '4',
  items: consignmentsOf(
    stockIn(sale).map(stock => ({
      productId: stock.productCode,
      orgId: stock.orgCode ?? '',
      materialGroup: stock.materialGroupCode,
      from: { warehouseName: stock.warehouseName, isShareWarehouse: isShared({ stock }) },
    })),
  ),
  display: displays ? displaysIn(sale) : undefined,
});

async function waysFor({ display, ...question }: ReturnType<typeof questionOf>) {
  return forDisplay(await loadDeliveryMethods(question, saleMethods), display);
}

const chargeOf = (sale: RetailSale) => {
  const { method, regions, lines, store } = sale;
  const items = lines.flatMap(({ stock, quantity }) =>
    stock?.wmrWarehouse
      ? {
          productId: stock.productCode,
          warehouseInfoId: stock.wmrWarehouse,
          zzprdmodel: stock.model,
          qty: quantity,
          orgId: stock.orgCode,
        }
      : [],
  );
  const question = feeRequest(
    { method, regions, chosen: {} },
    { documentSource: '5', store: 'code', items: () => items },
  );
  return question && { ...question, shopCode: store?.key };
};

const carrier = { consignor: 'consignorAddressCode', toUser: '2', toWarehouse: '3' } as const;

function routeIn({ lines, method, regions }: RetailSale) {
  const consignor = lines.find(isShared)?.stock?.wmrWarehouse;
  return arrivalRequest({ consignor: `${consignor ?? ''}`, method, regions, chosen: {} }, carrier);
}

interface Props extends Manner {
  sale: RetailSale;
  set: (changes: Partial<RetailSale>) => unknown;
}

/** So many pieces are worth a tour of their own. */
const aTour = 6;
const isTour = (method?: SaleWay) => method?.code === '07';

/** How a sale is delivered, when it arrives, and what that costs. */
export function SaleDelivery({ sale, set, ...manner }: Props) {
  const question = questionOf(sale, manner);
  const ways = useAnswer(JSON.stringify(question), () => waysFor(question));
  const told = useDeliveryInfo(manner.arrives ? routeIn(sale) : undefined, chargeOf(sale));

  // Nothing is sent by a way that was chosen for other goods.
  const known = !ways.loading && sale.methods === (ways.value ?? sale.methods);
  useCountAsUpload(!known);
  useOnChange([ways.value, ways.loading], () => {
    if (ways.loading) return;
    const methods = ways.value ?? [];
    const chosen = byKey(methods, sale.way, 'code');
    const gone = !!sale.way && methods.length > 0 && !chosen;
    if (gone) Toast.info(`${sale.method?.name ?? '原配送方式'}已不可选，请重新选择`);
    set({
      ...selectMethod(methods),
      // Nothing takes the place of what somebody has chosen.
      ...((sale.way || manner.free) && { method: chosen }),
      ...(gone && { way: undefined }),
    });
  });

  const isFew = !manner.free && sum(sale.lines, ({ quantity }) => quantity) < aTour;
  const ends = isFew && isTour(sale.method);
  useOnChange([ends], () => {
    if (ends) set({ method: undefined, way: undefined });
  });

  const fee = told.charged ? (told.fee.value ?? told.total) : undefined;
  useOnChange([fee], () => {
    set({ fee });
  });

  return (
    <>
      <DeliveryMethodPicker
        methods={sale.methods}
        method={sale.method}
        arrival={told.arrival}
        onPick={method => {
          if (isFew && isTour(method))
            throw new ShownError(`满${aTour}件才能选择${method.name}`, 'info');
          set({ method, way: method.code });
        }}
        onRetry={ways.reload}
      />
      <FeeBar {...told} />
    </>
  );
}
