import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Keyboard } from 'react-native';
import { Text } from '../controls';
import { isIOS } from '../PlatformFlags';
import { Modal, Provider, Toast } from '.';

const draw = (...popups: string[]) => (
  <Provider>
    <Text>page</Text>
    {popups.map(name => (
      <Modal key={name} visible title={name}>
        <Text>{name}</Text>
      </Modal>
    ))}
  </Provider>
);
const readableTexts = () => screen.queryAllByText(/./).map(text => text.props.children);

test('Modal: screen readers announce the uppermost popup and skip everything below', () => {
  const announced = jest
    .spyOn(AccessibilityInfo, isIOS ? 'sendAccessibilityEvent' : 'announceForAccessibility')
    .mockImplementation(() => {});
  render(draw());
  expect(readableTexts()).toEqual(['page']);
  screen.rerender(draw('stores'));
  expect(readableTexts()).toEqual(['stores']);
  screen.rerender(draw('stores', 'notice'));
  expect(readableTexts()).toEqual(['notice']);
  expect(announced.mock.calls).toEqual(
    isIOS
      ? [
          [expect.anything(), 'focus'],
          [expect.anything(), 'focus'],
        ]
      : [['stores'], ['notice']],
  );
  screen.rerender(draw('stores'));
  expect(readableTexts()).toEqual(['stores']);
  screen.rerender(draw());
  expect(readableTexts()).toEqual(['page']);
});

test("Modal: closes the keyboard when it opens, which a toast doesn't", () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  render(draw());
  act(() => void Toast.info('已保存'));
  expect(dismiss).not.toHaveBeenCalled();
  screen.rerender(draw('stores'));
  expect(dismiss).toHaveBeenCalledTimes(1);
  screen.rerender(draw('stores'));
  expect(dismiss).toHaveBeenCalledTimes(1);
  act(() => Toast.removeAll());
});
