import { AppStorage } from '../../../core/AppStorage';
import { forgetHistory, readHistory, remember } from './history';
import { marked } from './marked';

test('the last ten searches are kept, each once, the latest first', async () => {
  for (const text of 'abcdefghijk') await remember(text);
  expect(await remember('c')).toEqual([...'ckjihgfedb']);
  await remember('C');
  expect(await readHistory()).toEqual([...'Cckjihgfed']);
  await forgetHistory();
  expect(await AppStorage.getStore('historySearchText')).toBe('[]');
  await AppStorage.setStore('historySearchText', '{"no": "list"}');
  expect(await readHistory()).toEqual([]);
});

test.each([
  ['BCD-258WLY1', 'bcd', ['', 'bcd', '-258WLY1']],
  ['BCD-258WLY1', '258', ['BCD-', '258', 'WLY1']],
  ['BCD-258WLY1', '259', undefined],
])('%s shows where it holds %s', (model, typed, parts) => {
  expect(marked(model, typed)).toEqual(parts);
});
