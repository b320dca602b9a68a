import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import {
  BottomBar,
  Button,
  Hint,
  Price,
  AtomicStyles as s,
  Text,
  Tick,
  volume,
} from '../../../components';
import { buyColours } from '../../../components/biz/goods/BuySheet';
import { aligned } from '../../../components/screen/figures';
import type { Ticks } from '../../../components/screen/useTicks';
import { useStoreState } from '../../../core/store';
import { totalsOf } from './lines';
import type { Line } from './records';

interface ActionProps {
  label: string;
  disabled?: boolean;
  onPress: () => unknown;
}

const MainAction = ({ label, disabled, onPress }: ActionProps) => (
  <Button
    disabled={disabled}
    onPress={onPress}
    style={[s.w(108), s.h(40), s.radiusA(20), disabled && s.opacity(0.4)]}
  >
    <LinearGradient
      colors={buyColours(false)}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[s.uf1, s.uac, s.ujc]}
    >
      <Text style={[s.fSize(15), s.fWeight('500'), s.color('#fff')]}>{label}</Text>
    </LinearGradient>
  </Button>
);

interface OrderProps {
  ticks: Ticks<Line>;
  /** The ticked ones. */
  lines: Line[];
  onOrder: () => unknown;
}

/** What the ticked lines come to, and the way to their order. */
export function OrderBar({ ticks, lines, onOrder }: OrderProps) {
  const buysFromMaker = useStoreState(state => !!state.userModel.zyPartInfo?.length);
  const { amount, quantity, volume: cubic } = totalsOf(lines, buysFromMaker);
  return (
    <>
      <View style={[s.ptb(6), s.plr(12), s.bgColor('#FFF7E8')]}>
        <Text numberOfLines={1} style={[s.fSize(11), s.lh(16), s.color('#B06D1F')]}>
          “免运费”标识产品仅对澜岳共享仓合作商家免费配送
        </Text>
      </View>
      <BottomBar>
        <Tick on={ticks.all} onPress={() => ticks.toggleAll()} label="全选" />
        <View style={[s.uf1, s.uae]}>
          <Text style={[s.fSize(12), s.color('#262626')]}>
            合计 <Price value={amount} size={18} />
          </Text>
          <View style={[s.udr, s.uac]}>
            <Text style={[s.mr(4), s.fSize(11), s.lh(16), s.color('#86909C'), aligned]}>
              共{quantity}件,{volume(cubic)}
            </Text>
            <Hint />
          </View>
        </View>
        <MainAction label="立即下单" onPress={onOrder} />
      </BottomBar>
    </>
  );
}

interface DeleteProps {
  ticks: Ticks<Line>;
  onDelete: () => unknown;
}

export const DeleteBar = ({ ticks, onDelete }: DeleteProps) => (
  <BottomBar>
    <Tick on={ticks.all} onPress={() => ticks.toggleAll()} label="全选" />
    <View style={s.uf1} />
    <MainAction label="删除" disabled={!ticks.ticked.length} onPress={onDelete} />
  </BottomBar>
);
