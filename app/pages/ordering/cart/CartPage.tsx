import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { CartGroup } from '../../../api/records/cart';
import type { PricePolicy } from '../../../api/records/products';
import {
  Button,
  chooseSeveral,
  confirm,
  Detail,
  EmptyData,
  IconSvg,
  NavigationService,
  AtomicStyles as s,
  Text,
  Toast,
  useReturn,
  useTicks,
} from '../../../components';
import { policyOfLine } from '../../../components/biz/goods/policies';
import type { DetailRef } from '../../../core/frames/Detail';
import { useRecord } from '../../../core/frames/useRecord';
import { removeLines } from './actions';
import { DeleteBar, OrderBar } from './bars';
import { checkout } from './checkout';
import { GroupCard } from './GroupCard';
import { canOrder, withLine } from './lines';
import { cartGroups, loadCart } from './load';
import type { Group, Line } from './records';
import { useQuantities } from './useQuantities';

interface Shown {
  /** Every group of the cart by name, and those that are looked at; none for all. */
  named: CartGroup[];
  filter: CartGroup[];
  groups: Group[];
}

const filterName = ([first, ...others]: CartGroup[]) =>
  others.length ? `已选 ${others.length + 1} 项` : (first?.name ?? '全部');

const codesOf = (groups: CartGroup[]) => groups.map(({ code }) => code).join();

interface TopProps {
  filter: CartGroup[];
  onFilter: () => unknown;
  editing: boolean;
  onEdit: () => void;
}

const TopBar = ({ filter, onFilter, editing, onEdit }: TopProps) => {
  const colour = filter.length ? '#00AAA6' : '#262626';
  return (
    <View style={[s.h(44), s.plr(16), s.udr, s.uac, s.ujb]}>
      <Button onPress={onFilter} style={[s.h100, s.maxw(280), s.udr, s.uac]}>
        <Text numberOfLines={1} style={[{ flexShrink: 1 }, s.fSize(14), s.color(colour)]}>
          {filterName(filter)}
        </Text>
        <IconSvg
          type="new_iconshaixuanDown"
          width={12}
          height={12}
          newfill={colour}
          style={s.ml(4)}
        />
      </Button>
      <Button onPress={onEdit} style={[s.h100, s.minw(40), s.uae, s.ujc]}>
        <Text style={[s.fSize(14), s.color(editing ? '#00AAA6' : '#262626')]}>
          {editing ? '完成' : '编辑'}
        </Text>
      </Button>
    </View>
  );
};

interface Props {
  /** Whoever has just signed in here sees the first group alone. */
  firstGroupOnly: boolean;
}

export function CartPage({ firstGroupOnly }: Props) {
  const frame = useRef<DetailRef<void>>(null);
  const narrow = useRef(firstGroupOnly);
  const { drawn, now, change } = useRecord<Shown>({ named: [], filter: [], groups: [] });
  const { filter, groups } = drawn;
  const [editing, setEditing] = useState(false);
  const lines = groups.flatMap(group => group.lines);
  const ticks = useTicks(lines, { canTick: editing ? undefined : canOrder });

  const changeLine = (id: Line['id'], changes: Partial<Line>) =>
    change({ groups: withLine(now.current.groups, id, line => ({ ...line, ...changes })) });
  const quantities = useQuantities((id, quantity) => changeLine(id, { quantity }));

  async function load() {
    const named = await cartGroups();
    const codes = now.current.filter.map(({ code }) => code);
    const [first] = named;
    const wanted =
      narrow.current && first ? [first] : named.filter(({ code }) => codes.includes(code));
    narrow.current = false;
    const loaded = await loadCart(wanted.length ? wanted : named);
    change({ named, filter: wanted, groups: loaded });
    ticks.clear();
  }
  const reload = () => frame.current?.reload();
  useReturn(reload);

  async function chooseGroups() {
    const options = now.current.named.map(({ code, name }) => ({ key: code, name, code }));
    const selected = options.filter(({ code }) => filter.some(group => group.code === code));
    const picked = await chooseSeveral('购物车', options, { selected, all: '全部' });
    if (!picked || codesOf(picked) === codesOf(filter)) return;
    change({ filter: picked });
    await reload();
  }

  function setQuantity(line: Line, quantity: number) {
    if (line.policy && quantity > Number(line.canQuantity)) {
      Toast.fail('超出政策可购买数量');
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

  async function order() {
    await quantities.saved();
    const { route, params } = checkout(now.current.groups, ticks.has);
    NavigationService.navigate(route, params);
  }

  async function remove(some: Line[]) {
    if (!(await confirm('确认删除'))) return;
    await removeLines(some);
    if (editing) change({ filter: [] });
    await reload();
  }

  const cart = () => {
    if (!lines.length) return <EmptyData type="空购物车" style={[s.w100, s.h100]} />;
    return (
      <>
        <TopBar
          filter={filter}
          onFilter={() => void chooseGroups()}
          editing={editing}
          onEdit={toggleEditing}
        />
        <ScrollView
          style={s.uf1}
          contentContainerStyle={s.pb(12)}
          keyboardShouldPersistTaps="handled"
        >
          {groups.map(group => (
            <GroupCard
              key={group.code}
              group={group}
              ticks={ticks}
              onQuantity={setQuantity}
              onPolicy={(line: Line, policy?: PricePolicy, place?: number) =>
                changeLine(line.id, policyOfLine(policy, place))
              }
              onRemove={line => remove([line])}
            />
          ))}
        </ScrollView>
        {editing ? (
          <DeleteBar ticks={ticks} onDelete={() => remove(lines.filter(ticks.has))} />
        ) : (
          <OrderBar ticks={ticks} lines={lines.filter(ticks.has)} onOrder={order} />
        )}
      </>
    );
  };
  return <Detail ref={frame} getData={load} render={cart} />;
}
