import { useRef } from 'react';
import type { CartGroup } from '../../../api/records/cart';
import { chooseSeveral, useReturn } from '../../../ComponentLibrary';
import type { DetailRef } from '../../../core/frames/Detail';
import { useEach } from '../../../core/frames/useEach';
import { useRecord } from '../../../core/frames/useRecord';
import { withLine, withOffers } from './lines';
import { loadCart, offersFor, rebateOfLine } from './load';
import type { CartRow, CartSection } from './records';
import { useQuantities } from './useQuantities';

interface ShownCart {
  /** Every group of the cart by name, and those that are looked at; none for all. */
  named: CartGroup[];
  filter: CartGroup[];
  groups: CartSection[];
}

const codesOf = (groups: CartGroup[]) => groups.map(({ code }) => code).join();

/** What is known of the cart, which is loaded again whenever the user comes back to it. */
export function useCart(firstGroupOnly: boolean) {
  const frame = useRef<DetailRef<void>>(null);
  const narrow = useRef(firstGroupOnly);
  const turn = useRef(0);
  const { drawn, now, change } = useRecord<ShownCart>({ named: [], filter: [], groups: [] });
  const lines = drawn.groups.flatMap(group => group.lines);

  const reload = () => frame.current?.reload();
  const changeLine = (id: CartRow['id'], changes: Partial<CartRow>) =>
    change({ groups: withLine(now.current.groups, id, line => ({ ...line, ...changes })) });
  const offered = lines.filter(({ isOffered }) => isOffered);
  const rebates = useEach(offered, ({ id }) => id, rebateOfLine);
  const quantities = useQuantities((id, quantity) => changeLine(id, { quantity }), reload);
  useReturn(reload);

  /** `onRenewed` is called once other lines may have taken the place of those shown before. */
  async function load(show: () => void, onRenewed: () => void) {
    const mine = ++turn.current;
    // What is read while a quantity is on its way could be either number.
    await quantities.saved().catch(() => {});
    const codes = now.current.filter.map(({ code }) => code);
    const filterIn = (named: CartGroup[]) =>
      narrow.current ? named.slice(0, 1) : named.filter(({ code }) => codes.includes(code));
    const { named, groups: loaded } = await loadCart(all => {
      const some = filterIn(all);
      return some.length ? some : all;
    });
    if (mine !== turn.current) return;
    const wanted = filterIn(named);
    narrow.current = false;
    const isFirst = !now.current.groups.length;
    const put = (groups: CartSection[]) => change({ named, filter: wanted, groups });
    if (isFirst) {
      put(loaded);
      show();
    }
    const offers = await offersFor(loaded);
    if (mine !== turn.current) return;
    put(withOffers(isFirst ? now.current.groups : loaded, offers));
    if (!isFirst) onRenewed();
  }

  async function chooseGroups() {
    const options = now.current.named.map(({ code, name }) => ({ key: code, name, code }));
    const selected = options.filter(({ code }) => drawn.filter.some(group => group.code === code));
    const picked = await chooseSeveral('购物车', options, { selected, all: '全部' });
    if (!picked || codesOf(picked) === codesOf(drawn.filter)) return;
    change({ filter: picked });
    await reload();
  }

  return {
    ...drawn,
    lines,
    rebates: rebates.answers,
    quantities,
    frame,
    load,
    reload,
    chooseGroups,
    showAllGroups: () => change({ filter: [] }),
    changeLine,
    /** The groups as they are now, even before they are drawn. */
    newest: () => now.current.groups,
  };
}

export type Cart = ReturnType<typeof useCart>;
