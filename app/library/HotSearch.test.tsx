/*
 * Signs in to a test backend, searches suppliers by a name and picks the one found.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { backend, signIn } from '../../test/backend';
import { Provider } from '../core/kit/Provider';
import { HotSearch } from './HotSearch';

test('HotSearch: finds suppliers by the typed text', async () => {
  const standin = backend();
  await signIn(standin);
  const onChange = jest.fn();
  render(
    <HotSearch
      isShow
      requestType={2}
      searchstr="济南"
      params={{ searchKeyWord: '济南' }}
      onChange={onChange}
    />,
    { wrapper: Provider },
  );
  fireEvent.press(await screen.findByText('济南会展制作有限公司'));
  const supplier = { key: 'G101', name: '济南会展制作有限公司' };
  await waitFor(() => expect(onChange).toHaveBeenCalledTimes(3));
  // The first call belongs to the search before the pick. The pick is then reported twice: at
  // once, and again when the search for the picked name answers.
  expect(onChange.mock.calls.slice(1)).toEqual([
    [supplier, true],
    [supplier, true],
  ]);
});
