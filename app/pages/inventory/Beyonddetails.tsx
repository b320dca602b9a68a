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
import { slashed } from './Beyondapplylist';

const counted = (count?: Id) => phrase`（${count}）`;
const orNone = (count?: Id) => counted(Number(count) || '无');

const linesOf = async (applyNo: string) =>
  (await ask(api.exceedStockList_applyLoghtm_POST, { ids: '', applyNo })) ?? [];

const LineFacts = ({ line, pending }: { line: ShareApplicationLine; pending: boolean }) => (
  <StockFacts
    stock={{}}
    name={joined('/', line.model, line.colour)}
    grade={joined('/', line.invStatusName, line.quvlitylv, line.invStatusTypeName)}
    right={pending && <Text style={[s.fSize(12), s.color(palette.alert)]}>审批中</Text>}
    notes={[
      ['可用', orNone(line.avaqty)],
      ['已共享', orNone(line.alreadyshareqty)],
      ['可共享', counted(line.avbshareqty)],
      ['申请共享', orNone(line.planqty)],
      ['运行共享', orNone(line.bigQty)],
      ['实际共享', counted(line.realqty)],
      ['仓库:', line.warehouseInfoLgortName],
      ['入库时间：', slashed(line.ininvdate) || '无'],
      ['货主：', line.ownerName],
      ['变更说明：', line.remark],
      ['驳回原因：', line.checkRemark],
    ]}
  />
);

export interface Params {
  data: Partial<ShareApplication>;
}

/** One application to share old stock; to look at only. */
export default function Beyonddetails() {
  const { data: application = {} } = useParams<Params>();
  const { applyNo = '', statusName, creator, createdDate, modifier, modifiedDate } = application;
  return (
    <DetailScreen title="共享申请详情" load={() => linesOf(applyNo)}>
      {lines => (
        <>
          <Card title={applyNo} right={statusName}>
            <Facts
              rows={[
                ['流程名称:', '超期库存共享申请'],
                ['流程主题:', application.theme],
                ['申请人:', creator],
                ['申请时间:', slashed(createdDate)],
                ['最后审批人:', modifier],
                ['审批结束时间:', slashed(modifiedDate)],
              ]}
            />
          </Card>
          <Lines of={lines}>
            {(line, place) => (
              <Card key={place} title={place ? undefined : '明细信息'}>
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
