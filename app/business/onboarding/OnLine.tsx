import { useRef, useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import { askForm } from '../../components/screen/askForm';
import { FormScreen, MainButton } from '../../components/screen/FormScreen';
import type { Field } from '../../components/screen/form/fields';
import { Link } from '../../components/screen/Link';
import { useSteps } from '../../components/screen/useSteps';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { ShownError } from '../../core/ShownError';
import { codeField } from './codeField';
import {
  blankMerchant,
  hasStore,
  judgeCode,
  merchantFields,
  type OnlineMerchant,
  sendMerchantCode,
} from './onlineFields';

const openApplication = (id: string) => NavigationService.navigate('OnLineDetail', { id });

const apply = (merchant: OnlineMerchant): Promise<string> => {
  const { category, certificate, platform, storeType, regions, bank } = merchant;
  return ask(
    api.distributor_flowStartV2api_POST,
    {
      contactName: merchant.contactName,
      contactPhone: merchant.contactPhone,
      customerFullName: merchant.customerFullName,
      unifiedSocialCreditCode: merchant.unifiedSocialCreditCode,
      telephone: merchant.telephone,
      spartCode: category?.key,
      threeInOneAttachment: { id: certificate[0]?.id },
      shopFullName: hasStore(merchant) ? merchant.shopFullName : '',
      secondLabelId: platform?.key,
      thirdLabelId: storeType?.key,
      provinceId: regions.province?.key,
      cityId: regions.city?.key,
      countyId: regions.district?.key,
      townId: regions.town?.key,
      detailedAddress: merchant.detailedAddress,
      bankName: bank?.name,
      bankAccountVOList: [{ id: bank?.key }],
      bankAccount: merchant.bankAccount,
      applyReason: merchant.applyReason,
      legalPerson: merchant.legalPerson,
    },
    { ok: [0], otherwise: '提交失败' },
  );
};

interface Query {
  phone: string;
  code: string;
}

const queryFields: Field<Query>[] = [
  {
    kind: 'phone',
    key: 'phone',
    label: '手机号',
    max: 11,
    placeholder: '申请时填写的手机号',
    required: true,
  },
  codeField('code', 'phone', sendMerchantCode, { phoneName: '手机号' }),
];

/** Finds an application by its phone number, after checking the code that was sent there. */
async function findApplication({ phone, code }: Query): Promise<string> {
  if (!phone || !code) throw new ShownError('', 'silent');
  await judgeCode(phone, code);
  return ask(
    api.distributor_findintentionCustByContactPhoneapi_GET,
    { contactPhone: phone },
    { ok: answer => Number(answer.code) === 0 && answer.data },
  );
}

const SentPage = ({ id }: { id: string }) => (
  <View style={s.uf1}>
    <View style={[s.uf1, s.uac, s.pt(72), s.plr(24)]}>
      <IconSvg type="success" width={64} height={64} newfill={palette.accent} />
      <Text role="heading" style={[s.mt(16), s.fSize(18), s.fWeight('600'), s.color(palette.ink)]}>
        入驻申请已提交
      </Text>
      <Text style={[s.mt(8), s.fSize(14), s.lh(20), s.utxc, s.color(palette.muted)]}>
        总部审批后将生成授权书，您可以随时凭手机号查询进度
      </Text>
    </View>
    {!!id && <MainButton label="查看进度" onPress={() => openApplication(id)} />}
  </View>
);

/**
 * Lets a merchant without an account apply to sell online, or look up the state of an application.
 */
export function OnLine() {
  const [sentId, setSentId] = useState<string>();
  const step = useSteps();
  const query = useRef<Query>({ phone: '', code: '' });

  async function findProgress() {
    let id = '';
    const wasFound = await askForm('进度查询', {
      fields: queryFields,
      initial: query,
      ok: '查询',
      accept: async values => {
        id = await findApplication(values);
      },
    });
    if (wasFound) openApplication(id);
  }

  if (sentId !== undefined) return <SentPage id={sentId} />;
  return (
    <FormScreen<OnlineMerchant, string>
      initial={blankMerchant}
      fields={merchantFields}
      header={
        <View style={[s.udr, s.uac, s.ujb, s.plr(12), s.bgColor('#E6F7F6')]}>
          <Text style={[s.fSize(13), s.color(palette.body)]}>已经提交过申请？</Text>
          <Link label="进度查询" onPress={findProgress} />
        </View>
      }
      checks={[
        [
          // A correct code isn't checked again, even if the application itself fails.
          async ({ contactPhone, smsCode }) =>
            void (await step('code', { contactPhone, smsCode }, () =>
              judgeCode(contactPhone, smsCode),
            )),
          '',
        ],
      ]}
      send={apply}
      done="申请成功"
      lookAt="进度查询"
      afterwards={id => setSentId(id ?? '')}
    />
  );
}
