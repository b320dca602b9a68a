import { act, render, screen } from '@testing-library/react-native';
import { StoreProvider } from 'easy-peasy';
import { DeviceEventEmitter, View } from 'react-native';
import { Text } from '../controls';
import { Provider } from '../kit';
import { PageAboveKeyboard } from '../kit/AboveKeyboard';
import { isIOS } from '../PlatformFlags';
import { store } from '../store';
import { Detail } from './Detail';

const frame = (makesRoom?: boolean) => (
  <Detail
    getData={async () => ({})}
    noKeyBoardHeight={makesRoom}
    render={(_data, _set, height) => <Text>{`covered: ${height}`}</Text>}
  />
);
const spacers = () =>
  screen.UNSAFE_getAllByType(View).filter(({ props }) => props.style?.height === 300).length;

test.each([
  ['alone', frame(), isIOS ? 300 : 0, isIOS ? 1 : 0],
  ['alone, with content that makes room itself', frame(true), isIOS ? 300 : 0, 0],
  ['in a page that makes room', <PageAboveKeyboard key="page">{frame()}</PageAboveKeyboard>, 0, 0],
])('Detail: makes room for the keyboard: %s', async (_, page, height, empty) => {
  render(
    <StoreProvider store={store}>
      <Provider>{page}</Provider>
    </StoreProvider>,
  );
  await screen.findByText('covered: 0');
  const endCoordinates = { screenX: 0, screenY: 512, width: 375, height: 300 };
  act(() => void DeviceEventEmitter.emit('keyboardWillShow', { duration: 0, endCoordinates }));
  expect(screen.getByText(`covered: ${height}`)).toBeTruthy();
  expect(spacers()).toBe(empty);
});
