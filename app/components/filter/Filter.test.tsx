/*
 * Tests the filter drawer from the outside: taps and typed text go in, and the values that reach
 * `onOk` are checked. `askOptions` is mocked, and each request stays open until the test answers
 * or fails it, so answers can arrive late or in the wrong order. The clock is fake and only moves
 * when a test advances it, which `press` does before each tap.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from '../../core/kit/Provider';
import { askOptions } from './askOptions';
import { Filter } from './Filter';
import type { FilterField } from './fields';

jest.mock('./askOptions');

/**
 * `shop` depends on `orgId`: `nextRequestKey` names the field to load next, and `params` fills the
 * request's `orgId` from the field with that key.
 */
const fields: FilterField[] = [
  {
    key: 'orgId',
    name: '销售组织',
    type: 'radio',
    data: [
      { key: 1, name: '华东' },
      { key: 2, name: '华南' },
    ],
    lv2Obj: { type: 'kdv' },
    nextRequestKey: ['shop'],
  },
  {
    key: 'shop',
    name: '门店',
    type: 'check',
    requestObj: { type: 'kdv', url: 'shops', resType: 1, params: { orgId: 'orgId' } },
  },
  { key: 'code', name: '单号', type: 'input' },
];

/** Returns the requests, which the test answers itself. */
function mockBackEnd() {
  const requests: {
    terms: unknown;
    answer: (...names: string[]) => Promise<void>;
    fail(): Promise<void>;
  }[] = [];
  jest.mocked(askOptions).mockImplementation(
    (_, terms) =>
      new Promise((resolve, reject) => {
        // Requests are kept in the order of the calls, so `requests[1]` is the second one.
        requests.push({
          terms,
          // Must be awaited, so that the renders after the answer are done. Each name is also the
          // code, which is why the chosen shop has the key "东店" in the result.
          answer: (...names) =>
            act(async () => resolve({ code: 0, data: names.map(name => ({ code: name, name })) })),
          fail: () => act(async () => reject(new Error('网络异常'))),
        });
      }),
  );
  return requests;
}

beforeEach(() => jest.useFakeTimers());

/** Waits first, because two taps within 100 ms count as one. */
function press(name: string | RegExp, by: 'text' | 'label' = 'text') {
  act(() => jest.advanceTimersByTime(200));
  fireEvent.press(by === 'text' ? screen.getByText(name) : screen.getByLabelText(name));
}

test('Filter: loads options for the latest choice, and again after a failure', async () => {
  const onOk = jest.fn();
  const requests = mockBackEnd();
  render(<Filter visible dataArr={fields} onOk={onOk} onClose={() => {}} />, { wrapper: Provider });

  // Without an organisation, the shop field asks for one and sends no request; the list of terms
  // below would otherwise have a third entry.
  press('门店');
  expect(screen.getByText('请先选择 销售组织')).toBeTruthy();

  press('华东');
  press('华南');
  expect(requests.map(request => request.terms)).toEqual([{ orgId: '1' }, { orgId: '2' }]);
  // The newer request is answered first. The late answer to the older one must be dropped, or a
  // shop of 华东 would appear under 华南.
  await requests[1]?.answer('南店');
  await requests[0]?.answer('东店');
  expect(screen.queryByText('东店')).not.toBeOnTheScreen();
  press('南店');

  // A new choice must remove the loaded shops at once, before its own request is answered.
  press('华东');
  expect(screen.queryByText('南店')).not.toBeOnTheScreen();
  // Request 2 fails, and the tap on the retry message creates request 3.
  await requests[2]?.fail();
  press(/点击重试/);
  await requests[3]?.answer('东店');
  press('东店');
  fireEvent.changeText(screen.getByLabelText('单号'), 'X1');
  press('确定');
  expect(onOk).toHaveBeenCalledWith({
    orgId: [expect.objectContaining({ key: 1 })],
    shop: [expect.objectContaining({ key: '东店' })],
    code: 'X1',
  });
});

test('Filter: a search in a long list keeps the chosen options', async () => {
  const onOk = jest.fn();
  const requests = mockBackEnd();
  const shops: FilterField = {
    ...(fields[1] as FilterField),
    lv2Obj: { isHotSearch: true, searchParam: 'like' },
    data: [{ key: 'A', name: '甲店', value: true }],
  };
  // Fifty options are enough for a sheet with a search box. This field has no `requestObj`, so the
  // search has to work on the given list.
  const towns = Array.from({ length: 50 }, (_, key) => ({ key, name: `第${key}镇` }));
  const town: FilterField = { key: 'town', name: '乡镇', type: 'radio', data: towns };
  render(<Filter visible dataArr={[shops, town]} onOk={onOk} onClose={() => {}} />, {
    wrapper: Provider,
  });
  const type = (text: string) =>
    fireEvent.changeText(screen.getByPlaceholderText('请输入关键字'), text);

  press('门店');
  type('乙');
  // This drawer has no `orgId` field, so the parameter keeps its literal text. `searchParam` names
  // the term that carries the typed text.
  expect(requests[0]?.terms).toEqual({ orgId: 'orgId', like: '乙' });
  await requests[0]?.answer('乙店');
  press('乙店');
  press('关闭', 'label');
  press('乡镇');
  type('第42');
  press('第42镇');
  press('确定');
  const names = (entry: { name: string }[]) => entry.map(option => option.name);
  const [{ shop, town: chosen }] = onOk.mock.calls[0];
  // The answer to the search held only 乙店, yet 甲店 must stay chosen.
  expect([names(shop), names(chosen)]).toEqual([['甲店', '乙店'], ['第42镇']]);
});

test('Filter: keeps the entered values until `dataArr` changes', () => {
  const onOk = jest.fn();
  const drawer = (visible: boolean, dataArr: FilterField[]) => (
    <Filter visible={visible} dataArr={dataArr} onOk={onOk} onClose={() => {}} />
  );
  const { rerender } = render(drawer(true, fields), { wrapper: Provider });
  fireEvent.changeText(screen.getByLabelText('单号'), 'X1');
  // Closing and reopening with the same array must keep the typed code.
  rerender(drawer(false, fields));
  rerender(drawer(true, fields));
  press('确定');
  expect(onOk).toHaveBeenLastCalledWith(expect.objectContaining({ code: 'X1' }));
  // The copy holds the same fields, but a new array is enough to reset the drawer.
  rerender(drawer(true, [...fields]));
  press('确定');
  expect(onOk).toHaveBeenLastCalledWith(expect.objectContaining({ code: '' }));
});
