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

async function downloadLetter(address: string) {
  if (!(await openDocument(address, '授权书.pdf'))) throw new ShownError('授权书下载失败，请重试');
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

/** What a merchant has stated, by the names of its form. */
function sectionsOf(application: MerchantApplication): [title: string, rows: Fact[]][] {
  const { intentionCustDto: asked = {}, intentionCust: merchant = {} } = application;
  const { onlineShopDto: shop = {} } = application;
  const { custInfoDto: known = {}, provinceText, cityText, countyText, townsText } = asked;
  const certificate = merchant.allCertAttach?.attachPath;
  return [
    [
      '企业信息',
      [
        ['联系人姓名', asked.contactName],
        ['联系人手机号', asked.contactPhone],
        ['公司全称', merchant.fullName],
        ['社会统一信用码', asked.taxCode],
        ['工商注册号', known.regNumber],
        ['企业类型', known.companyOrgType],
        ['注册地址', known.address],
        ['注册电话', merchant.telephone],
        ['申请合作品类', asked.spartCode],
        [
          '上传三证',
          certificate && (
            <View style={s.uae}>
              <Thumbnail urls={[certificate]} at={0} size={54} />
            </View>
          ),
        ],
      ],
    ],
    [
      '店铺信息',
      [
        ['店铺名称', asked.channelShopName || asked.shopFullName],
        ['电商平台', merchant.secondLabelText],
        ['店铺类型', merchant.thirdLabelText],
        ['平台侧店铺ID', shop.channelShopId],
        ['平台侧店铺名称', asked.channelShopName],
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
        ['详细地址', asked.detailedAddress],
        ['法人姓名', merchant.legalPerson],
        ['银行名称', merchant.bankName],
        ['银行账户', merchant.bankAccount],
        ['申请说明', asked.applyReason],
      ],
    ],
  ];
}

const blank = ([label, value, how]: Fact): Fact => [label, value, { otherwise: '', ...how }];

/** How far a merchant's application to sell online is. Going back leads to the sign-in page. */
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
                beside={{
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
                <Facts rows={rows.map(blank)} />
              </Card>
            ))}
          </>
        );
      }}
    </DetailScreen>
  );
}
