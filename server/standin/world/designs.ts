/*
 * Builds three page descriptions from one short list of products. The same goods feed the sliders,
 * the cards and the relations, and the pages link to each other by their ids, so an id has to
 * change in all these places together.
 */
import type { Product } from './products';

/** Pages that the maker has designed for its dealers. The home tab shows "首页轮播图". */
export function designs(products: Product[], origin: string) {
  const shownProducts = products.slice(0, 6);
  const picture = (id: number) => `${origin}/kdvapi/product/viewImg.api?productId=${id}`;
  const goods = shownProducts.map(({ id, org, model, text, price }) => ({
    id,
    orgId: org.id,
    orgCode: org.code,
    src: picture(id),
    defaultImg: '',
    title: model,
    desc: text,
    price,
  }));
  // Product 12 of organisation 3 with code 118A gives "12_3_118A".
  const key = (item: (typeof goods)[0]) => `${item.id}_${item.orgId}_${item.orgCode}`;
  const margin = {
    key: 'margin',
    items: [
      { key: 'marginTop', value: '8px' },
      { key: 'marginLeft', value: '12px' },
      { key: 'marginRight', value: '12px' },
    ],
  };
  // Only the first slide has a link, since index 0 is falsy.
  const slides = ['spring', 'fridges', 'service'].map((name, index) => ({
    src: `${origin}/kdvapi/gallery/${name}.svg`,
    url: index ? undefined : { pageType: '3', value: '开门红提货季' },
  }));
  // A style that is passed in replaces the default instead of extending it, so the swiper lists
  // the margin again.
  const block = (component: string, data: object, style = [margin]) => ({
    component,
    content: { data },
    style,
  });
  const pickedProducts = [
    block('swiper', { items: slides, interval: 5000 }, [
      margin,
      { key: 'img', items: [{ key: 'height', value: '140px' }] },
    ]),
    block('title', { title: '本季主推', moreSwitch: false }),
    block('goodsSlider', { items: goods, moreImg: slides[0]?.src }),
    block('title', { title: '提货热榜', moreSwitch: false }),
    block('goodsCard', { items: goods.slice(0, 4), type: 'half', buyButton: true }),
  ];
  const linkTo = (id: number, title: string) =>
    block('title', { title, url: { pageType: '7', value: `${id}` } });
  const fridges = [
    block('goodsCard', { items: goods.slice(0, 2), type: 'full', buyButton: true }),
    linkTo(501, '回到春季提货会场'),
  ];
  // All three pages share this list, whichever goods and links their own blocks show.
  const relations = [
    ...goods.map(item => ({ type: 1, data: key(item) })),
    { type: 3, data: '开门红提货季' },
    ...[501, 503].map(id => ({ type: 7, data: `${id}` })),
  ];
  // Page 502 takes just the first picked block, so the swiper has to stay at the front.
  return [
    {
      id: 501,
      name: '春季提货会场',
      relations,
      blocks: [...pickedProducts, linkTo(503, '冰箱会场')],
    },
    { id: 502, name: '首页轮播图', relations, blocks: pickedProducts.slice(0, 1) },
    { id: 503, name: '冰箱会场', relations, blocks: fridges },
  ];
}
