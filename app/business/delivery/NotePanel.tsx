import { View } from 'react-native';
import { type Action, Actions } from '../../components/screen/Actions';
import { Facts } from '../../components/screen/Facts';
import { Timeline } from '../../components/screen/Timeline';
import { useAnswer } from '../../core/frames/useAnswer';
import { GoodsLines, GoodsTotals } from '../order/GoodsCard';
import { showReceipts } from './receipts';
import type { ShippedPart } from './shipping';

/** A delivery note: where it is, and what it contains. */
export function NotePanel({ note }: { note: ShippedPart }) {
  const { id, track, receipts, rows, goods, actions = [] } = note;
  // If the timeline or the pictures can't be loaded, the note is shown without them.
  const { value: entries } = useAnswer(track && id, async () => track?.(), { reloadOnShow: true });
  const { value: pictures = [] } = useAnswer(receipts && id, async () => receipts?.(), {
    reloadOnShow: true,
  });
  const receiptAction: Action<ShippedPart> = {
    label: '回单影像',
    when: () => receipts,
    main: pictures.length > 0,
    run: () => showReceipts(pictures),
  };
  return (
    <View>
      {!!entries?.length && <Timeline foldAfter={2} entries={entries} />}
      <Facts rows={rows} />
      <GoodsLines goods={goods} />
      {goods.length > 0 && <GoodsTotals goods={goods} />}
      <Actions of={[...actions, receiptAction]} row={note} />
    </View>
  );
}
