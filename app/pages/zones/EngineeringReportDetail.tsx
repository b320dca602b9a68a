import type { SiteReport } from '../../api/records/siteReports';
import {
  Card,
  DetailScreen,
  dayOf,
  Facts,
  joined,
  momentOf,
  regionNames,
  regionsIn,
  Timeline,
  useParams,
} from '../../ComponentLibrary';
import { Demands } from './Demands';
import { loadSiteReport } from './report';

const yesOrNo = (flag?: string) => (flag === 'T' ? '是' : '否');

const stepsOf = ({ process = {} }: SiteReport) =>
  Object.entries(process).map(([title, time]) => ({
    title,
    note: momentOf(time),
  }));

/** The report of a building site, with its progress. */
export default function EngineeringReportDetail() {
  const { id = '' } = useParams<'EngineeringReportDetail'>();
  return (
    <DetailScreen<SiteReport> title="工程报备" load={() => loadSiteReport(id)}>
      {report => (
        <>
          {stepsOf(report).length > 0 && (
            <Card title="报备进度">
              <Timeline entries={stepsOf(report)} />
            </Card>
          )}
          <Card title="使用单位">
            <Facts
              rows={[
                ['使用单位', report.orderName],
                ['工程分类', joined('-', report.channelTypeName, report.channel2TypeName)],
                ['是否跨营销中心', yesOrNo(report.isCrossMarket)],
                ['使用单位地址', `${regionNames(regionsIn(report))}${report.addressAll ?? ''}`],
                ['使用联系人方式', joined('-', report.contacts, report.tele)],
              ]}
            />
          </Card>
          <Card title="产品需求">
            <Demands demands={report.matklList} />
          </Card>
          <Card title="其他信息">
            <Facts
              rows={[
                ['期望送货日期', dayOf(report.expectTime)],
                ['是否招投标', yesOrNo(report.isBid)],
                ['是否为形象工程', yesOrNo(report.isImage)],
                ['营销员', report.marketerName],
              ]}
            />
          </Card>
          <Card title="承包单位信息">
            <Facts
              rows={[
                ['工程承包单位', report.dealerName],
                ['承包单位联系方式', joined('-', report.linkPerson, report.tel)],
                ['备注', report.mem],
              ]}
            />
          </Card>
        </>
      )}
    </DetailScreen>
  );
}
