import { render, waitFor } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { device } from '../platform/device';
import { updates } from '../platform/updates';
import { backEnd } from './backEnd';
import { navigator } from './NavigationService';
import { compareVerion, getupdate, UpdateRestart } from './UpdateRestart';

jest.mock('../platform/updates', () => ({ updates: { check: jest.fn(), restart: jest.fn() } }));

const publish = (version: string) => {
  backEnd.appVersionnd_POST = jest.fn().mockResolvedValue({ code0: 0, info: { version } });
};

/** Opens these pages, from the bottom to the top. */
const openPages = (...names: string[]) =>
  jest
    .spyOn(navigator, 'getRootState')
    .mockReturnValue({ routes: names.map(name => ({ name, key: name })) } as never);

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(navigator, 'isReady').mockReturnValue(true);
  openPages('MainTab');
  device.appVersion = '3.2.1';
  publish('3.2.1');
});

test.each([
  ['3.2.1', '3.2.2', -1],
  ['3.3', '3.2.9', 1],
  ['3.2', '3.2.1', 0],
  ['3.2', '3.2.1.4', -1],
  ['3.10', '3.9', 1],
  [undefined, '1.0', -1],
])('compareVerion: comparing %s with %s returns %i', (installed, published, order) => {
  expect(compareVerion(installed, published)).toBe(order);
});

test.each([
  ['a silent update that is downloaded', { description: '修复 ', installed: true }, 1],
  ['a silent update that is still loading', { description: '修复 ' }, 0],
  ['an update that needs a question', { description: '修复', installed: true }, 0],
  ['no update', undefined, 0],
])('getupdate: %s', async (_, waiting, restarts) => {
  jest.mocked(updates.check).mockResolvedValue(waiting);
  await getupdate();
  expect(updates.restart).toHaveBeenCalledTimes(restarts);
});

test("getupdate: doesn't restart while a form is open", async () => {
  jest.mocked(updates.check).mockResolvedValue({ description: '修复 ', installed: true });
  openPages('MainTab', 'TransfersEntry');
  await getupdate();
  expect(updates.restart).not.toHaveBeenCalled();
});

test("getupdate: doesn't update the code of an outdated app", async () => {
  publish('3.3');
  await getupdate();
  expect(updates.check).not.toHaveBeenCalled();
});

test('UpdateRestart: looks for updates when the app comes back, not when it starts', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  render(<UpdateRestart />);
  const [, change] = listen.mock.calls[0] as [string, (state: AppStateStatus) => void];
  for (const state of ['active', 'inactive', 'active'] as const) change(state);
  expect(backEnd.appVersionnd_POST).not.toHaveBeenCalled();
  change('background');
  change('active');
  await waitFor(() => expect(updates.check).toHaveBeenCalledTimes(1));
});
