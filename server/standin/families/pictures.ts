import { readFileSync } from 'node:fs';
import path from 'node:path';
import { type Ask, mainOpen } from '../kit';
import { picture, svg, text } from '../picture';
import type { Product } from '../world/products';

const shapes: Record<Product['picture'], (paint: string) => string> = {
  fridge: paint => `
    <rect x="110" y="40" width="180" height="320" rx="8" fill="${paint}" stroke="#9aa5a5"/>
    <path d="M200 40V250M110 250H290" stroke="#9aa5a5" stroke-width="3"/>
    <path d="M192 110V190M208 110V190M170 270H230" stroke="#d6dddd" stroke-width="5"/>`,
  freezer: paint => `
    <rect x="70" y="110" width="260" height="180" rx="10" fill="${paint}" stroke="#9aa5a5"/>
    <path d="M70 150H330M180 132H220" stroke="#9aa5a5" stroke-width="4"/>`,
  washer: paint => `
    <rect x="90" y="70" width="220" height="260" rx="10" fill="${paint}" stroke="#9aa5a5"/>
    <circle cx="200" cy="215" r="78" fill="#dfe6e8" stroke="#9aa5a5" stroke-width="8"/>
    <circle cx="200" cy="215" r="52" fill="#7f97a3"/>
    <path d="M105 108H230" stroke="#9aa5a5" stroke-width="4"/><circle cx="275" cy="102" r="14" fill="#dfe6e8"/>`,
  conditioner: paint => `
    <rect x="40" y="130" width="320" height="100" rx="14" fill="${paint}" stroke="#9aa5a5"/>
    <path d="M60 205H340" stroke="#9aa5a5" stroke-width="5"/>
    <path d="M110 250Q100 275 115 295M200 250Q190 275 205 295M290 250Q280 275 295 295" fill="none" stroke="#8fd0cd" stroke-width="5"/>`,
  tv: paint => `
    <rect x="30" y="90" width="340" height="200" rx="6" fill="${paint}" stroke="#333"/>
    <rect x="40" y="100" width="320" height="180" fill="url(#sky)"/>
    <path d="M40 280L140 180L200 235L270 165L360 260V280Z" fill="#00AAA6" opacity=".55"/>
    <path d="M150 310H250" stroke="#666" stroke-width="8"/>`,
};

const sky =
  '<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="#173a55"/><stop offset="1" stop-color="#78c6d6"/></linearGradient></defs>';

const banners: Record<string, [ground: string, words: string]> = {
  spring: ['#00AAA6', '开门红 提货季'],
  fridges: ['#3a6ea5', '大容量冰箱 新品上市'],
  service: ['#c8763d', '澜岳服务 全程无忧'],
};

function productPicture({ world, fields }: Ask<unknown>) {
  const asked = `${fields.productId || fields.pictureName || ''}`.replace(/\D/g, '');
  const product = world.products.find(({ id, model }) =>
    asked ? `${id}` === asked : model === fields.model,
  );
  if (!product) return picture(svg(400, 400, '#f4f6f6', text('暂无图片', 30, '#a9b5b5')));
  return picture(svg(400, 400, '#ffffff', sky + shapes[product.picture](product.paint)));
}

/** Where the one film lies that every product has to share. */
export const film = ({ origin }: Pick<Ask<unknown>, 'origin'>) =>
  `${origin}/kdvapi/gallery/film.webm`;

export const pictureFamily = mainOpen({
  'GET /gallery/film.webm': () =>
    new Response(readFileSync(path.join(__dirname, '../product.webm')), {
      headers: { 'content-type': 'video/webm', 'cache-control': 'max-age=3600' },
    }),
  'GET /product/pic.nd': productPicture,
  'GET /product/viewImg.api': productPicture,
  'GET /gallery/{name}.svg': ({ fields }) => {
    const [ground, words] = banners[fields.name] ?? ['#00AAA6', '澜岳'];
    const light = '<circle cx="620" cy="40" r="170" fill="#fff" opacity=".12"/>';
    return picture(svg(702, 280, ground, light + text(words, 44, '#fff')));
  },
});
