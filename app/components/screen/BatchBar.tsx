import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { BottomBar } from './BottomBar';
import { Tick } from './Tick';
import type { Ticks } from './useTicks';

interface Props<Row> {
  ticks: Pick<Ticks<Row>, 'all' | 'toggleAll' | 'ticked'>;
  /** The last one is the main action. Each is given what is ticked. */
  actions: { label: string; run: (rows: Row[]) => unknown }[];
}

/** What can be done with several rows at once. */
export function BatchBar<Row>({ ticks, actions }: Props<Row>) {
  const { all, toggleAll, ticked } = ticks;
  const none = !ticked.length;
  return (
    <BottomBar>
      <Tick on={all} onPress={toggleAll} label="全选" />
      <Text style={[s.uf1, s.fSize(13), s.color('#86909C')]}>
        已选 <Text style={s.color('#00AAA6')}>{ticked.length}</Text> 项
      </Text>
      <View style={[s.udr, { gap: 8 }]}>
        {actions.map(({ label, run }, index) => {
          const main = index === actions.length - 1;
          return (
            <Button
              key={label}
              disabled={none}
              onPress={() => run(ticked)}
              style={[
                s.h(40),
                s.plr(18),
                s.radiusA(20),
                s.uac,
                s.ujc,
                s.ba(1),
                s.bdColor('#00AAA6'),
                s.bgColor(main ? '#00AAA6' : '#fff'),
                none && s.opacity(0.4),
              ]}
            >
              <Text style={[s.fSize(14), s.color(main ? '#fff' : '#00AAA6')]}>{label}</Text>
            </Button>
          );
        })}
      </View>
    </BottomBar>
  );
}
