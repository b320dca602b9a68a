import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { Text } from '../controls';
import { isIOS } from '../PlatformFlags';
import { Modal, Provider } from '.';
import { AboveKeyboard, PageAboveKeyboard } from './AboveKeyboard';
import { useScrollBottomFill } from './AboveSystemBar';

const [showEvent, hideEvent] = isIOS
  ? ['keyboardWillShow', 'keyboardWillHide']
  : ['keyboardDidShow', 'keyboardDidHide'];

/** Both systems report the top of the keyboard. On Android, its height doesn't include the system bar. */
const keyboard = { screenX: 0, width: 375, screenY: 522, height: isIOS ? 290 : 266 };
const report = (name: string, changes: Partial<typeof keyboard>) =>
  act(() => {
    const endCoordinates = { ...keyboard, ...changes };
    DeviceEventEmitter.emit(name, { duration: 0, easing: 'keyboard', endCoordinates });
  });

afterEach(() => report(hideEvent, {}));

const Inset = ({ of = 'room' }) => <Text>{`${of}: ${useSafeAreaInsets().bottom} below`}</Text>;
const Scroll = () => <Text>{`page: ${useScrollBottomFill().barHeight} below`}</Text>;
const keyboardSpace = (testID: string) =>
  StyleSheet.flatten(screen.getByTestId(testID, { includeHiddenElements: true }).props.style)
    .paddingBottom ?? 0;

Object.assign(initialWindowMetrics?.insets ?? {}, { bottom: 24 });
const windowOf = (height: number, bottom: number) => ({
  frame: { x: 0, y: 0, width: 375, height },
  insets: { top: 0, left: 0, right: 0, bottom },
});
const draw = (height = 812, bottom = 24) =>
  render(
    <SafeAreaProvider initialMetrics={windowOf(height, bottom)}>
      <AboveKeyboard testID="room">
        <Inset />
      </AboveKeyboard>
    </SafeAreaProvider>,
  );

test('AboveKeyboard: makes room for the keyboard while it is open', () => {
  draw();
  expect(screen.getByText('room: 24 below')).toBeTruthy();
  report(showEvent, {});
  expect(keyboardSpace('room')).toBe(290);
  expect(screen.getByText('room: 0 below')).toBeTruthy();
  // Android then reports the height of the free part, which is less than that of the window.
  report(hideEvent, { screenY: 750, height: 0 });
  expect(keyboardSpace('room')).toBe(0);
  expect(screen.getByText('room: 24 below')).toBeTruthy();
});

test('AboveKeyboard: makes no room for a keyboard that floats or fades out', () => {
  draw(812, 0);
  report(showEvent, isIOS ? { screenY: 0, height: 0 } : { screenY: 812, height: -24 });
  expect(keyboardSpace('room')).toBe(0);
});

test('AboveKeyboard: if the keyboard is already open at first, makes room only if it stays open', () => {
  jest.useFakeTimers();
  const wait = () => act(() => jest.advanceTimersByTime(1000));
  report('keyboardDidShow', {});
  // An iPhone reports that the keyboard closes when it starts, and again when it is closed.
  if (isIOS) report(hideEvent, {});
  draw();
  expect(keyboardSpace('room')).toBe(0);
  report('keyboardDidHide', {});
  wait();
  expect(keyboardSpace('room')).toBe(0);
  screen.unmount();
  report('keyboardDidShow', {});
  draw();
  wait();
  expect(keyboardSpace('room')).toBe(290);
  report('keyboardDidHide', {});
  jest.useRealTimers();
});

if (!isIOS) {
  test('AboveKeyboard: measures from the edge of its own window in split screen', () => {
    draw(400, 24);
    report(showEvent, {});
    expect(keyboardSpace('room')).toBe(290);
  });
}

test('PageAboveKeyboard: ignores the keyboard of a popup', () => {
  const content = (popup: boolean) => (
    <Provider>
      <PageAboveKeyboard>
        <Scroll />
      </PageAboveKeyboard>
      <Modal visible={popup}>
        <Inset of="popup" />
      </Modal>
    </Provider>
  );
  const texts = () =>
    screen.getAllByText(/below/, { includeHiddenElements: true }).map(text => text.props.children);
  render(content(true));
  report(showEvent, {});
  expect(texts()).toEqual(['page: 24 below', 'popup: 0 below']);
  report(hideEvent, {});
  screen.rerender(content(false));
  report(showEvent, {});
  expect(texts()).toEqual(['page: 0 below']);
});
