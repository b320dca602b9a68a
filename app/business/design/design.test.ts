import { linkTarget } from './links';
import { templatesFiltered } from './relations';
import { getStyles } from './styles';
import type { DesignBlock, Settings } from './types';

const record = { id: 5 };
const relations = [
  { type: 1, data: '1001_7_A1' },
  { type: 2, data: '43001' },
  { type: 3, data: '开门红' },
  { type: 7, data: '502' },
];
const block = (component: string, data: Settings): DesignBlock => ({
  component,
  content: { data },
});
const isShown = (component: string, data: Settings, list = [{ id: 5, relations }]) =>
  !!templatesFiltered(block(component, data), record, list);

const allowedLink = { pageType: '3', value: '开门红' };
const forbiddenLink = { pageType: '3', value: '别人的' };

test.each<[string, Settings, boolean]>([
  ['image', {}, true],
  ['image', { url: {} }, true],
  ['image', { url: allowedLink }, true],
  ['image', { url: forbiddenLink }, false],
  ['title', { url: { pageType: '9', value: '1' } }, false],
  ['text', { url: { pageType: 3 as never, value: '开门红' } }, false],
  ['tabs', { items: [{ id: 1 }, { id: 502 }] }, true],
  ['tabs', { items: [{ id: 1 }] }, false],
  ['tabs', {}, false],
  ['swiper', { items: [{ url: forbiddenLink }, {}] }, true],
  ['swiper', { items: [{ url: { pageType: '3' } }, { url: { value: '开门红' } }] }, false],
  ['navigationBar', { items: [{ url: { value: '开门红' } }] }, true],
  ['navigationBar', { items: [{ url: forbiddenLink }] }, false],
  ['thermalZone', { coordinates: [] }, true],
  ['thermalZone', {}, false],
  ['thermalZone', { coordinates: [null, { url: forbiddenLink }] }, false],
  ['thermalZone', { coordinates: [{ url: forbiddenLink }, { x: 1 }] }, true],
  ['goodsCard', { items: [{ id: 1001, orgId: '07', orgCode: 'A1' }] }, false],
  ['video', {}, true],
])('templatesFiltered: a "%s" block with %j is visible: %s', (component, data, expected) => {
  expect(isShown(component, data)).toBe(expected);
});

test('templatesFiltered: keeps only products that the dealer may buy', () => {
  const items = [
    { id: 1001, orgId: 7, orgCode: 'A1' },
    { id: 1002, orgId: 7, orgCode: 'A1' },
  ];
  const list = [{ id: 5, relations }];
  expect(templatesFiltered(block('goodsCard', { items }), record, list)?.goods).toEqual([items[0]]);
  const otherDesigns = [{ id: 6, relations }];
  expect(isShown('image', { url: allowedLink }, otherDesigns)).toBe(false);
  expect(isShown('image', {}, otherDesigns)).toBe(true);
  expect(isShown('image', {}, [])).toBe(false);
});

const productQuery = 'code=1001&orgId=7&orgCode=A%201';

test.each([
  [{ pageType: '1', query: 'https://x.example/a?b=1' }, { browse: 'https://x.example/a?b=1' }],
  [{ pageType: '7', query: 'javascript:alert("https://x")' }, undefined],
  [
    { pageType: '1', value: '1001_7_A1', query: `${productQuery}&from=page` },
    {
      route: 'GoodsDetail',
      params: { productId: '1001', orgId: '7', orgCode: 'A%201', from: 'page' },
    },
  ],
  [{ pageType: '1', query: 'code=&orgId=7&orgCode=A1' }, undefined],
  [{ pageType: '1' }, undefined],
  [
    { pageType: '2', value: '43001' },
    { route: 'Announcementdetails', params: { id: '43001' } },
  ],
  [{ pageType: 2 as never, value: '43001' }, undefined],
  [
    { pageType: '5', value: 'R1' },
    { route: 'procurement', params: { type: 'tehui', reportCode: 'R1' } },
  ],
  [
    { pageType: '7', value: '502' },
    { route: 'rt', params: { id: '502' } },
  ],
  [{ pageType: '8', value: '1' }, { refused: 'app暂无直播功能' }],
  [{ pageType: '10', value: '1' }, undefined],
  [undefined, undefined],
])('linkTarget: finds the target of %j', (link, target) => {
  expect(linkTarget(link)).toEqual(target);
});

test('getStyles: keeps only styles that phones can draw', () => {
  const items = Object.entries({
    fontSize: '12px',
    marginTop: '0',
    width: '50%',
    lineHeight: '20',
    color: '#333',
    fontWeight: '700',
  }).map(([key, value]) => ({ key, value }));
  const styled = { component: 'text', style: [{ key: 'title', items }] };
  expect(Object.assign({}, ...getStyles(styled, ['title', 'margin']))).toEqual({
    fontSize: 12,
    marginTop: 0,
    width: '50%',
    color: '#333',
  });
  expect(getStyles(styled, ['img'])).toEqual([{ flexGrow: 1 }]);
});
