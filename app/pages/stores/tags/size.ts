import type { TagSize, TagTemplate } from '../../../api/records/priceTags';

/** Each size with its fields in a template, largest first. The back end misspells some of them. */
const sizes = [
  ['supbig', '超大', 'tempsizeSupbig', 'tempsizeSupbigRatio', 'tempsizeSupbigNote'],
  ['big', '大', 'tempsizeBig', 'tempsizeBigRatio', 'tempsizeBigNote'],
  ['mid', '中', 'tempsizeMid', 'tempsizeMidRatio', 'tempsizeMidNote'],
  ['samll', '小', 'tempsizeSamll', 'sizeSamllRatio', 'sizeSamllNote'],
] as const;

/** Reads millimetres such as "600x400mm". Returns centimetres, and the name of the size. */
export function decodeTemplateSize(code?: string, text?: string) {
  if (!text) return { title: '' };
  const title = sizes.find(([size]) => size === code)?.[1] ?? '';
  const sides = text.split('mm')[0]?.split('x').map(Number) ?? [];
  const [length, width] = sides.length === 2 ? sides.map(side => side / 10) : [];
  return { title, length, width };
}

/** For instance "大3:2 长60cm 宽40cm", or an empty string if no size is chosen. */
export function sizeLine({ templateFormat, templateValue, templateRatio = '' }: TagSize) {
  const { title, length = '', width = '' } = decodeTemplateSize(templateFormat, templateValue);
  return title && `${title}${templateRatio} 长${length}cm 宽${width}cm`;
}

/** All sizes of a template. `tagSize` are the fields of a tag in that size. */
export const sizesOf = (template: TagTemplate) =>
  sizes.map(([code, title, value, ratio, note]) => ({
    ...decodeTemplateSize(code, template[value]),
    code,
    title,
    note: template[note],
    ratio: template[ratio],
    tagSize: {
      templateFormat: code,
      templateValue: template[value],
      templateRatio: template[ratio],
    },
  }));
