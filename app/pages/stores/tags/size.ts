import type { TagSize, TagTemplate } from '../../../api/records/priceTags';

/** The sizes, the largest first, and where a template tells of each. The odd spellings are its own. */
const sizes = [
  ['supbig', '超大', 'tempsizeSupbig', 'tempsizeSupbigRatio', 'tempsizeSupbigNote'],
  ['big', '大', 'tempsizeBig', 'tempsizeBigRatio', 'tempsizeBigNote'],
  ['mid', '中', 'tempsizeMid', 'tempsizeMidRatio', 'tempsizeMidNote'],
  ['samll', '小', 'tempsizeSamll', 'sizeSamllRatio', 'sizeSamllNote'],
] as const;

/** Millimetres as "600x400mm", in centimetres and under the size's name. */
export function decodeTemplateSize(code?: string, text?: string) {
  if (!text) return { title: '' };
  const title = sizes.find(([size]) => size === code)?.[1] ?? '';
  const sides = text.split('mm')[0]?.split('x').map(Number) ?? [];
  const [length, width] = sides.length === 2 ? sides.map(side => side / 10) : [];
  return { title, length, width };
}

/** "大3:2 长60cm 宽40cm"; nothing as long as none is chosen. */
export function sizeLine({ templateFormat, templateValue, templateRatio = '' }: TagSize) {
  const { title, length = '', width = '' } = decodeTemplateSize(templateFormat, templateValue);
  return title && `${title}${templateRatio} 长${length}cm 宽${width}cm`;
}

/** The sizes that a template offers, and what a tag in each of them holds. */
export const sizesOf = (template: TagTemplate) =>
  sizes.map(([code, title, value, ratio, note]) => ({
    ...decodeTemplateSize(code, template[value]),
    code,
    title,
    note: template[note],
    ratio: template[ratio],
    sized: {
      templateFormat: code,
      templateValue: template[value],
      templateRatio: template[ratio],
    },
  }));
