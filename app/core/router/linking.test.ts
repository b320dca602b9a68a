import { linking } from './linking';

const load = async () => ({ default: () => null });
const links = linking(
  { GoodsDetail: { load }, PayFee: { load, inside: true }, Sheet: { load, path: 'sheets' } },
  { home: { load } },
);
const stateOf = (path: string) => links.getStateFromPath?.(path, links.config);
const pathOf = (name: string, params: object) =>
  links.getPathFromState?.({ routes: [{ name, params }] } as never, links.config);

test('a linked page opens above the tabs', () => {
  const [tabs, page] = stateOf('GoodsDetail?productId=1')?.routes ?? [];
  expect(tabs?.name).toBe('MainTab');
  expect(page).toMatchObject({ name: 'GoodsDetail', params: { productId: '1' } });
  expect(stateOf('MainTab')?.routes).toHaveLength(1);
});

test('no link opens a page that pays, signs or shows a given address', () => {
  expect(stateOf('PayFee?url=https://elsewhere.example')).toBeUndefined();
  expect(pathOf('PayFee', { url: 'https://pay.example?token=1' })).toBe('/PayFee');
});

test('an address keeps what params are, but never a callback', () => {
  const params = { id: 7, ids: ['1', '2'], title: '~订单', fresh: true, reload: () => {} };
  const path = pathOf('GoodsDetail', params) ?? '';
  expect(path).not.toContain('reload');
  const { reload, ...kept } = params;
  expect(stateOf(path)?.routes[1]?.params).toEqual(kept);
});
