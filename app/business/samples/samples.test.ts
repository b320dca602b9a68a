import dayjs from 'dayjs';
import { backend, signIn } from '../../../test/backend';
import type { SampleLine } from '../../api/records/samples';
import { settings } from '../../core/settings';
import { codeProblem, parseScanCode } from './codes';
import { sampleState } from './lines';
import { sampleStores, submitSamples } from './submit';

Object.assign(settings, {
  wechatCodes: 'https://u.wechat.example/',
  productCodes: 'https://qr.maker.example/p',
});

const label = (text: string) => `PWX${Buffer.from(text).toString('base64')}`;

test.each([
  ['a label of the maker', label('冰箱2024050101LY7788'), 'LY7788'],
  ['a label that is too short', label('冰箱2024050101'), ''],
  ['a WeChat code', 'https://u.wechat.example/a/b', 'https://u.wechat.example/a/b'],
  ['a product code', 'https://qr.maker.example/p?a1=LY1&b=2', 'LY1'],
  ['a product code of 0', 'https://qr.maker.example/p?a1=0&b=2', 'p?a1=0&b=2'],
  ['a product code behind another param', 'https://qr.maker.example/p?b=2&a1=LY1', 'p?b=2&a1=LY1'],
  ['any other link', 'http://shop.example/x/LY2', 'LY2'],
  ['a bar code', 'LY3/4', 'LY3/4'],
])('parseScanCode: %s', (_, scanned, code) => {
  expect(parseScanCode(scanned)).toBe(code);
});

const day = (ahead: number) => dayjs().add(ahead, 'day').format('YYYY-MM-DD');

test.each<[name: string, changes: Partial<SampleLine>, isOwn: boolean]>([
  ['已上样', { qvzSyEndDate: day(0) }, false],
  ['待撤样', { qvzSyEndDate: day(-1) }, false],
  ['已上样', { qvzSyEndDate: day(-1) }, true],
  ['已上样', {}, false],
  ['撤样中', { qvzSyEndDate: day(-1), isYjDown: 'T' }, false],
  ['撤样失败', { storeOrderStatus: 'TJSB' }, false],
  ['上样失败', { storeOrderStatus: 'TJSB' }, true],
])('sampleState: %s', (name, changes, isOwn) => {
  const line = { workOrderDetailNo: '', modeName: '', storeOrderStatus: 'YWC', ...changes };
  expect(sampleState(line, isOwn)[0]).toBe(name);
});

test.each([
  ['demo', '700101', 23, 24],
  ['sink', '700202', 27, 28],
])(
  'submitSamples: sends the type of work order that fits the store of the account "%s"',
  async (account, code, show, putAway) => {
    const standin = backend();
    await signIn(standin, account);
    const store = (await sampleStores()).find(({ key }) => `${key}` === code);
    if (!store) throw new Error('has no such store');
    expect(await codeProblem('LY1', 'BCD-258WLY1')).toMatch('不匹配');
    await submitSamples('show', store, [{ modeName: 'BCD-258WLY1', machineSn: 'LY20240501' }]);
    const display = standin.world.displays[0];
    await submitSamples('putAway', store, [
      { modeName: 'BCD-258WLY1', upWorkOrderDetailNo: display?.code },
    ]);
    expect(display).toMatchObject({
      machineSn: 'LY20240501',
      removalRequestedAt: expect.any(String),
    });
    expect(standin.sent('saveSmWork').map(({ fields }) => fields.type)).toEqual([show, putAway]);
  },
);
