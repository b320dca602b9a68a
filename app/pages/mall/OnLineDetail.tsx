import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { MerchantApplication } from '../../api/records/merchants';
import {
  Card,
  DetailScreen,
  type Fact,
  Facts,
  joined,
  Link,
  NavigationService,
  openDocument,
  palette,
  ShownError,
  AtomicStyles as s,
  Text,
  Thumbnail,
  useParams,
} from '../../ComponentLibrary';
import { applicationSteps, mayOpenShop } from './application/progress';
import { Steps } from './application/Steps';

async function downloadLetter(url: string) {
  if (!(await openDocument(url, '授权书.pdf'))) throw new ShownError('授权书下载失败，请重试');
}

function openShop(application: MerchantApplication, navigateId: Id) {
  const { intentionCustDto = {}, intentionCust = {} } = application;
  const { id, companyFullName, mdmCode, channelShopName } = intentionCustDto;
  const { secondLabelText, thirdLabelText } = intentionCust;
  NavigationService.navigate('CreateStore', {
    id,
    navigateId,
    companyName: joined(' - ', companyFullName, mdmCode),
    storeName: channelShopName,
    platformStoreName: channelShopName,
    secondLabelText,
    thirdLabelText,
  });
}

/** The merchant's data, with the labels of the application form. */
function sectionsOf(application: MerchantApplication): [title: string, rows: Fact[]][] {
  const { intentionCustDto: intention = {}, intentionCust: merchant = {} } = application;
  const { onlineShopDto: shop = {} } = application;
  const { custInfoDto: company = {}, provinceText, cityText, countyText, townsText } = intention;
  const certificate = merchant.allCertAttach?.attachPath;
  return [
    [
      '企业信息',
      [
        ['联系人姓名', intention.contactName],
        ['联系人手机号', intention.contactPhone],
        ['公司全称', merchant.fullName],
        ['社会统一信用码', intention.taxCode],
        ['工商注册号', company.regNumber],
        ['企业类型', company.companyOrgType],
        ['注册地址', company.address],
        ['注册电话', merchant.telephone],
        ['申请合作品类', intention.spartCode],
        [
          '上传三证',
          certificate && (
            <View style={s.uae}>
              <Thumbnail urls={[certificate]} index={0} size={54} />
            </View>
          ),
        ],
      ],
    ],
    [
      '店铺信息',
      [
        ['店铺名称', intention.channelShopName || intention.shopFullName],
        ['电商平台', merchant.secondLabelText],
        ['店铺类型', merchant.thirdLabelText],
        ['平台侧店铺ID', shop.channelShopId],
        ['平台侧店铺名称', intention.channelShopName],
        ['建店说明', shop.applyReason],
      ],
    ],
    [
      '发票信息',
      [
        [
          '所在省市区县',
          [provinceText, cityText, countyText, townsText].join(''),
          { when: provinceText },
        ],
        ['详细地址', intention.detailedAddress],
        ['法人姓名', merchant.legalPerson],
        ['银行名称', merchant.bankName],
        ['银行账户', merchant.bankAccount],
        ['申请说明', intention.applyReason],
      ],
    ],
  ];
}

const withoutPlaceholder = ([label, value, how]: Fact): Fact => [
  label,
  value,
  { fallback: '', ...how },
];

/** The progress of a merchant's application to sell online. Going back leads to the sign-in page. */
export default function OnLineDetail() {
  const { id = '' } = useParams<'OnLineDetail'>();
  return (
    <DetailScreen<MerchantApplication>
      title="我的入驻申请"
      onBack={() => NavigationService.leaveFor('Login')}
      reloadOn="focus"
      load={() =>
        ask(api.distributor_findintentionCustByIdapi_GET, { custInfoCheckId: id }, { ok: [0] })
      }
    >
      {application => {
        const { authorization } = application.intentionCustDto ?? {};
        const { checkFinishTime, checkStatus } = application.onlineShopDto ?? {};
        return (
          <>
            <Card title="我的申请进度">
              {!!checkFinishTime && checkStatus !== 'reject' && (
                <Text style={[s.mb(10), s.fSize(13), s.lh(18), s.color(palette.waiting)]}>
                  您的店铺已创建完成，请进入上上签绑定签章并签署合同
                </Text>
              )}
              <Steps
                steps={applicationSteps(application)}
                links={{
                  生成授权书: authorization && (
                    <Link inline label="下载授权书" onPress={() => downloadLetter(authorization)} />
                  ),
                  创建店铺: mayOpenShop(application) && (
                    <Link inline label="申请建店" onPress={() => openShop(application, id)} />
                  ),
                }}
              />
            </Card>
            {sectionsOf(application).map(([title, rows]) => (
              <Card key={title} title={title}>
                <Facts rows={rows.map(withoutPlaceholder)} />
              </Card>
            ))}
          </>
        );
      }}
    </DetailScreen>
  );
}
