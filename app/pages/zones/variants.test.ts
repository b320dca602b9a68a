import { changedVariant, choicesOf, variantsIn } from './variants';

const variants = variantsIn({ 11: '258升,灰', 12: '330升,白', 13: '330升,灰', 14: '415升,黑' });
const [first] = variants;

test('each attribute offers every value once, in the order of the variants', () => {
  expect(choicesOf(variants)).toEqual([
    ['258升', '330升', '415升'],
    ['灰', '白', '黑'],
  ]);
  expect(choicesOf(variantsIn())).toEqual([]);
});

test.each([
  ['what else was chosen stays', 0, '330升', '13'],
  ['where there is none like that, the value counts', 0, '415升', '14'],
  ['the same again', 1, '灰', '11'],
])('%s', (_, place, value, id) => {
  expect(first && changedVariant(variants, first, place, value).id).toBe(id);
});
