import type { StatedPayee } from '../../../api/records/mall';
import { faultIn } from '../../../components/screen/check';
import { checksOf } from '../../../components/screen/form/checks';
import { cardsOf } from '../../../components/screen/form/fields';
import { payeeFields } from './fields';
import { type Payee, payeeOf, statementOf } from './payee';

const taxTypes = [{ key: 1, name: '一般纳税人' }];

const storedPayee: StatedPayee = {
  invoiceInfoMap: {
    fullName: '青岛宏远家电（集团）有限公司',
    taxCode: '91370203MA3CHONG01',
    businessLicenseUrl: 'https://mall.test/1',
    invoiceUrl: 'https://mall.test/3',
    basicAccountOpeningCertificate: 'https://mall.test/2',
    taxType: '一般纳税人',
    address: '青岛市延吉路98号',
    telephone: '0532-88886666',
    bankId: '青岛银行市南支行',
    bankAccount: '6200370203000011',
    accountHolder: '青岛宏远家电（集团）有限公司',
    province: '山东省',
    provinceId: '37',
    city: '青岛市',
    cityId: '3702',
    receiverName: '孙宏远',
    receiverMobile: '13800000021',
    receiverDetail: '延吉路98号',
    receiverProvince: '山东省',
    receiverProvinceId: '37',
    receiverCity: '青岛市',
    receiverCityId: '3702',
    receiverRegion: '市南区',
    receiverRegionId: '370202',
  },
  cpcnInfoMap: {
    legalPersonName: '孙宏远',
    legalCredentialNumber: '37020319800229001X',
    legalCredentialImageA: 'https://mall.test/4',
    legalCredentialImageB: 'https://mall.test/5',
    licenceIssDate: '20200229',
    licenceExpiryDate: '20250228',
  },
  companyAttestMap: { basicAccountOpeningCertificateStartTime: '20120305' },
  type: 2,
};
const payee = payeeOf(storedPayee, taxTypes);

test("payeeOf, statementOf: convert a shop's data to form values and back", () => {
  expect(payee).toMatchObject({
    basicAccountOpeningCertificateStartTime: '2012-03-05',
    licenceIssDate: '2020-02-29',
    licenceExpiryDate: { name: '5年' },
    taxType: taxTypes[0],
  });
  const { invoiceInfoMap, cpcnInfoMap } = storedPayee;
  expect(statementOf(payee)).toEqual({
    invoiceInfoMap: {
      ...invoiceInfoMap,
      invoiceType: '2',
      basicAccountOpeningCertificateStartTime: '20120305',
    },
    cpcnInfoMap,
    type: 2,
    isOpenAccount: 0,
  });
});

test.each([
  ['20200215', '20300215', '10年'],
  ['20200215', '99991231', '长期'],
  ['20200215', '20350215', undefined],
  // Four years aren't a valid term, although 4 is the key of "长期".
  ['20200215', '20240215', undefined],
  [undefined, '99991231', '5年'],
])(
  'payeeOf: an identity card from %s to %s is valid for %s',
  (licenceIssDate, licenceExpiryDate, name) => {
    const { licenceExpiryDate: term, ...payee } = payeeOf(
      { cpcnInfoMap: { licenceIssDate, licenceExpiryDate } as Record<string, string> },
      [],
    );
    expect(term?.name).toBe(name);
    if (!licenceIssDate || !term) return;
    const { cpcnInfoMap } = statementOf({ ...payee, licenceExpiryDate: term });
    expect(cpcnInfoMap.licenceExpiryDate).toBe(licenceExpiryDate);
  },
);

test.each<[StatedPayee, string]>([
  [{ status: 1, rejectReason: '照片不清晰' }, '正在审核过程中'],
  [{ status: '2' }, '请您根据公司资质类型如实提交'],
  [{ status: 2, cpcnStatus: 43 }, '开户处理中'],
  [{ status: 2, cpcnStatus: 40, rejectReason: '照片不清晰' }, '照片不清晰'],
  [{ status: 3 }, ''],
])('payeeOf: for %j returns a notice that contains "%s"', (answer, notice) => {
  expect(payeeOf(answer, []).notice).toContain(notice);
});

test.each<[Partial<Payee>, string | undefined]>([
  [{}, undefined],
  [{ fullName: '澜'.repeat(51) }, '公司名称不能超过50个字符'],
  [{ fullName: '宏远 家电' }, '公司名称不允许输入数字、字母、特殊字符、空格等'],
  [{ taxCode: '91370203ma3chong01' }, '统一社会信用代码应为15或者18或者20位大写字母、数字组成'],
  [{ taxCode: '91370203MA3CHONG' }, '统一社会信用代码应为15或者18或者20位大写字母、数字组成'],
  [{ legalPersonName: 'Sun' }, '法人姓名只能输入中文'],
  [{ legalCredentialNumber: '37020319800229001x' }, '请输入正确的法人身份证号'],
  [{ legalCredentialNumber: '370203800229001' }, undefined],
  [{ licenceExpiryDate: undefined, taxType: undefined }, '请选择身份证期限'],
  [{ telephone: '8888666' }, '请输入正确的注册电话'],
  [{ telephone: '010 88886666' }, undefined],
  [{ bank: { province: { key: '37', name: '山东省' } } }, '请选择银行所在地'],
  [{ taxType: undefined, invoiceUrl: '' }, '请选择税分类'],
  [{ receiver: {}, receiverDetail: '' }, '请选择所在地区'],
])('payeeFields: with %j the message is "%s"', async (changes, message) => {
  const fields = payeeFields({
    shopMsid: '',
    currentSession: async () => '',
    isLocked: false,
    taxTypes: async () => taxTypes,
  });
  const values = { ...payee, ...changes };
  expect(await faultIn(values, checksOf(cardsOf(fields, values)))).toBe(message);
});
