import type { ReactElement } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { useOnChange } from '../../../core/frames/useOnChange';
import { type BatchAction, BatchBar } from '../BatchBar';
import { Tick } from '../Tick';
import { useTicks } from '../useTicks';

export interface Batch<Row> {
  actions: BatchAction<Row>[];
  /** Which rows have a tick at all. */
  when?: (row: Row) => unknown;
  /** The ticks end with every load. */
  clearsOnLoad?: boolean;
  /** Why a row can't be ticked, which a press on its tick tells. */
  refuse?: (row: Row) => string | undefined;
}

/** The ticks before a list's rows, and the bar below it. Without a batch there are none. */
export function useBatch<Row>(batch: Batch<Row> | undefined, keyOf: (row: Row) => unknown) {
  const refusal = (row: Row) => batch?.refuse?.(row);
  const ticked = (row: Row) => !batch?.when || batch.when(row);
  const ticks = useTicks<Row>([], { keyOf, canTick: row => ticked(row) && !refusal(row) });
  const ended = !batch;
  useOnChange([ended], () => {
    if (ended) ticks.keep([]);
  });

  return {
    /** Only what is in sight can be ticked: a new first page ends the ticks of rows that it lacks. */
    keep: (rows: Row[]) => ticks.keep(batch?.clearsOnLoad ? [] : rows),
    before: (row: Row, index: number, drawn: ReactElement | null) =>
      batch && drawn ? (
        <View style={[s.udr, s.uac, s.pl(12)]}>
          {ticked(row) ? (
            <Tick
              rowName={`第${index + 1}项`}
              on={ticks.has(row)}
              refusal={refusal(row)}
              onPress={() => ticks.toggle(row)}
            />
          ) : (
            <View style={s.w(40)} />
          )}
          <View style={[s.uf1, s.ml(-12)]}>{drawn}</View>
        </View>
      ) : (
        drawn
      ),
    /** What is done gets the ticked rows in the list's own order. Without rows there is little to do. */
    bar: (rows: Row[]) =>
      batch &&
      (rows.length > 0 || batch.actions.some(({ always }) => always)) && (
        <BatchBar
          ticks={{ ...ticks.of(rows), ticked: rows.filter(ticks.has) }}
          actions={batch.actions}
        />
      ),
  };
}
