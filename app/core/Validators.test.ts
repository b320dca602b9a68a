import {
  checkEmail,
  checkPhone,
  isAssetTypeAnImage,
  isEmpty,
  passwordValidate,
  passwordValidate2,
  valiTax,
} from './Validators';

test.each<[(text: string) => boolean, string[], string[]]>([
  [
    checkEmail,
    ['', 'a.b@c.com', 'a_b@c.d.com', 'a@b.c.cn', '1|2@b.io'],
    ['a..b@c.com', 'a-b@c.com', 'a@b.info', 'a@b', '_a@b.com', 'a@b.com ', 'a@@b.com'],
  ],
  [
    checkPhone,
    ['13800138000'],
    ['', '1380013800', '+8613800138000', '23800138000', '13800138000\n'],
  ],
  [isEmpty, ['   ', 'ab_1', 'ab 1'], ['', '中文', 'a-b']],
  [
    valiTax,
    ['A'.repeat(15), '1'.repeat(18), 'z'.repeat(20)],
    ['', '1'.repeat(16), '1'.repeat(19), `-${'1'.repeat(14)}`],
  ],
  [isAssetTypeAnImage, ['a.PNG', 'a.jpg.zip', '/x/y.svg?z'], ['a.Png', 'jpg', '']],
])('validators: %p accepts only valid texts', (check, good, bad) => {
  expect(good.filter(text => !check(text))).toEqual([]);
  expect(bad.filter(text => check(text))).toEqual([]);
});

test('passwordValidate, passwordValidate2: return a message if the length is wrong', () => {
  const lengths = [6, 7, 8, 20, 21].map(length => 'x'.repeat(length));
  const rule = '密码至少8位，不能超过20位';
  expect(lengths.map(passwordValidate)).toEqual([rule, rule, '', '', rule]);
  expect(lengths.map(passwordValidate2)).toEqual(['密码至少7位', '', '', '', '']);
  expect(passwordValidate('1234\n5678')).toBe(rule);
});
