import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import {
  confirm,
  type Field,
  FileuploadRegistrate,
  FormScreen,
  IconSvg,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
  type UploadItem,
  useParams,
} from '../../ComponentLibrary';

/** Data of the merchant's application. The form shows all but the ids. */
export interface Params {
  id?: Id;
  /** Id for the page with the application's progress. */
  navigateId: Id;
  companyName?: string;
  storeName?: string;
  secondLabelText?: string;
  thirdLabelText?: string;
  platformStoreName?: string;
}

interface Shop extends Partial<Params> {
  channelShopId: string;
  storeTopicPicture: UploadItem[];
  applyReason: string;
}

/** A field with a value from the application. */
const readOnlyField = (key: keyof Params, label: string, isChoice?: true): Field<Shop> => ({
  kind: 'custom',
  key,
  label,
  required: isChoice,
  draw: ({ [key]: text }) => (
    <View style={[s.udr, s.uac, s.uje, s.ptb(14)]}>
      <Text style={[s.fSize(14), s.lh(20), s.utxr, s.color(palette.body), { flexShrink: 1 }]}>
        {text}
      </Text>
      {isChoice && <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.faint} />}
    </View>
  ),
});

const fields: Field<Shop>[] = [
  readOnlyField('companyName', '公司全称'),
  readOnlyField('storeName', '店铺名称'),
  readOnlyField('secondLabelText', '电商平台', true),
  readOnlyField('thirdLabelText', '店铺类型', true),
  {
    kind: 'text',
    key: 'channelShopId',
    label: '平台侧店铺ID',
    required: '请输入平台侧店铺ID',
  },
  readOnlyField('platformStoreName', '平台侧店铺名称'),
  {
    kind: 'photos',
    key: 'storeTopicPicture',
    label: '店铺主题图',
    uploader: FileuploadRegistrate,
    max: 1,
    required: '请上传店铺主题图',
    note: '注：上传图片任意格式，附件大小不超过20M，并上传平台店铺的主页截图',
  },
  {
    kind: 'long',
    key: 'applyReason',
    label: '建店说明',
    max: 100,
    placeholder: '请填写您的内容',
  },
];

/** Form in which a merchant without an account applies for an online shop. */
export default function CreateStore() {
  const { id, navigateId = '', ...applicationData } = useParams<Params>();

  async function showNextSteps() {
    const isAcknowledged = await confirm({
      title: '申请建店已提交成功',
      content: '请耐心等待审核进度',
      cancel: '查看进度',
      ok: '知道了',
    });
    if (isAcknowledged) NavigationService.leaveFor('Login');
    else NavigationService.navigate('OnLineDetail', { id: navigateId });
  }
  return (
    <FormScreen<Shop>
      title="申请建店"
      fields={fields}
      initial={{ ...applicationData, channelShopId: '', storeTopicPicture: [], applyReason: '' }}
      sendLabel="提交建店申请"
      send={({ channelShopId, storeTopicPicture, applyReason }) =>
        ask(
          api.custShop_onlineDistributor_flowStartapi_POST,
          {
            channelShopId,
            applyReason,
            intentionCustApplyId: id,
            storeInfoScreenshotAttachs: storeTopicPicture,
          },
          { ok: [0] },
        )
      }
      lookAt="我的入驻申请"
      afterwards={showNextSteps}
    />
  );
}
