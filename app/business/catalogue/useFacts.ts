import { useCallback, useEffect, useReducer, useRef } from 'react';
import type { Product } from '../../api/records/products';
import { useReturn } from '../../components/screen/useReturn';
import { useCurrent } from '../../core/frames/useCurrent';
import { askFacts, type ProductFacts, type Tell } from './facts';

export const productKey = ({ id, orgId, agentKdvCode }: Product) =>
  `${id}-${orgId}-${agentKdvCode ?? ''}`;

const burst = 60;

interface Manner {
  /** What the suppliers are asked; all that they know without it. */
  ask?: (products: Product[], tell: Tell) => unknown;
  /** Draws the list alone, in place of the whole page. */
  redraw?: () => void;
}

/** What suppliers tell about the rows of a list, which is drawn again when they do. */
export function useFacts({ ask = askFacts, redraw }: Manner = {}) {
  const facts = useRef(new Map<string, ProductFacts>()).current;
  const unpriced = useRef(new Map<string, Product>()).current;
  const drawing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [, redrawPage] = useReducer((draws: number) => draws + 1, 0);
  const now = useCurrent(redraw ?? redrawPage);
  useEffect(() => () => clearTimeout(drawing.current), []);

  const askSuppliers = useCallback(
    (products: Product[]) =>
      ask(products, (products, told) => {
        for (const [at, product] of products.entries()) {
          const key = productKey(product);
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
    [ask, facts, unpriced, now],
  );
  // What has no price yet may have one when the user comes back.
  useReturn(() => askSuppliers([...unpriced.values()]));

  return { askSuppliers, factsOf: (product: Product) => facts.get(productKey(product)) };
}
