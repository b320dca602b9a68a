import type { ReactElement } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { useOnChange } from '../../../core/frames/useOnChange';
import { type BatchAction, BatchBar } from '../BatchBar';
import { Tick } from '../Tick';
import { useTicks } from '../useTicks';

export interface Batch<Row> {
  actions: BatchAction<Row>[];
  /** Which rows have a tick. Default: all. */
  when?: (row: Row) => unknown;
  /** Every load removes all ticks. */
  clearsOnLoad?: boolean;
  /** Returns why a row can't be ticked. A press on its tick shows this. */
  refuse?: (row: Row) => string | undefined;
}

/** The ticks before the rows of a list, and the bar below it. Without `batch` there are neither. */
export function useBatch<Row>(batch: Batch<Row> | undefined, keyOf: (row: Row) => unknown) {
  const refusal = (row: Row) => batch?.refuse?.(row);
  const hasTick = (row: Row) => !batch?.when || batch.when(row);
  const ticks = useTicks<Row>([], { keyOf, canTick: row => hasTick(row) && !refusal(row) });
  const isOff = !batch;
  useOnChange([isOff], () => {
    if (isOff) ticks.keep([]);
  });

  return {
    /** Call this with the rows of a new first page: removes the ticks of all others. */
    keep: (rows: Row[]) => ticks.keep(batch?.clearsOnLoad ? [] : rows),
    withTick: (row: Row, index: number, element: ReactElement | null) =>
      batch && element ? (
        <View style={[s.udr, s.uac, s.pl(12)]}>
          {hasTick(row) ? (
            <Tick
              rowName={`第${index + 1}项`}
              on={ticks.has(row)}
              refusal={refusal(row)}
              onPress={() => ticks.toggle(row)}
            />
          ) : (
            <View style={s.w(40)} />
          )}
          <View style={[s.uf1, s.ml(-12)]}>{element}</View>
        </View>
      ) : (
        element
      ),
    /**
     * The bar below the list. Actions get the ticked rows in the order of the list. If the list is empty,
     * the bar is only shown for actions with `always`.
     */
    bar: (rows: Row[]) =>
      batch &&
      (rows.length > 0 || batch.actions.some(({ always }) => always)) && (
        <BatchBar
          ticks={{
            ...ticks.of(rows),
            // A page repeats rows of the page before it if new ones were added while the user scrolled.
            ticked: [...new Map(rows.filter(ticks.has).map(row => [keyOf(row), row])).values()],
          }}
          actions={batch.actions}
        />
      ),
  };
}
