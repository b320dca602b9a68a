import { use, useRef, useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import { saveImageToAlbum } from '../../components/album';
import { Card } from '../../components/screen/Card';
import { FormScreen, MainButton } from '../../components/screen/FormScreen';
import { FullWidthImage } from '../../components/screen/FullWidthImage';
import type { Field } from '../../components/screen/form/fields';
import { LeavingGuard } from '../../components/screen/form/leaving';
import { KeptTab, TabShown } from '../../components/screen/KeptTab';
import { Link } from '../../components/screen/Link';
import { NoteBar } from '../../components/screen/NoteBar';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { askPage } from '../../core/popups/askPage';
import { ShownError } from '../../core/ShownError';
import { isMobile } from '../../core/utilities/texts';
import { codeField } from './codeField';
import {
  isFilledIn,
  type Merchant,
  type MerchantProductLine,
  newMerchant,
  registerMerchant,
  registrationProblem,
} from './merchant';
import { ProductLines } from './ProductLines';
import { regionField } from './regionField';

const findCompanies = async (word: string) => {
  const result = await ask(api.IntentionCust_callTYCnd_GET, { word });
  return (result?.items ?? []).map(({ name }: { name: string }) => ({ key: name, name }));
};

const companyFields: Field<Merchant>[] = [
  {
    kind: 'find',
    key: 'company',
    label: '公司名称',
    section: '公司信息',
    find: findCompanies,
    placeholder: '输入营业执照上的名称查询',
    required: '请选择公司营销执照的名称',
  },
  { kind: 'text', key: 'taxCode', label: '纳税人识别码', required: '请输入纳税人识别码' },
  {
    kind: 'choice',
    key: 'type',
    label: '公司类型',
    required: '请选择公司类型',
    options: [
      { key: '1', name: '有限责任公司' },
      { key: '2', name: '股份有限公司' },
      { key: '3', name: '个体工商户' },
      { key: '4', name: '其他' },
    ],
  },
  { kind: 'digits', key: 'staff', label: '员工人数', unit: '人', required: '请输入员工人数' },
  {
    kind: 'text',
    key: 'contact',
    label: '联系人姓名',
    section: '联系方式',
    required: '请输入联系人姓名',
  },
  { kind: 'phone', key: 'phone', label: '联系人手机号', required: '请输入联系人手机号' },
  codeField('code', 'phone', contactPhone =>
    ask(api.IntentionCust_sendSecurityCodend_POST, { contactPhone }),
  ),
  { ...regionField(), section: '经营情况（选填）' },
  { kind: 'text', key: 'street', label: '详细地址' },
  { kind: 'amount', key: 'capital', label: '可用资金', unit: '万元' },
  {
    kind: 'chips',
    key: 'network',
    label: '是否有销售网络',
    inline: true,
    toggle: true,
    options: [
      { key: '1', name: '有' },
      { key: '0', name: '无' },
    ],
  },
  {
    kind: 'agreement',
    key: 'agreed',
    section: '',
    label: '我已阅读并同意',
    document: { name: '《隐私协议》', open: () => askPage('Agreement', {}, 'ready') },
    required: '请阅读并同意《隐私协议》',
  },
];

interface ProductValues {
  lines: MerchantProductLine[];
}

const lineFields: Field<ProductValues>[] = [
  {
    kind: 'block',
    key: 'lines',
    section: '合作产品',
    rules: [[({ lines }) => !lines.some(isFilledIn), '请选择合作产品']],
    draw: ({ lines }, set) => (
      <ProductLines lines={lines} onChange={changed => set({ lines: changed })} />
    ),
  },
];

/**
 * Shown after the application. The merchant must save this sheet, because the application can't be
 * opened again.
 */
const Sheet = ({ url }: { url: string }) => (
  <View style={s.uf1}>
    <NoteBar>申请已提交，请保存登记表，工作人员会与您联系</NoteBar>
    <FullWidthImage url={url} />
    <MainButton
      label="保存到相册"
      onPress={() => saveImageToAlbum(url, '读取存储权限，保存登记表到本地')}
    />
  </View>
);

/**
 * Lets a merchant without an account apply to sell in a physical shop: first the company, then its
 * products.
 */
export function OffLine() {
  const [merchant, setMerchant] = useState<Merchant>();
  const [step, setStep] = useState<'company' | 'lines'>('company');
  const [sheet, setSheet] = useState('');
  const isResultUnknown = useRef(false);
  const isShown = use(TabShown);

  async function send({ lines }: ProductValues) {
    try {
      return await registerMerchant(merchant as Merchant, lines);
    } catch (failure) {
      isResultUnknown.current = !(failure instanceof ShownError);
      throw failure;
    }
  }

  if (sheet) return <Sheet url={sheet} />;
  return (
    <>
      <KeptTab shown={step === 'company'}>
        <FormScreen<Merchant>
          load={newMerchant}
          fields={companyFields}
          checks={[
            [({ phone }) => !isMobile(phone), '手机号码有误，请重填'],
            [merchant => registrationProblem(merchant), ''],
          ]}
          sendLabel="下一步"
          next={values => {
            isResultUnknown.current = false;
            setMerchant(values);
            setStep('lines');
          }}
        />
      </KeptTab>
      {isShown && step === 'lines' && <LeavingGuard ask={async () => setStep('company')} />}
      <KeptTab shown={step === 'lines'}>
        <FormScreen<ProductValues, string>
          load={async () => ({ lines: merchant?.lines ?? [] })}
          fields={lineFields}
          header={
            <Card
              title={merchant?.company?.name}
              right={<Link inline label="修改" onPress={() => setStep('company')} />}
            />
          }
          checks={[
            // A company can register only once. If the last try got no answer, it may be registered
            // already.
            [
              () =>
                isResultUnknown.current &&
                registrationProblem(merchant as Merchant, '申请已提交，无需再次提交'),
              '',
            ],
          ]}
          send={send}
          afterwards={setSheet}
          // Going back opens the company again and keeps these products.
          leaving={false}
        />
      </KeptTab>
    </>
  );
}
