import { Fragment } from 'react';
import type { BoothApproval, StoredBooth } from '../../api/records/booths';
import type { Attachment } from '../../api/records/files';
import {
  Button,
  Card,
  DetailScreen,
  type Fact,
  Facts,
  Image,
  palette,
  SectionTitle,
  AtomicStyles as s,
  saveImageToAlbum,
  showImages,
  Text,
  Toast,
  useParams,
} from '../../ComponentLibrary';
import { FoldingFacts } from './booth/FoldingFacts';
import { storedReport } from './booth/lookups';
import { isPictureAttachment } from './booth/record';

const none = { otherwise: '' };

const lifeOf = ({ boothServiceLife = '' }: StoredBooth) => {
  const [from = '', until = ''] = boothServiceLife.split('-');
  return `${from} - ${until}`;
};

const boothFacts = (booth: StoredBooth): Fact[] => [
  ['需求子单号：', booth.supplyDetailCode, none],
  ['门店：', booth.custShopInfoDto?.fullName, none],
  ['物料组：', booth.custShopInfoDetailDto?.baseMatklName, none],
  ['是否专卖店：', booth.custShopInfoDto?.isSpecialShopText, none],
  ['分销网格规模：', booth.annualSalesScale, none],
  ['所属办事处：', booth.custShopInfoDetailDto?.orgName, none],
  ['门店等级：', booth.custShopInfoDetailDto?.storeLevel, none],
  ['展厅面积(m²)：', booth.custShopInfoDetailDto?.shopArea, none],
  ['展厅延米(m)：', booth.shopLinearMeter, none],
  ['需求类型：', booth.supplyType?.propertyName, none],
  ['是否品牌圆：', booth.isBuildBrandParkText, none],
  ['派单类型：', booth.isHeaderUnionText, none],
  ['供应商：', booth.supplierName, none],
  ['预估费用(元)：', booth.estimatedCost, none],
  ['要求完成时间：', booth.finishDate, none],
  ['进场起一年内目标销量(台)：', booth.targetNumber, none],
  ['进场起一年内目标销售额(万元)：', booth.targetMoney, none],
  ['展台使用期限(年)：', lifeOf(booth)],
  ['说明：', booth.remark, none],
];

const approvalFacts = (approval: BoothApproval): Fact[] => [
  ['立项子单号：', approval.projectListId, none],
  ['计划项目名称：', approval.projectName, none],
  ['物料组：', approval.matklName, none],
  ['立项金额(元/不含税)：', approval.projectMoney, none],
  ['审批金额(元)：', approval.checkMoney, none],
  ['现有计划金额：', approval.currentMoney, none],
  ['追加计划金额：', approval.appendMoney, none],
  ['费率：', approval.rate, none],
  ['展台面积(m³)：', approval.shopArea, none],
  ['单延米(元/米)：', approval.singleMeter, none],
  ['申请理由：', approval.detailContent, none],
];

const keep = (url: string) => saveImageToAlbum(url, '读取相册权限，保存图片到本地');

/** A single picture is shown; anything else is for a computer. */
function File({ files }: { files: Attachment[] }) {
  const [first] = files;
  if (!first) return null;
  if (files.length === 1 && isPictureAttachment(first)) {
    return (
      <Button
        accessibilityLabel="查看图片"
        onPress={() => void showImages([first.attachPath], 0, keep)}
        style={{ alignSelf: 'flex-end' }}
      >
        <Image source={{ uri: first.attachPath }} style={[s.w(70), s.h(70), s.radiusA(6)]} />
      </Button>
    );
  }
  return (
    <Button onPress={() => Toast.info('请于PC端下载附件')}>
      <Text style={[s.fSize(14), s.lh(20), s.utxr, s.color(palette.accent)]}>
        {first.attachName}
      </Text>
    </Button>
  );
}

/** One report of booths that a dealer wants, and what the maker pays for them. */
export default function ExhibitionDetail() {
  const { id } = useParams<'ExhibitionDetail'>();
  return (
    <DetailScreen title="展台需求提报详情" load={() => storedReport(id)}>
      {({ supplyDetailList = [], shopCostManageDtos = [], attachs = [], ...report }) => (
        <>
          <Card title="基本信息">
            <Facts
              rows={[
                ['立项组织：', report.orgDto?.name, none],
                ['需求主单号：', report.supplyCode, none],
                ['需求项目名称：', report.projectSupplyName, none],
                ['计划项目名称：', report.projectPlanText, none],
                ['说明：', report.remark, none],
                ['附件：', attachs.length ? <File key="file" files={attachs} /> : '', none],
              ]}
            />
          </Card>
          {supplyDetailList.length > 0 && <SectionTitle>需求子单</SectionTitle>}
          {supplyDetailList.map(booth => (
            <FoldingFacts key={booth.id} rows={boothFacts(booth)} always={5} />
          ))}
          {shopCostManageDtos.length > 0 && <SectionTitle>立项单</SectionTitle>}
          {shopCostManageDtos.map(({ shopCostManageDetailDtoList = [], ...project }) => (
            <Fragment key={project.projectId}>
              <Card>
                <Facts
                  rows={[
                    ['立项单：', project.projectId, none],
                    ['需求子单：', project.supplyCode, none],
                    ['立项金额(元/不含税)合计：', project.totalMoney, none],
                    ['审批金额(元)合计：', project.totalSpecialMoney, none],
                  ]}
                />
              </Card>
              {shopCostManageDetailDtoList.map(approval => (
                <FoldingFacts
                  key={approval.projectListId}
                  rows={approvalFacts(approval)}
                  always={4}
                />
              ))}
            </Fragment>
          ))}
        </>
      )}
    </DetailScreen>
  );
}
