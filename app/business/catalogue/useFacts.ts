import { useCallback, useEffect, useRef } from 'react';
import type { Product } from '../../api/records/products';
import { useReturn } from '../../components/screen/useReturn';
import { useCurrent } from '../../core/frames/useCurrent';
import { askFacts, type Facts } from './facts';

export const keyOf = ({ id, orgId, agentKdvCode }: Product) =>
  `${id}-${orgId}-${agentKdvCode ?? ''}`;

const burst = 60;

/** What suppliers tell about the rows of a list, which is drawn again when they do. */
export function useFacts(redraw: () => void) {
  const facts = useRef(new Map<string, Facts>()).current;
  const unpriced = useRef(new Map<string, Product>()).current;
  const drawing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const now = useCurrent(redraw);
  useEffect(() => () => clearTimeout(drawing.current), []);

  const askSuppliers = useCallback(
    (products: Product[]) =>
      askFacts(products, (products, told) => {
        for (const [at, product] of products.entries()) {
          const key = keyOf(product);
          const known = { ...facts.get(key), ...told[at] };
          facts.set(key, known);
          if (known.priceFailed) unpriced.set(key, product);
          else unpriced.delete(key);
        }
        // Suppliers answer in bursts: their facts are drawn together.
        drawing.current ??= setTimeout(() => {
          drawing.current = undefined;
          now.current();
        }, burst);
      }),
    [facts, unpriced, now],
  );
  // What has no price yet may have one when the user comes back.
  useReturn(() => askSuppliers([...unpriced.values()]));

  return { askSuppliers, factsOf: (product: Product) => facts.get(keyOf(product)) };
}
