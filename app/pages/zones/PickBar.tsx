import { View } from 'react-native';
import {
  aligned,
  BottomBar,
  Hint,
  Pill,
  Price,
  AtomicStyles as s,
  Text,
  Tick,
  volume,
} from '../../ComponentLibrary';
import type { Selection } from './useSelection';

interface Props<Row> {
  /** Without them there is nothing to look at alone. */
  picks?: Pick<Selection<Row>, 'only' | 'look'>;
  amount: number;
  /** Where it is told, too: how many pieces, and how much room they take. */
  quantity?: number;
  room?: number;
  label: string;
  pale?: boolean;
  onPress: () => unknown;
}

/** Below a list from which goods are picked: what they come to, and where it goes on. */
export function PickBar<Row>({ picks, amount, quantity, room, ...button }: Props<Row>) {
  return (
    <BottomBar>
      {picks && <Tick label="查看已选" on={!!picks.only} onPress={() => picks.look(!picks.only)} />}
      <View style={[s.uf1, s.uae]}>
        <Text style={[s.fSize(12), s.color('#262626')]}>
          合计 <Price value={amount} />
        </Text>
        {quantity !== undefined && (
          <View style={[s.udr, s.uac]}>
            <Text style={[s.fSize(11), s.lh(16), s.color('#86909C'), aligned]}>
              共{quantity}件,{volume(room)}
            </Text>
            <Hint style={s.ml(2)} />
          </View>
        )}
      </View>
      <Pill {...button} />
    </BottomBar>
  );
}
