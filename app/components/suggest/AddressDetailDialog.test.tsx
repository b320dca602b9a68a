import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { backend, signIn } from '../../../test/backend';
import { Provider } from '../../core/kit/Provider';
import { AddressDetailDialog } from './AddressDetailDialog';

const laoshan = '370212000000';

test('AddressDetailDialog: shows places for the latest text', async () => {
  const standin = backend();
  await signIn(standin);
  const onChange = jest.fn();
  const dialog = (searchstr: string) => (
    <AddressDetailDialog isShow params={{ searchstr, region: laoshan }} onChange={onChange} />
  );
  const { rerender } = render(dialog('云岭路'), { wrapper: Provider });
  expect(screen.getByText('暂无查询数据')).toBeTruthy();

  standin.faults.add({ on: 'aMapV5Placeext', delay: 60, times: 1 });
  rerender(dialog('云岭路1'));
  rerender(dialog('云岭路18'));
  fireEvent.press(await screen.findByText('云岭路18（中韩街道）'));
  await act(() => new Promise(done => setTimeout(done, 100)));
  expect(screen.queryByText('云岭路1（中韩街道）')).not.toBeOnTheScreen();

  const chosenAddress = '云岭路18（中韩街道）';
  expect(onChange.mock.calls).toEqual([
    ['云岭路18', false, true],
    [chosenAddress, true],
    [chosenAddress, true, true],
  ]);
  const requestCount = standin.sent('aMapV5Placeext').length;
  rerender(dialog(chosenAddress));
  expect(standin.sent('aMapV5Placeext')).toHaveLength(requestCount);
});

test("AddressDetailDialog: reports an address as inside the region if it can't be checked", async () => {
  const standin = backend();
  await signIn(standin);
  const onChange = jest.fn();
  standin.faults.add({ on: 'aMapV5Placeext', refuse: '系统繁忙' });
  render(
    <AddressDetailDialog
      isShow
      params={{ searchstr: '村东头第一家', region: laoshan }}
      onChange={onChange}
    />,
    { wrapper: Provider },
  );
  await act(() => new Promise(done => setTimeout(done, 20)));
  expect(onChange.mock.calls).toEqual([['村东头第一家', false, true]]);
});
