import { View } from 'react-native';
import type { Option } from '../../../api';
import {
  askPage,
  type Field,
  FileuploadVelmora,
  pickRegion,
  regionNames,
  AtomicStyles as s,
} from '../../../ComponentLibrary';
import { whileBusy } from '../../../core/kit/whileBusy';
import { cardTerms, type Payee } from './payee';

type TextKey = Exclude<
  keyof Payee,
  'licenceExpiryDate' | 'taxType' | 'bank' | 'receiver' | 'notice' | 'type'
>;

/** A pattern, and the message for texts that don't match it. */
type TextPattern = [pattern: RegExp, refusal: string];

const chinese = /^[\u4E00-\u9FA5]+$/;
const telephone = /^(0?\d{2,3}[- ]?\d{7,8}|(1[3-9]|92|98|99|6[124-9])\d{9})$/;
const birthday = '(0\\d|1[0-2])([0-2]\\d|3[01])';
const identity = new RegExp(
  `^([1-9]\\d{7}${birthday}\\d{3}|[1-9]\\d{5}[1-9]\\d{3}${birthday}\\d{3}[\\dX])$`,
);

const textField = (key: TextKey, label: string, ...patterns: TextPattern[]): Field<Payee> => ({
  kind: 'text',
  key,
  label,
  required: `请输入${label}`,
  // The patterns refuse a number with a blank that was copied along.
  tidy: text => text.trim(),
  rules: patterns.map(([pattern, message]) => [values => !pattern.test(values[key]), message]),
});

const dateField = (key: TextKey, label: string): Field<Payee> => ({
  kind: 'date',
  key,
  label,
  required: `请选择${label}`,
});

/** A region that must be chosen down to its last level. */
const regionField = (key: 'bank' | 'receiver', label: string, levels: 2 | 3): Field<Payee> => ({
  kind: 'pick',
  key,
  label,
  required: true,
  rules: [[values => !values[key][levels === 2 ? 'city' : 'district'], `请选择${label}`]],
  text: values => regionNames(values[key], ' '),
  pick: values => pickRegion({ title: `请选择${label}`, levels, value: values[key] }),
});

interface PayeeFieldOptions {
  /** The shop's session, for its pictures. */
  shopMsid: string;
  /** Resolves with the session, which is a new one if the last has ended. */
  currentSession: () => Promise<string>;
  isLocked: boolean;
  taxTypes: () => Promise<Option[]>;
}

/** Fields for the data that the mall needs before it pays a shop. */
export function payeeFields(options: PayeeFieldOptions): Field<Payee>[] {
  const { shopMsid, currentSession, isLocked, taxTypes } = options;
  const pictureField = (key: TextKey, label: string, type = 1): Field<Payee> => ({
    kind: 'custom',
    key,
    label,
    required: `请上传${label}`,
    draw: (values, set) => (
      <View style={[s.uae, s.mr(-8), s.pb(8)]}>
        <FileuploadVelmora
          shopMsid={shopMsid}
          currentSession={currentSession}
          type={type}
          editable={!isLocked}
          paths={values[key]}
          onChange={url => set({ [key]: url })}
        />
      </View>
    ),
  });
  return [
    {
      section: '公司信息',
      ...textField(
        'fullName',
        '公司名称',
        [/^.{1,50}$/s, '公司名称不能超过50个字符'],
        [/^[\u4E00-\u9FA5()（）]+$/, '公司名称不允许输入数字、字母、特殊字符、空格等'],
      ),
    },
    textField('taxCode', '统一社会信用代码', [
      /^([A-Z\d]{15}|[A-Z\d]{18}|[A-Z\d]{20})$/,
      '统一社会信用代码应为15或者18或者20位大写字母、数字组成',
    ]),
    dateField('basicAccountOpeningCertificateStartTime', '营业执照成立日期'),
    pictureField('businessLicenseUrl', '营业执照'),
    pictureField('basicAccountOpeningCertificate', '开户证明影印件'),
    {
      section: '法人信息',
      ...textField('legalPersonName', '法人姓名', [chinese, '法人姓名只能输入中文']),
    },
    textField('legalCredentialNumber', '法人身份证号', [identity, '请输入正确的法人身份证号']),
    dateField('licenceIssDate', '身份证生效日期'),
    {
      kind: 'choice',
      key: 'licenceExpiryDate',
      label: '身份证期限',
      options: cardTerms,
      required: '请选择身份证期限',
    },
    pictureField('legalCredentialImageA', '法人身份证人像面', 5),
    pictureField('legalCredentialImageB', '法人身份证国徽面', 4),
    { section: '银行账户', ...textField('address', '注册地址') },
    textField('telephone', '注册电话', [telephone, '请输入正确的注册电话']),
    {
      kind: 'pick',
      key: 'bankId',
      label: '开户行名称',
      required: '请选择开户行名称',
      text: ({ bankId }) => bankId,
      pick: async () =>
        askPage<string>('BankBranchSearch', { shopMsid: await whileBusy(currentSession()) }),
    },
    textField('bankAccount', '银行账号'),
    regionField('bank', '银行所在地', 2),
    textField('accountHolder', '账号持有人'),
    {
      section: '开票信息',
      kind: 'choice',
      key: 'taxType',
      label: '税分类',
      options: taxTypes,
      required: '请选择税分类',
    },
    pictureField('invoiceUrl', '开票资料或发票票样'),
    {
      section: '收件信息',
      ...textField('receiverName', '收件人姓名', [chinese, '收件人姓名只能输入中文']),
    },
    textField('receiverMobile', '收件人联系电话', [telephone, '请输入正确的收件人联系电话']),
    regionField('receiver', '所在地区', 3),
    textField('receiverDetail', '详细地址'),
  ];
}
