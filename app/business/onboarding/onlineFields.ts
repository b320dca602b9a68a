import { MainApiClient as api, ask, type Option, options } from '../../api';
import type { RegisteredCompany } from '../../api/records/merchants';
import type { Field } from '../../components/screen/form/fields';
import { FileuploadRegistrate } from '../../components/upload/uploaders';
import type { UploadItem } from '../../components/upload/useUploads';
import { showFailure } from '../../core/controls/Button';
import { ShownError } from '../../core/ShownError';
import { codeField } from './codeField';
import { regionField, type WithRegions } from './regionField';

/** An application to sell online. */
export interface OnlineMerchant extends WithRegions {
  contactName: string;
  contactPhone: string;
  smsCode: string;
  customerFullName: string;
  unifiedSocialCreditCode: string;
  businessRegistrationNo: string;
  enterpriseType: string;
  registeredAddress: string;
  legalPerson: string;
  telephone: string;
  category?: Option;
  certificate: UploadItem[];
  haveStore?: Option;
  shopFullName: string;
  platform?: Option;
  storeType?: Option;
  detailedAddress: string;
  bank?: Option;
  bankAccount: string;
  applyReason: string;
}

const yesNo: Option[] = [
  { key: '1', name: '有' },
  { key: '0', name: '无' },
];
export const hasStore = ({ haveStore }: OnlineMerchant) => haveStore?.key === '1';

export const blankMerchant: OnlineMerchant = {
  contactName: '',
  contactPhone: '',
  smsCode: '',
  customerFullName: '',
  unifiedSocialCreditCode: '',
  businessRegistrationNo: '',
  enterpriseType: '',
  registeredAddress: '',
  legalPerson: '',
  telephone: '',
  certificate: [],
  haveStore: yesNo[0],
  shopFullName: '',
  regions: {},
  detailedAddress: '',
  bankAccount: '',
  applyReason: '',
};

export const sendMerchantCode = (mobilePhoneNumber: string) =>
  ask(api.shopPermission_sendCaptchaapi_POST, { mobilePhoneNumber }, { ok: [0] });

export const judgeCode = (mobilePhoneNumber: string, captcha: string) =>
  ask(api.shopPermission_judgeCaptchaapi_GET, { mobilePhoneNumber, captcha }, { ok: [0] });

/**
 * Looks up a company in the official register. If none is found, the data of the previous company is
 * cleared, but not a name that the user has typed.
 */
async function findCompany({
  unifiedSocialCreditCode: matchCreditCode,
  businessRegistrationNo: previousNumber,
}: OnlineMerchant): Promise<Partial<OnlineMerchant>> {
  const company: RegisteredCompany | undefined = await ask(
    api.distributor_getCompanyPeopleByCreditCodeapi_GET,
    { matchCreditCode },
    { ok: ({ code, data }) => Number(code) === 0 && data },
  ).catch(failure => {
    showFailure(failure);
    return previousNumber ? {} : undefined;
  });
  if (!company) return {};
  const { fullName = '', regNumber = '', companyOrgType = '', address = '' } = company;
  return {
    customerFullName: fullName,
    businessRegistrationNo: regNumber,
    enterpriseType: companyOrgType,
    registeredAddress: address,
    legalPerson: company.legalPerson ?? '',
  };
}

/** A read-only field that is filled in from the register. */
const fromRegister = (key: keyof OnlineMerchant, label: string): Field<OnlineMerchant> => ({
  kind: 'text',
  key,
  label,
  disabled: () => true,
  shown: merchant => merchant[key],
});

export const merchantFields: Field<OnlineMerchant>[] = [
  {
    kind: 'text',
    key: 'contactName',
    label: '联系人姓名',
    section: '企业信息',
    required: '请输入联系人姓名',
  },
  {
    kind: 'phone',
    key: 'contactPhone',
    label: '联系人手机号',
    max: 11,
    required: '请输入联系人手机号',
  },
  codeField('smsCode', 'contactPhone', sendMerchantCode, { required: '请输入短信验证码' }),
  { kind: 'text', key: 'customerFullName', label: '公司全称', required: '请输入公司全称' },
  {
    kind: 'text',
    key: 'unifiedSocialCreditCode',
    label: '社会统一信用码',
    max: 18,
    verify: findCompany,
    note: '输入18位信用码后，自动带出企业信息',
    required: '请输入社会统一信用码',
  },
  fromRegister('businessRegistrationNo', '工商注册号'),
  fromRegister('enterpriseType', '企业类型'),
  fromRegister('registeredAddress', '注册地址'),
  { kind: 'text', key: 'telephone', label: '注册电话', required: '请输入公司注册电话' },
  {
    kind: 'choice',
    key: 'category',
    label: '申请合作品类',
    options: () => options(api.fast_userReport_potentialSpartapi_GET),
    required: '请选择申请合作品类',
  },
  {
    kind: 'photos',
    key: 'certificate',
    label: '上传三证',
    max: 1,
    uploader: FileuploadRegistrate,
    required: '请上传三证',
  },
  {
    kind: 'chips',
    key: 'haveStore',
    label: '是否已有店铺',
    section: '店铺信息',
    options: yesNo,
    inline: true,
  },
  {
    kind: 'text',
    key: 'shopFullName',
    label: '店铺名称',
    shown: hasStore,
    required: '请输入店铺名称',
  },
  {
    kind: 'choice',
    key: 'platform',
    label: '电商平台',
    clears: ['storeType'],
    options: () =>
      options(api.distributor_findSubGroupLabelComboboxapi_GET, {
        groupPrimaryLabelId: 14169732981,
      }),
    required: '请选择电商平台',
  },
  {
    kind: 'choice',
    key: 'storeType',
    label: '店铺类型',
    options: ({ platform }) => {
      if (!platform) throw new ShownError('请选择电商平台', 'info');
      return options(api.distributor_getThirdLabelBySecondLabelapi_GET, {
        secondLabelId: platform.key,
      });
    },
    required: '请选择店铺类型',
  },
  {
    ...regionField<OnlineMerchant>([[({ regions }) => !regions.town, '请选择所在省市区县']]),
    section: '发票信息',
  },
  { kind: 'text', key: 'detailedAddress', label: '详细地址', required: '请输入详细地址' },
  fromRegister('legalPerson', '法人姓名'),
  {
    kind: 'find',
    key: 'bank',
    label: '银行名称',
    required: true,
    find: searchKeywords =>
      options(api.distributor_findBankInfoComboboxapi_GET, { searchKeywords }),
    // Banks that aren't in the list are accepted by name.
    rules: [[({ bank }) => !bank?.name.trim(), '请输入银行名称']],
  },
  { kind: 'digits', key: 'bankAccount', label: '银行账户', required: '请输入银行账户' },
  {
    kind: 'long',
    key: 'applyReason',
    label: '申请说明',
    placeholder: '请输入申请说明',
    required: '请输入申请说明',
  },
];
