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
const read = () => screen.queryAllByText(/./).map(text => text.props.children);

test('the uppermost popup is read out as it opens, and nothing under it can be', () => {
  const said = jest
    .spyOn(AccessibilityInfo, isIOS ? 'sendAccessibilityEvent' : 'announceForAccessibility')
    .mockImplementation(() => {});
  render(draw());
  expect(read()).toEqual(['page']);
  screen.rerender(draw('stores'));
  expect(read()).toEqual(['stores']);
  screen.rerender(draw('stores', 'notice'));
  expect(read()).toEqual(['notice']);
  expect(said.mock.calls).toEqual(
    isIOS
      ? [
          [expect.anything(), 'focus'],
          [expect.anything(), 'focus'],
        ]
      : [['stores'], ['notice']],
  );
  screen.rerender(draw('stores'));
  expect(read()).toEqual(['stores']);
  screen.rerender(draw());
  expect(read()).toEqual(['page']);
});

test('a popup puts the keyboard of what lies under it away; a message leaves it', () => {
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
