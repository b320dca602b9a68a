import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { DefectLine, DefectMachine, DefectReturn } from '../../api/records/defects';
import {
  auditActions,
  Card,
  Code,
  DefectCounts,
  DefectCountsHelp,
  DetailScreen,
  Facts,
  joined,
  Lines,
  mustExist,
  palette,
  AtomicStyles as s,
  Text,
  useParams,
  volume,
  WebContent,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';

interface Defect extends DefectReturn {
  /** Grouped by model, material and warehouse. */
  machines: Record<string, DefectMachine[]>;
}

async function load(id: Id = ''): Promise<Defect> {
  const answer = await ask(api.defectiveProduct_detailnd_GET, { id }, { ok: [0] });
  return { ...mustExist(answer.salesDefective), machines: answer.itemList ?? {} };
}

/** The path of a page on another site, which shows the progress. */
const statusPage = ({ id, salesType }: Defect) =>
  `/order/${salesType === '分销商退残' ? 'MobileDistributor' : 'MobileAgent'}?id=${id}`;

const MachineFacts = ({ of }: { of: DefectMachine }) => (
  <View style={[s.mt(8), s.plr(10), s.pb(8), s.pt(4), s.radiusA(6), s.bgColor(palette.panel)]}>
    <Facts
      small
      rows={[
        ['机编码：', of.machineNum],
        ['CRM鉴定单号：', of.crmCode],
        ['鉴定日期：', of.identifyDate],
        ['返机类型：', of.reMachineName],
        ['折扣：', of.discount, { when: of.discount }],
        ['备注：', of.remarks],
        ['特殊标识：', of.specialFlag, { when: of.specialFlag }],
        ['重复发起原因：', of.duplicateCause, { when: of.duplicateCause }],
        ['维修工单：', of.reportInstallCode, { when: of.reportInstallCode }],
        ['工单状态：', of.reportInstallStatus, { when: of.reportInstallStatus }],
      ]}
    />
  </View>
);

const Product = ({ line, machines = [] }: { line: DefectLine; machines?: DefectMachine[] }) => (
  <View style={s.ptb(8)}>
    <Text style={[s.fSize(15), s.lh(21), s.fWeight('600'), s.color(palette.ink)]}>
      {joined('/', line.productModel, line.color)} {line.batch}
    </Text>
    <Facts
      small
      rows={[
        ['仓库：', line.wmrWarehouseName, { when: line.wmrWarehouseName }],
        ['品牌：', line.brand, { half: true }],
        ['体积：', volume(line.loadVolume), { half: true }],
      ]}
    />
    <DefectCounts of={line} />
    <Lines of={machines}>{(machine, index) => <MachineFacts key={index} of={machine} />}</Lines>
  </View>
);

/** A return of damaged machines to the maker, with the maker's decisions. */
export default function DefectReturnDetail() {
  const { id } = useParams<'DefectReturnDetail'>();
  return (
    <DetailScreen title="残次退详情" load={() => load(id)} actions={auditActions}>
      {defect => (
        <>
          <Card title="退残信息" right={defect.crmStatusName}>
            <Code>{defect.serialCode}</Code>
            {!!HostConfig.defectstatushost && (
              <View style={[s.mt(8), s.h(162)]}>
                <WebContent
                  // Loads the page again when the status has changed.
                  key={defect.crmStatus}
                  url={`${HostConfig.defectstatushost}${statusPage(defect)}`}
                />
              </View>
            )}
          </Card>
          {!!defect.detailList?.length && (
            <Card title="商品信息" right={<DefectCountsHelp />}>
              <Lines of={defect.detailList}>
                {(line, index) => (
                  <Product
                    key={index}
                    line={line}
                    machines={
                      defect.machines[
                        [line.productModel, line.prdMatnrId, line.wmrWarehouse].join('@')
                      ]
                    }
                  />
                )}
              </Lines>
            </Card>
          )}
          <Card title="基本信息">
            <Facts
              rows={[
                ['收货分公司：', defect.pickUpOrg],
                ['拉货方式：', defect.rebackText],
                ['所属办事处：', defect.officeName],
                ['发起方：', defect.createPeople],
                ['下单账号：', defect.creator],
                ['开票方：', defect.customerName],
                ['联系方式：', joined('-', defect.proposerName, defect.proposerTel)],
                ['退货地址：', defect.reAddress],
              ]}
            />
          </Card>
          <Card title="其他信息">
            <Facts
              rows={[
                ['创建日期：', defect.applyDate],
                ['来源：', defect.orderSourceName],
                ['政策结算单：', defect.jsdCode, { when: defect.jsdCode }],
                ['结算单状态：', defect.jsdStatus, { when: defect.jsdStatus }],
                ['委托单号：', defect.delegationCode],
                ['驳回原因：', defect.regectReason, { when: defect.regectReason }],
                ['驳回意见：', defect.auditRemark, { when: defect.auditRemark }],
              ]}
            />
          </Card>
        </>
      )}
    </DetailScreen>
  );
}
