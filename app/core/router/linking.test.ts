import { getActionFromState } from '@react-navigation/native';
import { linking } from './linking';

const load = async () => ({ default: () => null });
const links = linking(
  {
    GoodsDetail: { load },
    PayFee: { load, inside: true },
    Report: { load, inside: 'params' },
    Sheet: { load, path: 'sheets' },
  },
  { home: { load } },
);
const stateOf = (path: string) => links.getStateFromPath?.(path, links.config);
const pathOf = (name: string, params: object, state?: object) =>
  links.getPathFromState?.({ routes: [{ name, params, state }] } as never, links.config);

test('getStateFromPath: opens a page above the tabs', () => {
  const [tabs, page] = stateOf('GoodsDetail?productId=1')?.routes ?? [];
  expect(tabs?.name).toBe('MainTab');
  expect(page).toMatchObject({ name: 'GoodsDetail', params: { productId: '1' } });
  expect(stateOf('MainTab')?.routes).toHaveLength(1);
});

test('getStateFromPath: keeps the pages that are already open', () => {
  const state = stateOf('GoodsDetail?productId=1');
  expect(state && getActionFromState(state, links.config)).toMatchObject({
    type: 'NAVIGATE',
    payload: { name: 'GoodsDetail', params: { productId: '1' } },
  });
});

test("inside: links can't open the page", () => {
  expect(stateOf('PayFee?url=https://elsewhere.example')).toBeUndefined();
  expect(pathOf('PayFee', { url: 'https://pay.example?token=1' })).toBe('/PayFee');
});

test('inside "params": links open an empty form, but never instead of one that was opened for a record', () => {
  expect(stateOf('Report?phone=13900000666')?.routes[1]).toEqual({ name: 'Report' });
  expect(pathOf('Report', { title: '报装报修' })).toBe('/Report');
  const path = pathOf('Report', { phone: '13900000666' }) ?? '';
  expect(path).not.toContain('139');
  expect(stateOf(path)).toBeUndefined();
});

test('getPathFromState: writes the params of a tab, but no callbacks', () => {
  const home = { name: 'home', params: { from: 7, reload: () => {} } };
  const path = pathOf('MainTab', { screen: 'home', params: home.params }, { routes: [home] });
  expect(path).toBe('/MainTab/home?from=~7');
  expect(stateOf(path ?? '')?.routes).toMatchObject([
    { name: 'MainTab', state: { routes: [{ name: 'home', params: { from: 7 } }] } },
  ]);
});

test('getPathFromState: skips pages that return a value', () => {
  const form = { name: 'GoodsDetail', params: { productId: '1' } };
  const picker = { name: 'Sheet', params: { callBack: () => {} } };
  const path = links.getPathFromState?.({ routes: [form, picker] } as never, links.config);
  expect(path).toBe('/GoodsDetail?productId=1');
});

test('getPathFromState: omits params that are too long', () => {
  expect(pathOf('GoodsDetail', { note: 'x'.repeat(5000) })).toBe('/GoodsDetail');
});

test('getPathFromState: keeps the types of params, but no callbacks', () => {
  const params = { id: 7, ids: ['1', '2'], title: '~订单', fresh: true, reload: () => {} };
  const endless: { self?: object } = {};
  endless.self = endless;
  const path = pathOf('GoodsDetail', { ...params, endless }) ?? '';
  expect(path).not.toContain('reload');
  const { reload, ...paramsWithoutCallback } = params;
  expect(stateOf(path)?.routes[1]?.params).toEqual(paramsWithoutCallback);
});
