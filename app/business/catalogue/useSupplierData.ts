import { useCallback, useEffect, useReducer, useRef } from 'react';
import type { Product } from '../../api/records/products';
import { useOnReturn } from '../../components/screen/useOnReturn';
import { useLatest } from '../../core/frames/useLatest';
import { type OnSupplierData, requestSupplierData, type SupplierData } from './supplierData';

export const productKey = ({ id, orgId, agentKdvCode }: Product) =>
  `${id}-${orgId}-${agentKdvCode ?? ''}`;

const redrawDelay = 60;

interface Options {
  /** What to load. Default: prices, rebates and stocks. */
  request?: (products: Product[], onData: OnSupplierData) => unknown;
  /** Redraws only the list. Default: the whole page. */
  redraw?: () => void;
}

/** Loads data from suppliers for the rows of a list, and redraws it when they arrive. */
export function useSupplierData({ request = requestSupplierData, redraw }: Options = {}) {
  const dataByKey = useRef(new Map<string, SupplierData>()).current;
  const unpriced = useRef(new Map<string, Product>()).current;
  const redrawTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [, redrawPage] = useReducer((draws: number) => draws + 1, 0);
  const latestRedraw = useLatest(redraw ?? redrawPage);
  useEffect(() => () => clearTimeout(redrawTimer.current), []);

  const loadSupplierData = useCallback(
    (products: Product[]) =>
      request(products, (products, loadedData) => {
        for (const [index, product] of products.entries()) {
          const key = productKey(product);
          const mergedData = { ...dataByKey.get(key), ...loadedData[index] };
          dataByKey.set(key, mergedData);
          if (mergedData.priceFailed) unpriced.set(key, product);
          else unpriced.delete(key);
        }
        // Suppliers answer at nearly the same time, so their data are drawn together.
        redrawTimer.current ??= setTimeout(() => {
          redrawTimer.current = undefined;
          latestRedraw.current();
        }, redrawDelay);
      }),
    [request, dataByKey, unpriced, latestRedraw],
  );
  // When the user comes back, prices that failed are loaded again.
  useOnReturn(() => loadSupplierData([...unpriced.values()]));

  return {
    loadSupplierData,
    supplierDataOf: (product: Product) => dataByKey.get(productKey(product)),
  };
}
