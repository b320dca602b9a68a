import { useRef } from 'react';
import type { CartGroup } from '../../../api/records/cart';
import { chooseSeveral, useOnReturn } from '../../../ComponentLibrary';
import type { DetailRef } from '../../../core/frames/Detail';
import { useEachAnswer } from '../../../core/frames/useEachAnswer';
import { useLatestState } from '../../../core/frames/useLatestState';
import { withLine, withOffers } from './lines';
import { loadCart, loadLineRebate, loadOffers } from './load';
import type { CartRow, CartSection } from './records';
import { useQuantities } from './useQuantities';

interface ShownCart {
  /** All groups of the cart, and those that the user has selected. Without a selection, all are shown. */
  allGroups: CartGroup[];
  filter: CartGroup[];
  groups: CartSection[];
}

const codesOf = (groups: CartGroup[]) => groups.map(({ code }) => code).join();

/** The cart, which is loaded again whenever the user comes back to it. */
export function useCart(firstGroupOnly: boolean) {
  const frame = useRef<DetailRef<void>>(null);
  const onlyFirstGroup = useRef(firstGroupOnly);
  const loadCount = useRef(0);
  const {
    state: renderedCart,
    latest,
    change,
  } = useLatestState<ShownCart>({ allGroups: [], filter: [], groups: [] });
  const lines = renderedCart.groups.flatMap(group => group.lines);

  const reload = () => frame.current?.reload();
  const changeLine = (id: CartRow['id'], changes: Partial<CartRow>) =>
    change({ groups: withLine(latest.current.groups, id, line => ({ ...line, ...changes })) });
  const answeredLines = lines.filter(({ isOffered }) => isOffered);
  const rebates = useEachAnswer(answeredLines, ({ id }) => id, loadLineRebate);
  const quantities = useQuantities((id, quantity) => changeLine(id, { quantity }), reload);
  useOnReturn(reload);

  /** `onRenewed` is called when other lines may have replaced those shown before. */
  async function load(show: () => void, onRenewed: () => void) {
    const thisLoad = ++loadCount.current;
    // While a quantity is being saved, the cart may still contain the old one.
    await quantities.saved().catch(() => {});
    const codes = latest.current.filter.map(({ code }) => code);
    const filterIn = (groups: CartGroup[]) =>
      onlyFirstGroup.current
        ? groups.slice(0, 1)
        : groups.filter(({ code }) => codes.includes(code));
    const { allGroups, groups: loadedGroups } = await loadCart(availableGroups => {
      const selectedGroups = filterIn(availableGroups);
      return selectedGroups.length ? selectedGroups : availableGroups;
    });
    if (thisLoad !== loadCount.current) return;
    const newFilter = filterIn(allGroups);
    onlyFirstGroup.current = false;
    const isFirst = !latest.current.groups.length;
    const update = (groups: CartSection[]) => change({ allGroups, filter: newFilter, groups });
    if (isFirst) {
      update(loadedGroups);
      show();
    }
    const offers = await loadOffers(loadedGroups);
    if (thisLoad !== loadCount.current) return;
    update(withOffers(isFirst ? latest.current.groups : loadedGroups, offers));
    if (!isFirst) onRenewed();
  }

  async function chooseGroups() {
    const options = latest.current.allGroups.map(({ code, name }) => ({ key: code, name, code }));
    const selected = options.filter(({ code }) =>
      renderedCart.filter.some(group => group.code === code),
    );
    const newFilter = await chooseSeveral('购物车', options, { selected, anyLabel: '全部' });
    if (!newFilter || codesOf(newFilter) === codesOf(renderedCart.filter)) return;
    change({ filter: newFilter });
    await reload();
  }

  return {
    ...renderedCart,
    lines,
    rebates: rebates.answers,
    quantities,
    frame,
    load,
    reload,
    chooseGroups,
    showAllGroups: () => change({ filter: [] }),
    changeLine,
    /** The current groups, even before they are rendered. */
    latestGroups: () => latest.current.groups,
  };
}

export type Cart = ReturnType<typeof useCart>;
