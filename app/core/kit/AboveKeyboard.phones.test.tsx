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

const [shows, hides] = isIOS
  ? ['keyboardWillShow', 'keyboardWillHide']
  : ['keyboardDidShow', 'keyboardDidHide'];

/** Both give the top of the keyboard; on Android its height doesn't include the bar below it. */
const keyboard = { screenX: 0, width: 375, screenY: 522, height: isIOS ? 290 : 266 };
const tell = (name: string, place: Partial<typeof keyboard>) =>
  act(() => {
    const endCoordinates = { ...keyboard, ...place };
    DeviceEventEmitter.emit(name, { duration: 0, easing: 'keyboard', endCoordinates });
  });

afterEach(() => tell(hides, {}));

const Inset = ({ of = 'room' }) => <Text>{`${of}: ${useSafeAreaInsets().bottom} below`}</Text>;
const Scroll = () => <Text>{`page: ${useScrollBottomFill().barHeight} below`}</Text>;
const roomIn = (testID: string) =>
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

test('what is drawn ends above the keyboard, and reaches down again once that has gone', () => {
  draw();
  expect(screen.getByText('room: 24 below')).toBeTruthy();
  tell(shows, {});
  expect(roomIn('room')).toBe(290);
  expect(screen.getByText('room: 0 below')).toBeTruthy();
  // Android then gives the height of the free part, which is less than the window's.
  tell(hides, { screenY: 750, height: 0 });
  expect(roomIn('room')).toBe(0);
  expect(screen.getByText('room: 24 below')).toBeTruthy();
});

test('no room is left for a keyboard that floats, or that fades out without telling its place', () => {
  draw(812, 0);
  tell(shows, isIOS ? { screenY: 0, height: 0 } : { screenY: 812, height: -24 });
  expect(roomIn('room')).toBe(0);
});

test('what opens as the keyboard goes leaves no room for it; one that stays gets its room', () => {
  jest.useFakeTimers();
  const wait = () => act(() => jest.advanceTimersByTime(1000));
  tell('keyboardDidShow', {});
  // An iPhone reports that the keyboard closes when it starts, and again when it is closed.
  if (isIOS) tell(hides, {});
  draw();
  expect(roomIn('room')).toBe(0);
  tell('keyboardDidHide', {});
  wait();
  expect(roomIn('room')).toBe(0);
  screen.unmount();
  tell('keyboardDidShow', {});
  draw();
  wait();
  expect(roomIn('room')).toBe(290);
  tell('keyboardDidHide', {});
  jest.useRealTimers();
});

if (!isIOS) {
  test('the lower one of two apps on the screen measures from its own edge', () => {
    draw(400, 24);
    tell(shows, {});
    expect(roomIn('room')).toBe(290);
  });
}

test('a page keeps its place while something is typed into the popup above it', () => {
  const drawn = (popup: boolean) => (
    <Provider>
      <PageAboveKeyboard>
        <Scroll />
      </PageAboveKeyboard>
      <Modal visible={popup}>
        <Inset of="popup" />
      </Modal>
    </Provider>
  );
  const told = () =>
    screen.getAllByText(/below/, { includeHiddenElements: true }).map(text => text.props.children);
  render(drawn(true));
  tell(shows, {});
  expect(told()).toEqual(['page: 24 below', 'popup: 0 below']);
  tell(hides, {});
  screen.rerender(drawn(false));
  tell(shows, {});
  expect(told()).toEqual(['page: 0 below']);
});
