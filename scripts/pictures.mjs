// Draws the app's pictures: `node scripts/pictures.mjs [word]` writes all of them, or those whose file name
// contains the word. Small pictures have three pixels per point, large ones two.
import { mkdirSync } from 'node:fs';
import path from 'node:path';
import allIcons from '@mdi/js/commonjs/mdi.js';
import { chromium } from 'playwright-core';
import { findBrowser } from './lib/browser.mjs';

const dark = '#262626';
const teal = '#00AAA6';

/** An icon of the package `@mdi/js`, drawn in a square. */
const icon = (name, colour, x = 0, y = 0, size = 24) =>
  `<path d="${allIcons[`mdi${name}`]}" fill="${colour}" transform="translate(${x} ${y}) scale(${size / 24})"/>`;

const gradient = (id, from, to, direction = 'x2="1" y2="1"') =>
  `<linearGradient id="${id}" ${direction}><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

const drawText = (text, x, y, size, colour, attributes = '') =>
  `<text x="${x}" y="${y}" font-family="Noto Sans CJK SC, sans-serif" font-size="${size}" fill="${colour}" ${attributes}>${text}</text>`;

const fridge = `
  <ellipse cx="36" cy="80" rx="34" ry="5" fill="#0B5E5B" opacity=".12"/>
  <rect x="6" y="2" width="60" height="78" rx="5" fill="url(#door)" stroke="#B9CFD0"/>
  <path d="M36 2V80M6 46H66" stroke="#B9CFD0"/>
  <path d="M33 20V36M39 20V36M33 53V66M39 53V66" stroke="#8FB3B4" stroke-width="2" stroke-linecap="round"/>
  <rect x="14" y="12" width="11" height="16" rx="2" fill="#123C46"/>`;

const conditioner = `
  <rect x="2" y="10" width="92" height="30" rx="7" fill="url(#door)" stroke="#B7CBDD"/>
  <path d="M8 32H88" stroke="#B7CBDD"/><rect x="70" y="17" width="14" height="6" rx="2" fill="#5BA7E0"/>
  <path d="M24 48Q18 58 25 68M48 48Q42 60 49 72M72 48Q66 58 73 68" fill="none" stroke="#7FC0EE" stroke-width="3" stroke-linecap="round"/>`;

const tile = (background, title, subtitle, drawing) => `
  <defs>${gradient('ground', ...background)}${gradient('door', '#FFFFFF', '#E3EDEE')}</defs>
  <rect width="173" height="86" fill="url(#ground)"/>
  ${drawText(title, 12, 32, 16, dark, 'font-weight="700"')}${drawText(subtitle, 12, 52, 11, '#5F7476')}
  ${drawing}`;

const tab = (name, selected, outline) => ({
  [`tab/${name}`]: [24, 24, icon(outline, dark)],
  [`tab/${selected}`]: [24, 24, icon(outline.replace('Outline', ''), teal)],
});

const arrow = (colour, angle) =>
  `<path d="M5 .8 9.2 5.6H6.7V9.2H3.3V5.6H.8z" fill="${colour}" transform="rotate(${angle} 5 5)"/>`;

const counter = (name, from, to) => `
  <defs>${gradient('ground', from, to)}</defs><circle cx="14" cy="14" r="14" fill="url(#ground)"/>
  ${icon(name, '#fff', 6, 6, 16)}`;

const pictures = {
  ...tab('home', 'homed', 'HomeOutline'),
  ...tab('task', 'tasked', 'ClipboardCheckOutline'),
  ...tab('take', 'taked', 'ShoppingOutline'),
  ...tab('me', 'med', 'AccountOutline'),
  // Android shows only the outline of this icon, beside notifications.
  notification: [32, 32, '<path d="M5 2H27L30 12H2zM4 15H28V30H19V19H13V30H4z" fill="#fff"/>'],
  'tab/shop': [24, 24, icon('StorefrontOutline', dark)],

  'home/zhuangxiu': [
    50,
    50,
    `<defs>${gradient('ground', '#2FD3C6', '#009C98')}</defs>
    <circle cx="25" cy="25" r="24" fill="#fff"/><circle cx="25" cy="25" r="21.5" fill="url(#ground)"/>
    ${icon('GiftOutline', '#fff', 15.5, 9, 19)}
    ${drawText('会场', 25, 39, 9.5, '#fff', 'text-anchor="middle" font-weight="700"')}`,
  ],
  'home/msgCenter': [
    58,
    14,
    `<defs>${gradient('ink', '#F2545B', '#FF8A3D', 'x2="1"')}</defs>
    ${drawText('消息中心', 0, 12, 14, 'url(#ink)', 'font-weight="900" textLength="57" font-style="italic"')}`,
  ],
  'home/rise': [10, 10, arrow('#F53F3F', 0)],
  'home/decline': [10, 10, arrow('#00B42A', 180)],
  'home/event-times': [28, 28, counter('BullhornVariantOutline', '#FFB36B', '#FF7D3A')],
  'home/grand_total-times': [28, 28, counter('ChartTimelineVariantShimmer', '#7FB8FF', '#3D7BF7')],
  'home/salesSummaryTipBg': [
    195,
    54,
    `<path d="M68 0 76 9H187a8 8 0 0 1 8 8V46a8 8 0 0 1-8 8H8a8 8 0 0 1-8-8V17A8 8 0 0 1 8 9H60z" fill="#000" opacity=".72"/>`,
  ],
  'home/service': [
    62,
    62,
    `<defs>${gradient('ground', '#35D0C6', '#00A19D')}
      <filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feDropShadow dy="2" stdDeviation="2.5" flood-color="#006C69" flood-opacity=".3"/></filter></defs>
    <circle cx="31" cy="30" r="25" fill="url(#ground)" stroke="#fff" stroke-width="2" filter="url(#soft)"/>
    ${icon('Headset', '#fff', 20.5, 11, 21)}
    ${drawText('客服', 31, 45, 10, '#fff', 'text-anchor="middle" font-weight="700"')}`,
  ],
  'home/cart': [24, 24, icon('CartOutline', '#fff')],
  'home/conditioner': [
    173,
    86,
    tile(
      ['#EAF5FF', '#CFE7FB'],
      '空调',
      '清凉一夏',
      `<g transform="translate(86 10) scale(.82)">${conditioner}</g>`,
    ),
  ],
  'home/fridge': [
    173,
    86,
    tile(
      ['#E9F9F6', '#C9EFE9'],
      '冰箱',
      '鲜活生活',
      `<g transform="translate(104 6) scale(.88)">${fridge}</g>`,
    ),
  ],
  'home/tasks': [
    375,
    54,
    `<defs>${gradient('ground', '#00AAA6', '#33C6B4')}</defs><rect width="375" height="54" fill="url(#ground)"/>
    <circle cx="330" cy="4" r="46" fill="#fff" opacity=".1"/><circle cx="268" cy="58" r="30" fill="#fff" opacity=".08"/>`,
  ],
  '../business/notLogin/notLoginBG': [
    250,
    149,
    `<defs>${gradient('sky', '#E6F8F6', '#F7FCFC', 'x2="0" y2="1"')}${gradient('door', '#FFFFFF', '#EEF5F5')}
      ${gradient('card', '#2CCBC0', '#00A5A1')}</defs>
    <ellipse cx="125" cy="82" rx="118" ry="62" fill="url(#sky)"/>
    <ellipse cx="125" cy="138" rx="84" ry="7" fill="#CFE9E7"/>
    <path d="M62 62h126v68a6 6 0 0 1-6 6H68a6 6 0 0 1-6-6z" fill="url(#door)" stroke="#BFDCDA"/>
    <path d="M54 40h142l8 24H46z" fill="url(#card)"/>
    <path d="M46 64h26.3a13.2 12 0 0 1-26.3 0zM98.7 64H125a13.2 12 0 0 1-26.3 0zM151.3 64h26.4a13.2 12 0 0 1-26.4 0z" fill="#00A5A1"/>
    <path d="M72.3 64h26.4a13.2 12 0 0 1-26.4 0zM125 64h26.3a13.2 12 0 0 1-26.3 0zM177.7 64H204a13.2 12 0 0 1-26.3 0z" fill="#8FE3DC"/>
    <rect x="78" y="88" width="44" height="48" rx="3" fill="#DDF1EF"/><circle cx="115" cy="113" r="2.5" fill="#6CBDB8"/>
    <circle cx="158" cy="106" r="19" fill="#fff" stroke="#CBE5E3"/>${icon('LockOutline', '#00AAA6', 146, 93, 24)}
    <circle cx="34" cy="52" r="5" fill="#BDEBE6"/><circle cx="219" cy="38" r="7" fill="#D5F3F0"/><circle cx="212" cy="112" r="4" fill="#BDEBE6"/>`,
  ],
};

const browser = await chromium.launch({ executablePath: await findBrowser() });
const pages = {
  small: await browser.newPage({ deviceScaleFactor: 3 }),
  large: await browser.newPage({ deviceScaleFactor: 2 }),
};
const [filter = ''] = process.argv.slice(2);
for (const [name, [width, height, drawing]] of Object.entries(pictures)) {
  if (!name.includes(filter)) continue;
  const file = path.resolve('app/images', `${name}.png`);
  mkdirSync(path.dirname(file), { recursive: true });
  const page = width > 100 ? pages.large : pages.small;
  await page.setViewportSize({ width, height });
  await page.setContent(
    `<style>body{margin:0}svg{display:block}</style>
    <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`,
  );
  await page.screenshot({ path: file, omitBackground: true });
}
await browser.close();
