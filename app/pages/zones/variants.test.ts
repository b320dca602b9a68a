import { changedVariant, choicesOf, variantsIn } from './variants';

const variants = variantsIn({ 11: '258升,灰', 12: '330升,白', 13: '330升,灰', 14: '415升,黑' });
const [first] = variants;

test('choicesOf: lists every value of an attribute once', () => {
  expect(choicesOf(variants)).toEqual([
    ['258升', '330升', '415升'],
    ['灰', '白', '黑'],
  ]);
  expect(choicesOf(variantsIn())).toEqual([]);
});

test.each([
  ['keeps the other values', 0, '330升', '13'],
  ['changes other values if no variant has them', 0, '415升', '14'],
  ['returns the same variant for the same value', 1, '灰', '11'],
])('changedVariant: %s', (_, attributeIndex, value, id) => {
  expect(first && changedVariant(variants, first, attributeIndex, value).id).toBe(id);
});
