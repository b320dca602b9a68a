import { readFileSync } from 'node:fs';
import path from 'node:path';
import { type Context, mainOpen } from '../kit';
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

const banners: Record<string, [background: string, words: string]> = {
  spring: ['#00AAA6', '开门红 提货季'],
  fridges: ['#3a6ea5', '大容量冰箱 新品上市'],
  service: ['#c8763d', '澜岳服务 全程无忧'],
};

/** Makes a drawing fill the box in which it is shown. */
const fillBox = (drawing: string) =>
  drawing.replace('<svg ', '<svg preserveAspectRatio="xMidYMid slice" ');

const line = (words: string, x: number, y: number, size: number, colour = '#fff') =>
  `<text x="${x}" y="${y}" font-family="sans-serif" font-weight="600" font-size="${size}" fill="${colour}">${words}</text>`;

const gradient = (from: string, to: string) =>
  `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect width="100%" height="100%" fill="url(#g)"/>`;

/** A pattern that looks like a QR code. */
const qrCode = Array.from({ length: 169 }, (_, index) => index)
  .filter(index => (index * index * 7 + index) % 5 < 2)
  .map(index => `M${39 + 14 * (index % 13)} ${39 + 14 * Math.floor(index / 13)}h14v14h-14z`)
  .join('');

/** Larger pictures that aren't part of the app. */
const largePictures: Record<string, [size: [number, number], drawing: string]> = {
  activities: [
    [355, 72],
    `${gradient('#FF8A5C', '#F2545B')}<circle cx="318" cy="10" r="58" fill="#fff" opacity=".14"/>${line('活动专区', 16, 33, 20)}${line('限时认购 · 先到先得', 16, 54, 12)}`,
  ],
  tv: [
    [174, 180],
    `${gradient('#F0EDFF', '#DCD6FB')}${line('电视', 12, 32, 16, '#262626')}${line('影院级视界', 12, 52, 11, '#6F6A8C')}${sky}<g transform="translate(14 54) scale(.37)">${shapes.tv('#20242c')}</g>`,
  ],
  service: [[375, 110], gradient('#D9F5F2', '#ffffff').replace('x2="1"', 'x2="0"')],
  notice: [
    [308, 76],
    `${gradient('#00AAA6', '#4FD6CB')}<circle cx="270" cy="20" r="52" fill="#fff" opacity=".14"/>${line('系统公告', 18, 46, 22)}`,
  ],
  'annual-report': [
    [280, 356],
    `${gradient('#0C7C86', '#12323F')}<circle cx="140" cy="120" r="76" fill="#F4C770" opacity=".9"/>${line('年度报告', 76, 132, 32, '#5C3A06')}${line('这一年，我们一起走过', 64, 238, 15)}<rect x="70" y="276" width="140" height="40" rx="20" fill="#F4C770"/>${line('立即查看', 106, 302, 17, '#5C3A06')}`,
  ],
  lading: [[260, 260], `<rect width="260" height="260" fill="#fff"/><path d="${qrCode}"/>`],
  'smart-address': [
    [302, 301],
    `<rect width="302" height="301" rx="12" fill="#fff"/>${line('复制地址，一键识别', 76, 44, 17, '#262626')}<rect x="24" y="68" width="254" height="84" rx="8" fill="#F2F6F6"/>${line('张三，13900000000，', 38, 98, 13, '#4E5969')}${line('山东省青岛市崂山区云岭路18号', 38, 124, 13, '#4E5969')}<path d="M151 162v26m-9-9 9 9 9-9" fill="none" stroke="#00AAA6" stroke-width="3"/>${line('联系人　张三', 38, 222, 13, '#262626')}${line('电话　　13900000000', 38, 246, 13, '#262626')}${line('地址　　青岛市崂山区云岭路18号', 38, 270, 13, '#262626')}`,
  ],
};

const oldMachinePictures: Record<string, Product['picture']> = {
  bx: 'fridge',
  xyj: 'washer',
  kt: 'conditioner',
  tv: 'tv',
  lgbf: 'freezer',
};

function productPicture({ world, fields }: Context<unknown>) {
  const productId = `${fields.productId || fields.pictureName || ''}`.replace(/\D/g, '');
  const product = world.products.find(({ id, model }) =>
    productId ? `${id}` === productId : model === fields.model,
  );
  if (!product) return picture(svg(400, 400, '#f4f6f6', text('暂无图片', 30, '#a9b5b5')));
  return picture(svg(400, 400, '#ffffff', sky + shapes[product.picture](product.paint)));
}

/** The address of the only video, which all products share. */
export const film = ({ origin }: Pick<Context<unknown>, 'origin'>) =>
  `${origin}/kdvapi/gallery/film.webm`;

export const pictureFamily = mainOpen({
  'GET /gallery/film.webm': () =>
    new Response(readFileSync(path.join(__dirname, '../product.webm')), {
      headers: { 'content-type': 'video/webm', 'cache-control': 'max-age=3600' },
    }),
  'GET /product/pic.nd': productPicture,
  'GET /product/viewImg.api': productPicture,
  'GET /gallery/{name}.svg': ({ fields }) => {
    const [background, words] = banners[fields.name] ?? ['#00AAA6', '澜岳'];
    const light = '<circle cx="620" cy="40" r="170" fill="#fff" opacity=".12"/>';
    return picture(fillBox(svg(702, 280, background, light + text(words, 44, '#fff'))));
  },
  'GET /gallery/old/{name}.png': ({ fields }) =>
    picture(
      svg(400, 400, 'none', sky + shapes[oldMachinePictures[fields.name] ?? 'washer']('#E7E0CF')),
    ),
  'GET /gallery/{name}.png': ({ fields }) => {
    const [size, drawing] = largePictures[fields.name] ?? [
      [400, 400],
      text('暂无图片', 30, '#a9b5b5'),
    ];
    return picture(fillBox(svg(...size, 'none', drawing)));
  },
});
