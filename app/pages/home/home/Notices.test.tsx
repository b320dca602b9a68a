import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '../../../../test/openScreen';
import { setUserInfo } from '../../../core/store';
import { isRelease, Notices, releaseDay } from './Notices';

const pause = (milliseconds: number) =>
  act(() => new Promise(done => setTimeout(done, milliseconds)));

test('Notices: shows one notice at a time, until all are handled or the user signs out', async () => {
  const { standin } = await openScreen(Notices, {
    before: ({ world, faults }) => {
      for (const notice of world.messages.announcements.slice(0, 3)) notice.isPop = 1;
      faults.add({ on: 'saveViewWait', refuse: '请稍后再试', times: 1 });
    },
  });
  const [first, second, third] = standin.world.messages.announcements;
  fireEvent.press(await screen.findByText('稍后查看'));
  expect(await screen.findByText('请稍后再试')).toBeOnTheScreen();
  expect(screen.getByText(first?.date ?? '')).toBeOnTheScreen();

  await pause(110);
  fireEvent.press(screen.getByText('稍后查看'));
  await pause(300);
  expect(screen.queryByText('稍后查看')).not.toBeOnTheScreen();
  expect(await screen.findByText(second?.date ?? '')).toBeOnTheScreen();

  fireEvent.press(screen.getByText('我已阅读'));
  expect(await screen.findByText(third?.date ?? '')).toBeOnTheScreen();

  act(() => setUserInfo({ ssoLoginToken: '' }));
  expect(screen.queryByText('我已阅读')).not.toBeOnTheScreen();
});

test('releaseDay: has no leading zero in the month', () => {
  expect(isRelease({ id: 1, plate: 10932999 })).toBe(true);
  expect(releaseDay('2024-03-05 10:00:00')).toBe('2024年3月05日');
});
