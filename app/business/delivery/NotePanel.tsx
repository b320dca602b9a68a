import { View } from 'react-native';
import { type Action, Actions } from '../../components/screen/Actions';
import { Facts } from '../../components/screen/Facts';
import { Timeline } from '../../components/screen/Timeline';
import { useAnswer } from '../../core/frames/useAnswer';
import { GoodsLines, GoodsTotals } from '../order/GoodsCard';
import { showReceipts } from './receipts';
import type { SentPart } from './shipping';

/** One delivery note: where it is, and what is in it. */
export function NotePanel({ note }: { note: SentPart }) {
  const { id, track, receipts, rows, goods, actions = [] } = note;
  // What doesn't come leaves no gap: the note says enough without it.
  const { value: entries } = useAnswer(track && id, async () => track?.(), { fresh: true });
  const { value: pictures = [] } = useAnswer(receipts && id, async () => receipts?.(), {
    fresh: true,
  });
  const receiptAction: Action<SentPart> = {
    label: '回单影像',
    when: () => receipts,
    main: pictures.length > 0,
    run: () => showReceipts(pictures),
  };
  return (
    <View>
      {!!entries?.length && <Timeline fold={2} entries={entries} />}
      <Facts rows={rows} />
      <GoodsLines goods={goods} />
      {goods.length > 0 && <GoodsTotals goods={goods} />}
      <Actions of={[...actions, receiptAction]} row={note} />
    </View>
  );
}
