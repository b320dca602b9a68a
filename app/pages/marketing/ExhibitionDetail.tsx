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
import { loadStoredReport } from './booth/lookups';
import { isPictureAttachment } from './booth/record';

const blankIfMissing = { fallback: '' };

const servicePeriod = ({ boothServiceLife = '' }: StoredBooth) => {
  const [from = '', until = ''] = boothServiceLife.split('-');
  return `${from} - ${until}`;
};

const boothFacts = (booth: StoredBooth): Fact[] => [
  ['需求子单号：', booth.supplyDetailCode, blankIfMissing],
  ['门店：', booth.custShopInfoDto?.fullName, blankIfMissing],
  ['物料组：', booth.custShopInfoDetailDto?.baseMatklName, blankIfMissing],
  ['是否专卖店：', booth.custShopInfoDto?.isSpecialShopText, blankIfMissing],
  ['分销网格规模：', booth.annualSalesScale, blankIfMissing],
  ['所属办事处：', booth.custShopInfoDetailDto?.orgName, blankIfMissing],
  ['门店等级：', booth.custShopInfoDetailDto?.storeLevel, blankIfMissing],
  ['展厅面积(m²)：', booth.custShopInfoDetailDto?.shopArea, blankIfMissing],
  ['展厅延米(m)：', booth.shopLinearMeter, blankIfMissing],
  ['需求类型：', booth.supplyType?.propertyName, blankIfMissing],
  ['是否品牌圆：', booth.isBuildBrandParkText, blankIfMissing],
  ['派单类型：', booth.isHeaderUnionText, blankIfMissing],
  ['供应商：', booth.supplierName, blankIfMissing],
  ['预估费用(元)：', booth.estimatedCost, blankIfMissing],
  ['要求完成时间：', booth.finishDate, blankIfMissing],
  ['进场起一年内目标销量(台)：', booth.targetNumber, blankIfMissing],
  ['进场起一年内目标销售额(万元)：', booth.targetMoney, blankIfMissing],
  ['展台使用期限(年)：', servicePeriod(booth)],
  ['说明：', booth.remark, blankIfMissing],
];

const approvalFacts = (approval: BoothApproval): Fact[] => [
  ['立项子单号：', approval.projectListId, blankIfMissing],
  ['计划项目名称：', approval.projectName, blankIfMissing],
  ['物料组：', approval.matklName, blankIfMissing],
  ['立项金额(元/不含税)：', approval.projectMoney, blankIfMissing],
  ['审批金额(元)：', approval.checkMoney, blankIfMissing],
  ['现有计划金额：', approval.currentMoney, blankIfMissing],
  ['追加计划金额：', approval.appendMoney, blankIfMissing],
  ['费率：', approval.rate, blankIfMissing],
  ['展台面积(m³)：', approval.shopArea, blankIfMissing],
  ['单延米(元/米)：', approval.singleMeter, blankIfMissing],
  ['申请理由：', approval.detailContent, blankIfMissing],
];

const savePicture = (url: string) => saveImageToAlbum(url, '读取相册权限，保存图片到本地');

/** Shows a single picture. Other attachments can only be opened on a computer. */
function File({ files }: { files: Attachment[] }) {
  const [first] = files;
  if (!first) return null;
  if (files.length === 1 && isPictureAttachment(first)) {
    return (
      <Button
        accessibilityLabel="查看图片"
        onPress={() => void showImages([first.attachPath], 0, savePicture)}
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

/** A dealer's request for booths, with the projects and budgets approved for it. */
export default function ExhibitionDetail() {
  const { id } = useParams<'ExhibitionDetail'>();
  return (
    <DetailScreen title="展台需求提报详情" load={() => loadStoredReport(id)}>
      {({ supplyDetailList = [], shopCostManageDtos = [], attachs = [], ...report }) => (
        <>
          <Card title="基本信息">
            <Facts
              rows={[
                ['立项组织：', report.orgDto?.name, blankIfMissing],
                ['需求主单号：', report.supplyCode, blankIfMissing],
                ['需求项目名称：', report.projectSupplyName, blankIfMissing],
                ['计划项目名称：', report.projectPlanText, blankIfMissing],
                ['说明：', report.remark, blankIfMissing],
                [
                  '附件：',
                  attachs.length ? <File key="file" files={attachs} /> : '',
                  blankIfMissing,
                ],
              ]}
            />
          </Card>
          {supplyDetailList.length > 0 && <SectionTitle>需求子单</SectionTitle>}
          {supplyDetailList.map(booth => (
            <FoldingFacts key={booth.id} rows={boothFacts(booth)} rowsWhenFolded={5} />
          ))}
          {shopCostManageDtos.length > 0 && <SectionTitle>立项单</SectionTitle>}
          {shopCostManageDtos.map(({ shopCostManageDetailDtoList = [], ...project }) => (
            <Fragment key={project.projectId}>
              <Card>
                <Facts
                  rows={[
                    ['立项单：', project.projectId, blankIfMissing],
                    ['需求子单：', project.supplyCode, blankIfMissing],
                    ['立项金额(元/不含税)合计：', project.totalMoney, blankIfMissing],
                    ['审批金额(元)合计：', project.totalSpecialMoney, blankIfMissing],
                  ]}
                />
              </Card>
              {shopCostManageDetailDtoList.map(approval => (
                <FoldingFacts
                  key={approval.projectListId}
                  rows={approvalFacts(approval)}
                  rowsWhenFolded={4}
                />
              ))}
            </Fragment>
          ))}
        </>
      )}
    </DetailScreen>
  );
}
