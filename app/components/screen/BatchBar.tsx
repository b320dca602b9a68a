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

export type BatchAction<Row> = BaseAction<Row[]> & {
  /** Also works if nothing is ticked, for instance "取消". */
  always?: boolean;
  /** The message if nothing is ticked. Default: the button is disabled. */
  emptyMessage?: string;
};

interface Props<Row> {
  ticks: Pick<Ticks<Row>, 'allTicked' | 'toggleAll' | 'ticked'>;
  /** The last one is the main action. */
  actions: BatchAction<Row>[];
}

/** A bar with "select all", and with the actions for the ticked rows. */
export function BatchBar<Row>({ ticks, actions }: Props<Row>) {
  const reload = useReload();
  const { allTicked, toggleAll, ticked } = ticks;
  const busy = useBusy(ticked);

  function press(action: BatchAction<Row>) {
    if (!action.always && !ticked.length) throw new ShownError(action.emptyMessage ?? '');
    const work = perform(action, ticked, reload, reload);
    // The ticks can't be changed during the question and the request.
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
          const isMain = index === actions.length - 1;
          const isDisabled = !ticked.length && !action.always && !action.emptyMessage;
          return (
            <Button
              key={action.label}
              disabled={isDisabled}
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
                s.bgColor(isMain ? palette.accent : '#fff'),
                isDisabled && s.opacity(0.4),
              ]}
            >
              <Text style={[s.fSize(14), s.color(isMain ? '#fff' : palette.accent)]}>
                {action.label}
              </Text>
            </Button>
          );
        })}
      </View>
    </BottomBar>
  );
}
