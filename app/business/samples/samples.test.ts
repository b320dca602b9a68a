import dayjs from 'dayjs';
import { backend, signIn } from '../../../test/backend';
import type { SampleLine } from '../../api/records/samples';
import { settings } from '../../core/settings';
import { parseScanCode, strangeCode } from './codes';
import { sampleState } from './lines';
import { sampleStores, submitSamples } from './submit';

Object.assign(settings, {
  wechatCodes: 'https://u.wechat.example/',
  productCodes: 'https://qr.maker.example/p',
});

const label = (text: string) => `PWX${Buffer.from(text).toString('base64')}`;

test.each([
  ['the maker’s own label', label('冰箱2024050101LY7788'), 'LY7788'],
  ['one that holds too little', label('冰箱2024050101'), ''],
  ['a code of the messenger', 'https://u.wechat.example/a/b', 'https://u.wechat.example/a/b'],
  ['a code on a product', 'https://qr.maker.example/p?a1=LY1&b=2', 'LY1'],
  ['one whose code is 0', 'https://qr.maker.example/p?a1=0&b=2', 'p?a1=0&b=2'],
  ['one whose code stands second', 'https://qr.maker.example/p?b=2&a1=LY1', 'p?b=2&a1=LY1'],
  ['any other link', 'http://shop.example/x/LY2', 'LY2'],
  ['a bar code', 'LY3/4', 'LY3/4'],
])('%s', (_, scanned, code) => {
  expect(parseScanCode(scanned)).toBe(code);
});

const day = (ahead: number) => dayjs().add(ahead, 'day').format('YYYY-MM-DD');

test.each<[name: string, more: Partial<SampleLine>, mine: boolean]>([
  ['已上样', { qvzSyEndDate: day(0) }, false],
  ['待撤样', { qvzSyEndDate: day(-1) }, false],
  ['已上样', { qvzSyEndDate: day(-1) }, true],
  ['已上样', {}, false],
  ['撤样中', { qvzSyEndDate: day(-1), isYjDown: 'T' }, false],
  ['撤样失败', { storeOrderStatus: 'TJSB' }, false],
  ['上样失败', { storeOrderStatus: 'TJSB' }, true],
])('%s', (name, more, mine) => {
  const line = { workOrderDetailNo: '', modeName: '', storeOrderStatus: 'YWC', ...more };
  expect(sampleState(line, mine)[0]).toBe(name);
});

test.each([
  ['demo', '700101', 23, 24],
  ['sink', '700202', 27, 28],
])('what %s asks for is of the kind of its store', async (account, code, show, putAway) => {
  const standin = backend();
  await signIn(standin, account);
  const store = (await sampleStores()).find(({ key }) => `${key}` === code);
  if (!store) throw new Error('has no such store');
  expect(await strangeCode('LY1', 'BCD-258WLY1')).toMatch('不匹配');
  await submitSamples('show', store, [{ modeName: 'BCD-258WLY1', machineSn: 'LY20240501' }]);
  const shown = standin.world.displays[0];
  await submitSamples('putAway', store, [
    { modeName: 'BCD-258WLY1', upWorkOrderDetailNo: shown?.code },
  ]);
  expect(shown).toMatchObject({ machineSn: 'LY20240501', leaving: expect.any(String) });
  expect(standin.sent('saveSmWork').map(({ fields }) => fields.type)).toEqual([show, putAway]);
});
