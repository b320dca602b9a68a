import { createDecipheriv } from 'node:crypto';
import { PermissionsAndroid } from 'react-native';
import {
  byKey,
  changeDX,
  checkPermisssion,
  combineObjIntoAnArray,
  compare,
  deepClone,
  encryptionPwd,
  formatPrice,
  getIntFilterPX,
  getMsgInfo,
  getMsgInfoNew,
  tipText,
  validateIdCard,
  verifyExtent,
} from './CommonUtils';
import { settings } from './settings';
import { setUserInfo } from './store';

test.each([
  [0, '零元整'],
  [10, '壹拾元整'],
  [1001, '壹仟零壹元整'],
  [2030, '贰仟零叁拾元整'],
  [10_000, '壹万元整'],
  [10_100, '壹万零壹佰元整'],
  [100_000, '壹拾万元整'],
  [1_050_000, '壹佰零伍万元整'],
  [100_000_001, '壹亿零壹元整'],
  [0.5, '伍角'],
  [2.01, '贰元壹分'],
  [8.11, '捌元壹角壹分'],
  [7.1 + 0.93, '捌元叁分'],
  [12.999, '壹拾贰元玖角玖分'],
  [1234567.89, '壹佰贰拾叁万肆仟伍佰陆拾柒元捌角玖分'],
  [-12.3, '欠壹拾贰元叁角'],
])('changeDX: writes %p as %s', (amount, text) => {
  expect(changeDX(amount)).toBe(text);
});

test('validateIdCard: refuses wrong regions, dates and check digits', () => {
  const good = ['11010519491231002X', '440524188001010014'];
  const bad = [
    '11010519491231002x',
    '110105194912310021',
    '100105194912310028',
    '110105194902300020',
    '110105299912310020',
    '1101051949123100',
    11010519491231002,
  ];
  expect(good.filter(text => !validateIdCard(text))).toEqual([]);
  expect(bad.filter(validateIdCard)).toEqual([]);
});

test('formatPrice, getIntFilterPX: format a price, and convert "12px" to 12', () => {
  expect([0, undefined, 12.5, 5].map(price => formatPrice(price))).toEqual([
    '0',
    '0',
    '12.50',
    '5.00',
  ]);
  expect([formatPrice(5, 0), formatPrice(1.23456, 3)]).toEqual(['5.00', '1.235']);
  expect(['12px', '1.5px', '0px', 'px', '0', '12'].map(getIntFilterPX)).toEqual([
    12,
    1.5,
    0,
    'px',
    0,
    '12',
  ]);
});

test('deepClone: omits the skipped keys on all levels', () => {
  const date = new Date();
  const order = { date, lines: [{ id: 1, child: [2] }], child: 3 };
  const copy = deepClone(order, ['child']);
  expect(copy).toEqual({ date, lines: [{ id: 1 }] });
  expect(copy.date).toBe(date);
  expect(copy.lines).not.toBe(order.lines);
  expect(deepClone(5)).toEqual({});
});

test.each([
  [{ a: 1, b: [1, { c: 2 }] }, { b: [1, { c: 2 }], a: 1 }, true],
  [{ a: [1, 2] }, { a: [2, 1] }, false],
  [{ a: 1 }, { a: '1' }, false],
  [{ a: 1 }, { b: 1 }, false],
  [{ a: 1 }, { a: 1, b: 2 }, false],
  [[1], [1], false],
])('compare: %j and %j: %p', (first, second, same) => {
  expect(compare(first, second)).toBe(same);
});

test('combineObjIntoAnArray: groups lines by product group, numbers before letters', () => {
  const lines = ['b', '2', '1', '2'].map((productGroup, id) => ({ productGroup, id }));
  const groups = combineObjIntoAnArray(lines);
  expect(groups.map(({ productGroup, id, child }) => [productGroup, id, child.length])).toEqual([
    ['1', 2, 1],
    ['2', 1, 2],
    ['b', 0, 1],
  ]);
  expect(lines).toMatchObject([true, true, true, false].map(isActive => ({ isActive })));
});

test('encryptionPwd: returns a text that the back end can decrypt, and that contains no slash', () => {
  const texts = Array.from({ length: 40 }, (_, index) => `密码 Pass_${index}`);
  const encrypted = texts.map(encryptionPwd);
  expect(encrypted.join('')).toMatch(/^[\w+=]*_[\w+=]*$/);
  const key = Buffer.from(settings.passwordKey);
  const read = (text: string) => {
    const cipher = createDecipheriv('aes-128-ecb', key, null);
    return cipher.update(text.replaceAll('_', '/'), 'base64', 'utf8') + cipher.final('utf8');
  };
  expect(encrypted.map(read)).toEqual(texts);
});

test('getMsgInfo, verifyExtent: read tips and menu rights from the session', () => {
  expect([getMsgInfo(1), getMsgInfoNew('A'), verifyExtent({ url: 'OrderList' })]).toEqual([
    undefined,
    undefined,
    false,
  ]);
  const message = { id: 1, msgCode: 'A', msgDesc: '一</br>二' };
  const entries = [{ id: 2, sourceName: '订单', url: 'OrderList?type=1' }, { id: 3 }];
  const menu = [
    { id: 1, level: '0', subMenuList: entries },
    { id: 4, level: 1, subMenuList: [{ id: 5, sourceName: '门店' }] },
  ];
  setUserInfo({ msgList: { list: [message] }, controlMenu: { list: menu } });
  expect(getMsgInfo('1')).toEqual(['一', '二']);
  expect(getMsgInfoNew('A')).toEqual(message);
  expect(tipText(message)).toBe('一\n二');
  const entriesToCheck = [
    { url: 'OrderList' },
    { sourceName: '订单' },
    { url: 'None' },
    { sourceName: '门店' },
    {},
  ];
  expect(entriesToCheck.map(verifyExtent)).toEqual([true, true, false, false, false]);
});

test('checkPermisssion: checks a permission without asking for it', async () => {
  const check = jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
  expect(await checkPermisssion('CAMERA')).toBe(false);
  expect(check).toHaveBeenCalledWith('android.permission.CAMERA');
});

test('byKey: finds keys that are numbers or texts', () => {
  const rows: { id?: number | string }[] = [{}, { id: '7' }, { id: 8 }];
  expect([7, '8', undefined, 9].map(key => byKey(rows, key, 'id'))).toEqual([
    { id: '7' },
    { id: 8 },
    undefined,
    undefined,
  ]);
});
