import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from '../../core/kit';
import { isIOS } from '../../core/PlatformFlags';
import { links } from '../../platform/links';
import { NewVersion } from './NewVersion';

test('NewVersion: can be postponed on iPhones, and exits the app on Android', () => {
  const exit = jest.spyOn(links, 'exitApp').mockReturnValue(undefined);
  const close = jest.fn();
  render(
    <Provider>
      <NewVersion version="9" address="https://store.test" onClose={close} />
    </Provider>,
  );
  fireEvent.press(screen.getByText(isIOS ? '稍后' : '退出应用'));
  expect([close, exit].map(({ mock }) => mock.calls.length)).toEqual(isIOS ? [1, 0] : [0, 1]);
});
