import { useState } from 'react';
import { View } from 'react-native';
import { type Action, Actions } from '../../components/screen/Actions';
import { Facts } from '../../components/screen/Facts';
import { Timeline, type TimelineEntry } from '../../components/screen/Timeline';
import { useOnChange } from '../../core/frames/useOnChange';
import { whileBusy } from '../../core/kit/whileBusy';
import { GoodsLines, GoodsTotals } from '../order/GoodsCard';
import { showReceipts } from './receipts';
import type { ShippedPart } from './shipping';

/** A delivery note: where it is, and what it contains. */
export function NotePanel({ note }: { note: ShippedPart }) {
  const { track, receipts, rows, goods, actions = [] } = note;
  const [entries, setEntries] = useState<TimelineEntry[]>([]);
  const [pictures, setPictures] = useState<string[]>([]);
  // The note is a new one after each load. If these can't be loaded, it is shown without them.
  useOnChange([note], () => {
    let isLatest = true;
    track?.().then(
      answer => isLatest && setEntries(answer),
      () => {},
    );
    receipts?.().then(
      answer => isLatest && setPictures(answer),
      () => {},
    );
    return () => {
      isLatest = false;
    };
  });
  const receiptAction: Action<ShippedPart> = {
    label: '回单影像',
    when: () => receipts,
    main: pictures.length > 0,
    // Without pictures, the request may still be running, or has failed.
    run: async () =>
      showReceipts(receipts && !pictures.length ? await whileBusy(receipts()) : pictures),
  };
  return (
    <View>
      {entries.length > 0 && <Timeline foldAfter={2} entries={entries} />}
      <Facts rows={rows} />
      <GoodsLines goods={goods} />
      {goods.length > 0 && <GoodsTotals goods={goods} />}
      <Actions of={[...actions, receiptAction]} row={note} />
    </View>
  );
}
