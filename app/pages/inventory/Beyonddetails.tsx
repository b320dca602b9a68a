import { MainApiClient as api, ask } from '../../api';
import type { ShareApplication, ShareApplicationLine } from '../../api/records/agedStock';
import type { Id } from '../../api/records/common';
import {
  Card,
  DetailScreen,
  Facts,
  joined,
  Lines,
  momentOf,
  palette,
  phrase,
  StockFacts,
  AtomicStyles as s,
  Text,
  Timeline,
  useParams,
} from '../../ComponentLibrary';
import { dateWithSlashes } from './Beyondapplylist';

const inBrackets = (count?: Id) => phrase`（${count}）`;
const countOrNone = (count?: Id) => inBrackets(Number(count) || '无');

const loadLines = async (applyNo: string) =>
  (await ask(api.exceedStockList_applyLoghtm_POST, { ids: '', applyNo })) ?? [];

const LineFacts = ({ line, pending }: { line: ShareApplicationLine; pending: boolean }) => (
  <StockFacts
    stock={{}}
    name={joined('/', line.model, line.colour)}
    grade={joined('/', line.invStatusName, line.quvlitylv, line.invStatusTypeName)}
    right={pending && <Text style={[s.fSize(12), s.color(palette.alert)]}>审批中</Text>}
    notes={[
      ['可用', countOrNone(line.avaqty)],
      ['已共享', countOrNone(line.alreadyshareqty)],
      ['可共享', inBrackets(line.avbshareqty)],
      ['申请共享', countOrNone(line.planqty)],
      ['运行共享', countOrNone(line.bigQty)],
      ['实际共享', inBrackets(line.realqty)],
      ['仓库:', line.warehouseInfoLgortName],
      ['入库时间：', dateWithSlashes(line.ininvdate) || '无'],
      ['货主：', line.ownerName],
      ['变更说明：', line.remark],
      ['驳回原因：', line.checkRemark],
    ]}
  />
);

export interface Params {
  data: Partial<ShareApplication>;
}

/** An application to share old stock. */
export default function Beyonddetails() {
  const { data: application = {} } = useParams<Params>();
  const { applyNo = '', statusName, creator, createdDate, modifier, modifiedDate } = application;
  return (
    <DetailScreen title="共享申请详情" load={() => loadLines(applyNo)}>
      {lines => (
        <>
          <Card title={applyNo} right={statusName}>
            <Facts
              rows={[
                ['流程名称:', '超期库存共享申请'],
                ['流程主题:', application.theme],
                ['申请人:', creator],
                ['申请时间:', dateWithSlashes(createdDate)],
                ['最后审批人:', modifier],
                ['审批结束时间:', dateWithSlashes(modifiedDate)],
              ]}
            />
          </Card>
          <Lines of={lines}>
            {(line, index) => (
              <Card key={index} title={index ? undefined : '明细信息'}>
                <LineFacts line={line} pending={!modifiedDate} />
              </Card>
            )}
          </Lines>
          <Card title="审批状态">
            <Timeline
              entries={[
                {
                  title: phrase`[${statusName}]`,
                  note: joined('  ', momentOf(modifiedDate), modifier && `审批人：${modifier}`),
                },
                {
                  title: '[发起审批]',
                  note: `${momentOf(createdDate)}  申请人：${creator ?? ''}`,
                },
              ]}
            />
          </Card>
        </>
      )}
    </DetailScreen>
  );
}
