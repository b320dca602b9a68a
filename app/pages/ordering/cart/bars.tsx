/*
 * The bars around the list of cart lines: the filter and mode switch above, and below either the
 * totals with the order button or the delete button. They hold no state of the cart; the page
 * passes in the ticks and lines, and both lower bars tick everything through the same toggleAll.
 */
import { View } from 'react-native';
import type { CartGroup } from '../../../api/records/cart';
import {
  BottomBar,
  Button,
  BuyBar,
  IconSvg,
  Pill,
  palette,
  AtomicStyles as s,
  Text,
  Tick,
} from '../../../ComponentLibrary';
import type { Ticks } from '../../../components/screen/useTicks';
import { useStoreState } from '../../../core/store';
import { cartTotals } from './lines';
import type { CartRow } from './records';

/**
 * No group chosen means no filter and reads 全部. One group shows its name, and three show 已选 3 项,
 * the first being added back to the count of the others.
 */
const filterName = ([first, ...others]: CartGroup[]) =>
  others.length ? `已选 ${others.length + 1} 项` : (first?.name ?? '全部');

interface TopProps {
  filter: CartGroup[];
  onFilter: () => unknown;
  editing: boolean;
  onEdit: () => void;
}

/** Selects the groups that are shown, and switches between ordering and deleting. */
export const TopBar = ({ filter, onFilter, editing, onEdit }: TopProps) => {
  // The accent colour marks an active filter; label and icon share it.
  const colour = filter.length ? palette.accent : palette.ink;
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
        <Text style={[s.fSize(14), s.color(editing ? palette.accent : palette.ink)]}>
          {editing ? '完成' : '编辑'}
        </Text>
      </Button>
    </View>
  );
};

interface OrderProps {
  /**
   * Needed for ticking all; the totals come from the lines below.
   */
  ticks: Ticks<CartRow>;
  /** The ticked lines. */
  lines: CartRow[];
  onOrder: () => unknown;
}

/** The totals of the ticked lines, and the button that orders them. */
export function OrderBar({ ticks, lines, onOrder }: OrderProps) {
  // The selector returns a boolean, not the list, so a new list with the same outcome doesn't
  // matter to this bar.
  const buysFromMaker = useStoreState(state => !!state.userModel.zyPartInfo?.length);
  // The flag decides which price counts. For a maker's line under a policy of 90.5 with a standard
  // price of 110, the total uses 90.5 if it is true and 110 if it is false.
  const { amount, quantity, volume: totalVolume } = cartTotals(lines, buysFromMaker);
  return (
    <>
      <View style={[s.ptb(6), s.plr(12), s.bgColor('#FFF7E8')]}>
        <Text numberOfLines={1} style={[s.fSize(11), s.lh(16), s.color('#B06D1F')]}>
          “免运费”标识产品仅对澜岳共享仓合作商家免费配送
        </Text>
      </View>
      <BuyBar
        amount={amount}
        quantity={quantity}
        totalVolume={totalVolume}
        label="立即下单"
        onPress={onOrder}
      >
        <Tick
          on={ticks.allTicked}
          // Lines can't be ordered before their prices are loaded.
          disabled={!ticks.canTickAny}
          onPress={() => ticks.toggleAll()}
          label="全选"
        />
      </BuyBar>
    </>
  );
}

interface DeleteProps {
  ticks: Ticks<CartRow>;
  onDelete: () => unknown;
}

/**
 * The tick for all needs no disabled state, as the page sets no limit on ticks while editing.
 * Deleting needs at least one ticked line.
 */
export const DeleteBar = ({ ticks, onDelete }: DeleteProps) => (
  <BottomBar>
    <Tick on={ticks.allTicked} onPress={() => ticks.toggleAll()} label="全选" />
    <View style={s.uf1} />
    <Pill label="删除" disabled={!ticks.ticked.length} onPress={onDelete} />
  </BottomBar>
);
