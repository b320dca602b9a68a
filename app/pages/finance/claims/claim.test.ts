import { bodyOf, isAmount } from './claim';
import { momentsOf } from './receipts';

test('isAmount: accepts up to two decimals, and no leading zeros', () => {
  const good = ['0', '0.00', '0.05', '3.14', '1', '12.5', '100.25'];
  const bad = ['', '00', '01', '.5', '1.', '1.234'];
  expect([...good, ...bad].filter(isAmount)).toEqual(good);
});

test('momentsOf: returns start and end of a period, with hours from 0 to 23', () => {
  jest.useFakeTimers({ now: new Date('2024-05-10T15:15:00') });
  expect(momentsOf('最近一周')).toEqual({
    tradetimeS: '2024-05-04 15:15:00',
    tradetimeE: '2024-05-10 15:15:00',
  });
  expect(momentsOf('')).toEqual({ tradetimeS: '', tradetimeE: '' });
});

test('bodyOf: contains the purpose of each line, and the pictures', () => {
  const option = (key: string) => ({ key, name: `${key}?` });
  const body = bodyOf({
    receipt: {
      id: 7,
      billno: 'SK7',
      ruvi_flowstatus: 'pos',
      claimstatus: '0',
      saleorg: { number: 'LY10' },
    },
    choices: { offices: [], groups: [], ranges: [] },
    paid: { bizdate: '2024-05-03 10:00:00', oppunit: '海岚' },
    pictures: [{ name: 'a.jpg', path: 'file://a.jpg', content: 'QUJD' }],
    lines: [
      {
        office: option('QD'),
        group: option('BX'),
        range: option('N'),
        amount: '12.5',
        seller: option('007'),
      },
    ],
  });
  expect(body).toEqual({
    header: {
      bizdate: '2024-05-03',
      noticebillid: 7,
      ruvi_registercom: 'LY10',
      e_remark: '收海岚货款',
    },
    entrys: [
      {
        ruvi_agency: 'QD',
        ruvi_e_product: 'BX',
        ruvi_debeitrange: 'N',
        e_receivableamt: '12.5',
        e_saleman: '007',
        e_remark: '收海岚货款',
      },
    ],
    attachs: [{ name: 'a.jpg', content: 'image/png;base64,QUJD' }],
  });
});
