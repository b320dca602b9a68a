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

/** The open pages, from the lowest to the uppermost. */
const stand = (...names: string[]) =>
  jest
    .spyOn(navigator, 'getRootState')
    .mockReturnValue({ routes: names.map(name => ({ name, key: name })) } as never);

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(navigator, 'isReady').mockReturnValue(true);
  stand('MainTab');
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
])('version %s against %s', (installed, published, order) => {
  expect(compareVerion(installed, published)).toBe(order);
});

test.each([
  ['a silent update that is here', { description: '修复 ', installed: true }, 1],
  ['a silent one still on its way', { description: '修复 ' }, 0],
  ['one that the user is asked about', { description: '修复', installed: true }, 0],
  ['no update', undefined, 0],
])('%s', async (_, waiting, restarts) => {
  jest.mocked(updates.check).mockResolvedValue(waiting);
  await getupdate();
  expect(updates.restart).toHaveBeenCalledTimes(restarts);
});

test('a silent update waits while a form is open: its user may only have taken a photo', async () => {
  jest.mocked(updates.check).mockResolvedValue({ description: '修复 ', installed: true });
  stand('MainTab', 'TransfersEntry');
  await getupdate();
  expect(updates.restart).not.toHaveBeenCalled();
});

test('an app older than the published one gets no update of its code', async () => {
  publish('3.3');
  await getupdate();
  expect(updates.check).not.toHaveBeenCalled();
});

test('looks for updates when the app comes back, not when it starts', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  render(<UpdateRestart />);
  const [, change] = listen.mock.calls[0] as [string, (state: AppStateStatus) => void];
  for (const state of ['active', 'inactive', 'active'] as const) change(state);
  expect(backEnd.appVersionnd_POST).not.toHaveBeenCalled();
  change('background');
  change('active');
  await waitFor(() => expect(updates.check).toHaveBeenCalledTimes(1));
});
