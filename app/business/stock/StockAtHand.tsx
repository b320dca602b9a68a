import { View } from 'react-native';
import type { StockRow } from '../../api/records/stock';
import { tabularDigits } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { whileBusy } from '../../core/kit/whileBusy';
import { palette } from '../../core/palette';

/** The available quantity of a product in one place. */
export interface AtHand {
  name: string;
  count: unknown;
  /** Finds the best stock in this place, so that the user needn't search for it. */
  takeBest?: () => Promise<StockRow>;
}

interface Props {
  places: AtHand[];
  /** No more pieces are needed. */
  isComplete: boolean;
  onTake: (stock: StockRow) => unknown;
}

/** The available quantity of a product in each place. Where `takeBest` is given, one press takes the pieces. */
export const StockAtHand = ({ places, isComplete, onTake }: Props) => (
  <View style={[s.mtb(8), s.plr(10), s.ptb(8), s.radiusA(8), s.bgColor(palette.panel)]}>
    <Text style={[s.fSize(12), s.lh(18), s.color(palette.muted)]}>当前可用库存</Text>
    <View style={[s.udr, s.uWrap]}>
      {places.map(({ name, count, takeBest }) => (
        <View key={name} style={[s.udr, s.uac, s.minh(takeBest ? 40 : 24), { width: '50%' }]}>
          <Text style={[s.fSize(13), s.color(palette.ink), tabularDigits]}>
            {name}：{`${count}`}
          </Text>
          {takeBest && (
            <Button
              accessibilityLabel={`${name}快速满足`}
              disabled={isComplete}
              onPress={async () => onTake(await whileBusy(takeBest()))}
              style={[s.h_(40), s.plr(8), s.ujc]}
            >
              <Text style={[s.fSize(13), s.color(isComplete ? palette.faint : palette.accent)]}>
                快速满足
              </Text>
            </Button>
          )}
        </View>
      ))}
    </View>
  </View>
);
