import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import type { TimelineEntry } from '../../components/screen/Timeline';
import { NotePanel } from './NotePanel';

test('NotePanel: ignores a timeline that arrives after a newer one', async () => {
  const answers: ((entries: TimelineEntry[]) => void)[] = [];
  const track = () => new Promise<TimelineEntry[]>(resolve => answers.push(resolve));
  let reload = () => {};
  await openScreen(() => {
    const [note, setNote] = useState({ id: '1', label: '1', rows: [], goods: [], track });
    reload = () => setNote({ ...note });
    return <NotePanel note={note} />;
  });
  act(() => reload());
  await act(async () => answers[1]?.([{ title: '客户签收' }]));
  await act(async () => answers[0]?.([{ title: '运输中' }]));
  expect(screen.getByText('客户签收')).toBeOnTheScreen();
});

test('NotePanel: shows receipts that could not be loaded at first', async () => {
  const receipts = jest.fn().mockRejectedValueOnce(new Error()).mockResolvedValue(['receipt.jpg']);
  const note = { id: '1', label: '1', rows: [], goods: [], receipts };
  await openScreen(() => <NotePanel note={note} />);
  await press('回单影像');
  await screen.findByText('1 / 1');
});
