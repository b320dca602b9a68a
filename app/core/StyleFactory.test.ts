import { DeviceEventEmitter, PixelRatio } from 'react-native';
import { AppStorage } from './AppStorage';
import * as factory from './StyleFactory';
import { DarkTheme, DefaultTheme, getTheme, setTheme } from './theme';

const scaledSize = (size: number) => Math.round((size * factory.getWindowWidth()) / 375);

test('createStyles: scales sizes with the window, and nothing else', () => {
  const header = { height: 44, color: '#fff', width: '50%', transform: [{ translateX: 3 }] };
  expect(factory.createStyles({ header, flat: 1 })).toEqual({
    header: { ...header, height: scaledSize(44) },
    flat: 1,
  });
  expect(
    factory.createStyles({ a: { top: 1 } }, { a: { top: 5, left: 2 }, b: { margin: 3 } }),
  ).toEqual({ a: { top: scaledSize(1), left: scaledSize(2) }, b: { margin: scaledSize(3) } });
});

test.each([
  [0.5, 2, 0.5],
  [0.5, 3, 2 / 3],
  [0, 2, 0],
  ['auto', 2, 'auto'],
  [Number.MAX_SAFE_INTEGER, 2, factory.getWindowHeight()],
  [-10, 2, -scaledSize(10)],
])('toRem: %p with pixel ratio %p is %p', (size, ratio, expected) => {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(ratio);
  expect(factory.toRem(size)).toBe(expected);
});

test('getBorderStyle: sets the borders of the given sides', () => {
  expect(factory.getBorderStyle(['top', 'bottom'], 'red')).toEqual({
    borderStyle: 'solid',
    borderColor: 'red',
    borderTopWidth: 1,
    borderBottomWidth: 1,
  });
  expect(factory.getBorderStyle('')).toMatchObject({ borderWidth: 1, borderColor: '#cccccc' });
});

test('setTheme: stores a new theme and reports it once', async () => {
  const listener = jest.fn();
  DeviceEventEmitter.addListener('EESetTheme', listener);
  expect(getTheme()).toBe(DefaultTheme);
  await setTheme('dark');
  await setTheme('dark');
  expect(getTheme()).toBe(DarkTheme);
  expect(listener.mock.calls).toEqual([['dark']]);
  expect(await AppStorage.getStore('AppThemeName')).toBe('dark');
});
