import { joined, phrase } from './phrases';

test.each([
  [phrase`批次${'A1'}共${0}台`, '批次A1共0台'],
  [phrase`批次${undefined}共${3}台`, ''],
  [phrase`剩余${Number(undefined)}台`, ''],
  [joined('/', 'BCD-258', '白'), 'BCD-258/白'],
  [joined('-', undefined, '13900000000'), '13900000000'],
  [joined('，', false, '', null, phrase`颜色：${'白'}`, '1级'), '颜色：白，1级'],
  [joined('-', undefined, undefined), ''],
])('phrase, joined: skip missing parts: %j', (text, expected) => {
  expect(text).toBe(expected);
});
