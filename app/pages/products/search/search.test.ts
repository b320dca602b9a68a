import { AppStorage } from '../../../core/AppStorage';
import { addToHistory, clearHistory, readHistory } from './history';
import { splitAtMatch } from './splitAtMatch';

test('addToHistory: keeps the last ten different searches, the latest first', async () => {
  for (const text of 'abcdefghijk') await addToHistory(text);
  expect(await addToHistory('c')).toEqual([...'ckjihgfedb']);
  await addToHistory('C');
  expect(await readHistory()).toEqual([...'Cckjihgfed']);
  await clearHistory();
  expect(await AppStorage.getStore('historySearchText')).toBe('[]');
  await AppStorage.setStore('historySearchText', '{"no": "list"}');
  expect(await readHistory()).toEqual([]);
});

test.each([
  ['BCD-258WLY1', 'bcd', ['', 'bcd', '-258WLY1']],
  ['BCD-258WLY1', '258', ['BCD-', '258', 'WLY1']],
  ['BCD-258WLY1', '259', undefined],
])('splitAtMatch: splits %s at %s', (model, typed, parts) => {
  expect(splitAtMatch(model, typed)).toEqual(parts);
});
