import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { backend, signIn } from '../../../test/backend';
import { Provider } from '../../core/kit/Provider';
import { HotSearch } from '../../library/HotSearch';
import { SelectContact } from '../../library/SelectContact';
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

test('SelectContact: reports the first contact without a tap', async () => {
  const standin = backend();
  await signIn(standin);
  const onChange = jest.fn();
  const [address] = standin.world.addresses;
  render(<SelectContact isShow params={{ id: address?.id }} onChange={onChange} />, {
    wrapper: Provider,
  });
  await screen.findByText(address?.contactPerson ?? '');
  expect(onChange.mock.calls).toEqual([
    [expect.objectContaining({ contact: address?.contactPerson }), true],
  ]);
});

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
  expect(onChange.mock.calls.slice(1)).toEqual([
    [supplier, true],
    [supplier, true],
  ]);
});
