import { useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import type { CartGroup } from '../../../api/records/cart';
import type { PricePolicy } from '../../../api/records/products';
import { policyOfLine } from '../../../business/goods/policies';
import {
  chooseSeveral,
  Detail,
  EmptyData,
  NavigationService,
  perform,
  AtomicStyles as s,
  Toast,
  useReturn,
  useTicks,
} from '../../../ComponentLibrary';
import type { DetailRef } from '../../../core/frames/Detail';
import { useEach } from '../../../core/frames/useEach';
import { useRecord } from '../../../core/frames/useRecord';
import { useStableHandlers } from '../../../core/frames/useStableHandlers';
import { removeLines } from './actions';
import { DeleteBar, OrderBar, TopBar } from './bars';
import { checkout } from './checkout';
import { GroupHead } from './GroupHead';
import { type LineActions, LineCard } from './LineCard';
import { canOrder, withLine, withOffers } from './lines';
import { loadCart, offersFor, rebateOfLine } from './load';
import type { CartRow, CartSection } from './records';
import { useQuantities } from './useQuantities';

interface ShownCart {
  /** Every group of the cart by name, and those that are looked at; none for all. */
  named: CartGroup[];
  filter: CartGroup[];
  groups: CartSection[];
}

const tooMany = '超出政策可购买数量';

const codesOf = (groups: CartGroup[]) => groups.map(({ code }) => code).join();

/** Only the rows near the window are drawn: the head of a group, or one of its lines. */
interface Row {
  group: CartSection;
  line?: CartRow;
}

interface Props {
  /** After a sign-in on this page, only the first group is shown. */
  firstGroupOnly: boolean;
}

export function CartPage({ firstGroupOnly }: Props) {
  const frame = useRef<DetailRef<void>>(null);
  const narrow = useRef(firstGroupOnly);
  const turn = useRef(0);
  const { drawn, now, change } = useRecord<ShownCart>({ named: [], filter: [], groups: [] });
  const { named, filter, groups } = drawn;
  const [editing, setEditing] = useState(false);
  const lines = groups.flatMap(group => group.lines);
  const ticks = useTicks(lines, { canTick: editing ? undefined : canOrder });

  const reload = () => frame.current?.reload();
  const changeLine = (id: CartRow['id'], changes: Partial<CartRow>) =>
    change({ groups: withLine(now.current.groups, id, line => ({ ...line, ...changes })) });
  const offered = lines.filter(({ isOffered }) => isOffered);
  const rebates = useEach(offered, ({ id }) => id, rebateOfLine);
  const quantities = useQuantities((id, quantity) => changeLine(id, { quantity }), reload);

  async function load(show: () => void) {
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
    if (!isFirst) ticks.clear();
  }
  useReturn(reload);

  async function chooseGroups() {
    const options = now.current.named.map(({ code, name }) => ({ key: code, name, code }));
    const selected = options.filter(({ code }) => filter.some(group => group.code === code));
    const picked = await chooseSeveral('购物车', options, { selected, all: '全部' });
    if (!picked || codesOf(picked) === codesOf(filter)) return;
    change({ filter: picked });
    await reload();
  }

  function setQuantity(line: CartRow, quantity: number) {
    if (line.policy && quantity > Number(line.canQuantity)) {
      Toast.fail(tooMany);
      changeLine(line.id, policyOfLine());
    }
    quantities.change(line, quantity);
  }

  function toggleEditing() {
    // What stands in a ticked group goes with it, orderable or not.
    if (editing) ticks.clear();
    else ticks.add(groups.filter(group => ticks.allOf(group.lines)).flatMap(group => group.lines));
    setEditing(!editing);
  }

  /** Policies that are neither chosen nor refused yet. */
  const choosing = useRef(new Set<Promise<void>>()).current;
  function choosePolicy(choice: Promise<void>) {
    choosing.add(choice);
    return choice.finally(() => choosing.delete(choice));
  }

  function setPolicy(line: CartRow, policy?: PricePolicy, place?: number) {
    if (policy && line.quantity > Number(policy.canQuantity)) return Toast.fail(tooMany);
    changeLine(line.id, policyOfLine(policy, place));
  }

  async function order() {
    await Promise.all([quantities.saved(), ...choosing]);
    const { route, params } = checkout(now.current.groups, ticks.has);
    NavigationService.navigate(route, params);
  }

  const remove = (some: CartRow[]) =>
    perform(
      { label: '删除', confirm: '确认删除', send: removeLines, done: '删除成功' },
      some,
      () => {
        if (editing) change({ filter: [] });
        return reload();
      },
    );

  const on: LineActions = useStableHandlers({
    tick: ticks.toggle,
    setQuantity,
    setPolicy,
    choosePolicy,
    remove,
  });
  const rows = groups.flatMap((group): Row[] => [
    { group },
    ...group.lines.map(line => ({ group, line })),
  ]);

  const content = () => (
    <>
      <FlatList
        data={rows}
        keyExtractor={({ group, line }) => `${group.code} ${line?.id ?? ''}`}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item: { group, line } }) =>
          line ? (
            <LineCard
              line={line}
              policies={group.policies[line.productId]}
              rebate={rebates.answers[line.id]}
              ticked={ticks.has(line)}
              tickable={ticks.can(line)}
              last={line === group.lines.at(-1)}
              on={on}
            />
          ) : (
            <GroupHead group={group} ticks={ticks} />
          )
        }
      />
      {editing ? (
        <DeleteBar ticks={ticks} onDelete={() => remove(lines.filter(ticks.has))} />
      ) : (
        <OrderBar ticks={ticks} lines={lines.filter(ticks.has)} onOrder={order} />
      )}
    </>
  );
  const cart = () => (
    <>
      {named.length > 0 && (
        <TopBar
          filter={filter}
          onFilter={() => void chooseGroups()}
          editing={editing}
          onEdit={toggleEditing}
        />
      )}
      <View style={s.uf1}>
        {lines.length ? content() : <EmptyData type="空购物车" style={[s.w100, s.h100]} />}
      </View>
    </>
  );
  return <Detail ref={frame} getData={load} render={cart} />;
}
