import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { whileBusy } from '../../core/kit/whileBusy';
import { palette } from '../../core/palette';
import { ShownError } from '../../core/ShownError';
import { type BaseAction, perform } from './Actions';
import { BottomBar } from './BottomBar';
import { useBusy } from './changeOnce';
import { useReload } from './reload';
import { Tick } from './Tick';
import type { Ticks } from './useTicks';

/** What can be done with several rows at once. */
export type BatchAction<Row> = BaseAction<Row[]> & {
  /** Works with nothing ticked, too: "取消". */
  always?: boolean;
  /** Told when nothing is ticked; without it the button is pale. */
  emptyMessage?: string;
};

interface Props<Row> {
  ticks: Pick<Ticks<Row>, 'allTicked' | 'toggleAll' | 'ticked'>;
  /** The last one is the main action. */
  actions: BatchAction<Row>[];
}

/** Ticks all rows or none, and does something with those that are ticked. */
export function BatchBar<Row>({ ticks, actions }: Props<Row>) {
  const reload = useReload();
  const { allTicked, toggleAll, ticked } = ticks;
  const busy = useBusy(ticked);

  function press(action: BatchAction<Row>) {
    if (!action.always && !ticked.length) throw new ShownError(action.emptyMessage ?? '');
    const work = perform(action, ticked, reload, reload);
    // What is ticked can't be changed while it is asked about and sent.
    return action.send ? whileBusy(work) : work;
  }
  return (
    <BottomBar>
      <Tick on={allTicked} onPress={() => toggleAll()} label="全选" />
      <Text numberOfLines={1} style={[s.uf1, s.fSize(13), s.color(palette.muted)]}>
        已选 <Text style={s.color(palette.accent)}>{ticked.length}</Text> 项
      </Text>
      <View style={[s.udr, { gap: 8 }]}>
        {actions.map((action, index) => {
          const main = index === actions.length - 1;
          const idle = !ticked.length && !action.always && !action.emptyMessage;
          return (
            <Button
              key={action.label}
              disabled={idle}
              busy={busy && !!action.send}
              onPress={() => press(action)}
              style={[
                s.h(40),
                s.plr(18),
                s.radiusA(20),
                s.uac,
                s.ujc,
                s.ba(1),
                s.bdColor(palette.accent),
                s.bgColor(main ? palette.accent : '#fff'),
                idle && s.opacity(0.4),
              ]}
            >
              <Text style={[s.fSize(14), s.color(main ? '#fff' : palette.accent)]}>
                {action.label}
              </Text>
            </Button>
          );
        })}
      </View>
    </BottomBar>
  );
}
