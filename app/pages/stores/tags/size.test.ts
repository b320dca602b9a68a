import type { TagSize } from '../../../api/records/priceTags';
import { sizeLine } from './size';

test.each<[string, string | undefined, string | undefined, string | undefined]>([
  ['大3:2 长60cm 宽40cm', 'big', '600x400mm', '3:2'],
  ['小 长10.5cm 宽7.4cm', 'samll', '105x74mm', undefined],
  ['中A4 长cm 宽cm', 'mid', '297mm', 'A4'],
  ['', 'mid', '', 'A4'],
  ['', undefined, undefined, undefined],
])('sizeLine: returns "%s"', (line, templateFormat, templateValue, templateRatio) => {
  const tag: TagSize = { templateFormat, templateValue, templateRatio };
  expect(sizeLine(tag)).toBe(line);
});
