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
import { applyDisplayRules, displayQuery } from './displays';
import { isRetail, type RetailSale, type SaleMethod, stockIn } from './sale';

interface DeliveryOptions {
  /** No method is preselected, and none has a minimum quantity. */
  isUnrestricted?: boolean;
  showsArrival?: boolean;
  handlesDisplays?: boolean;
}

/** The data that determine the available delivery methods. */
const methodsQuery = (sale: RetailSale, { handlesDisplays }: DeliveryOptions) => ({
  orderType: isRetail(sale) ? '3' : '4',
  items: consignmentsOf(
    stockIn(sale).map(stock => ({
      productId: stock.productCode,
      orgId: stock.orgCode ?? '',
      materialGroup: stock.materialGroupCode,
      from: { warehouseName: stock.warehouseName, isShareWarehouse: isShared({ stock }) },
    })),
  ),
  display: handlesDisplays ? displayQuery(sale) : undefined,
});

async function loadMethods({ display, ...query }: ReturnType<typeof methodsQuery>) {
  return applyDisplayRules(await loadDeliveryMethods(query, saleMethods), display);
}

const feeQuery = (sale: RetailSale) => {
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
  const request = feeRequest(
    { method, regions, chosen: {} },
    { documentSource: '5', store: 'code', items: () => items },
  );
  return request && { ...request, shopCode: store?.key };
};

const arrivalTerms = { consignor: 'consignorAddressCode', toUser: '2', toWarehouse: '3' } as const;

function arrivalQuery({ lines, method, regions }: RetailSale) {
  const consignor = lines.find(isShared)?.stock?.wmrWarehouse;
  return arrivalRequest(
    { consignor: `${consignor ?? ''}`, method, regions, chosen: {} },
    arrivalTerms,
  );
}

interface Props extends DeliveryOptions {
  sale: RetailSale;
  set: (changes: Partial<RetailSale>) => unknown;
}

/** The minimum quantity for direct delivery to a building site. */
const minPiecesToSite = 6;
const isToSite = (method?: SaleMethod) => method?.code === '07';

export function SaleDelivery({ sale, set, ...options }: Props) {
  const query = methodsQuery(sale, options);
  const answer = useAnswer(JSON.stringify(query), () => loadMethods(query));
  const info = useDeliveryInfo(
    options.showsArrival ? arrivalQuery(sale) : undefined,
    feeQuery(sale),
  );

  // The sale can't be sent while the methods for its current goods are being loaded.
  const isCurrent = !answer.loading && sale.methods === (answer.value ?? sale.methods);
  useCountAsUpload(!isCurrent);
  useOnChange([answer.value, answer.loading], () => {
    if (answer.loading) return;
    const methods = answer.value ?? [];
    const pickedMethod = byKey(methods, sale.pickedMethod, 'code');
    const isGone = !!sale.pickedMethod && methods.length > 0 && !pickedMethod;
    if (isGone) Toast.info(`${sale.method?.name ?? '原配送方式'}已不可选，请重新选择`);
    set({
      ...selectMethod(methods),
      // A method that the user picked is never replaced by a default.
      ...((sale.pickedMethod || options.isUnrestricted) && { method: pickedMethod }),
      ...(isGone && { pickedMethod: undefined }),
    });
  });

  const isTooFewForSite =
    !options.isUnrestricted && sum(sale.lines, ({ quantity }) => quantity) < minPiecesToSite;
  const losesMethod = isTooFewForSite && isToSite(sale.method);
  // The picked method comes back with the quantity, because "12" is a 1 at first.
  const picked = byKey(sale.methods, sale.pickedMethod, 'code');
  const regainsMethod = !isTooFewForSite && !sale.method && isToSite(picked);
  useOnChange([losesMethod, regainsMethod], () => {
    if (losesMethod) set({ method: undefined });
    if (regainsMethod) set({ method: picked });
  });

  const fee = info.charged ? (info.fee.value ?? info.total) : undefined;
  useOnChange([fee], () => {
    set({ fee });
  });

  return (
    <>
      <DeliveryMethodPicker
        methods={sale.methods}
        method={sale.method}
        arrival={info.arrival}
        onPick={method => {
          if (isTooFewForSite && isToSite(method))
            throw new ShownError(`满${minPiecesToSite}件才能选择${method.name}`, 'info');
          set({ method, pickedMethod: method.code });
        }}
        loading={!isCurrent}
        onRetry={answer.reload}
      />
      <FeeBar {...info} />
    </>
  );
}
