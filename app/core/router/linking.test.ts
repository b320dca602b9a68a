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

test('a linked page opens above the tabs', () => {
  const [tabs, page] = stateOf('GoodsDetail?productId=1')?.routes ?? [];
  expect(tabs?.name).toBe('MainTab');
  expect(page).toMatchObject({ name: 'GoodsDetail', params: { productId: '1' } });
  expect(stateOf('MainTab')?.routes).toHaveLength(1);
});

test('a link leaves the pages alone that are open already', () => {
  const state = stateOf('GoodsDetail?productId=1');
  expect(state && getActionFromState(state, links.config)).toMatchObject({
    type: 'NAVIGATE',
    payload: { name: 'GoodsDetail', params: { productId: '1' } },
  });
});

test('no link opens a page that pays, signs or shows a given address', () => {
  expect(stateOf('PayFee?url=https://elsewhere.example')).toBeUndefined();
  expect(pathOf('PayFee', { url: 'https://pay.example?token=1' })).toBe('/PayFee');
});

test('a form of the menu opens by its address, but never filled in by a link', () => {
  expect(stateOf('Report?phone=13900000666')?.routes[1]).toEqual({ name: 'Report' });
  expect(pathOf('Report', { phone: '13900000666' })).toBe('/Report');
});

test('a tab has its own params in the address, and no callback either', () => {
  const home = { name: 'home', params: { from: 7, reload: () => {} } };
  const path = pathOf('MainTab', { screen: 'home', params: home.params }, { routes: [home] });
  expect(path).toBe('/MainTab/home?from=~7');
  expect(stateOf(path ?? '')?.routes).toMatchObject([
    { name: 'MainTab', state: { routes: [{ name: 'home', params: { from: 7 } }] } },
  ]);
});

test('a page that hands something back has the address of the one that has asked', () => {
  const form = { name: 'GoodsDetail', params: { productId: '1' } };
  const picker = { name: 'Sheet', params: { callBack: () => {} } };
  const path = links.getPathFromState?.({ routes: [form, picker] } as never, links.config);
  expect(path).toBe('/GoodsDetail?productId=1');
});

test('what is too long for an address stays out of it', () => {
  expect(pathOf('GoodsDetail', { note: 'x'.repeat(5000) })).toBe('/GoodsDetail');
});

test('an address keeps what params are, but never a callback', () => {
  const params = { id: 7, ids: ['1', '2'], title: '~订单', fresh: true, reload: () => {} };
  const endless: { self?: object } = {};
  endless.self = endless;
  const path = pathOf('GoodsDetail', { ...params, endless }) ?? '';
  expect(path).not.toContain('reload');
  const { reload, ...kept } = params;
  expect(stateOf(path)?.routes[1]?.params).toEqual(kept);
});
