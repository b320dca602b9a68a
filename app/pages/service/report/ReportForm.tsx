import { MainApiClient as api, ask } from '../../../api';
import {
  type Field,
  FormScreen,
  palette,
  type ReportParams,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { session } from '../../../core/store';
import { blankReportLine, loadReportStores, loadServiceReport } from './load';
import { personFields } from './person';
import {
  isInstallation,
  type ReportLine,
  reportOfOne,
  reportOfSeveral,
  type ServiceReport,
  tooMany,
} from './report';
import { reportLineFields } from './reportLineFields';

const advice = (line: ReportLine) =>
  isInstallation(line) && (
    <Text style={[s.pa(12), s.fSize(12), s.lh(18), s.color(palette.muted)]}>
      为提高安装效率，建议用户签收后再预约上门安装时间。
    </Text>
  );

const fieldsFor = (hasSeveral: boolean): Field<ServiceReport>[] => [
  ...personFields,
  {
    kind: 'choice',
    key: 'store',
    label: '所属门店',
    required: '请选择所属门店',
    options: loadReportStores,
    search: true,
  },
  {
    kind: 'text',
    key: 'storePhone',
    label: '门店电话',
    placeholder: '请确认门店电话，方便服务商联系您',
    required: '请填写门店电话',
  },
  {
    kind: 'lines',
    key: 'lines',
    section: hasSeveral ? '服务信息' : undefined,
    label: hasSeveral ? '产品' : '服务信息',
    fields: reportLineFields(hasSeveral),
    ...(hasSeveral
      ? { newLine: blankReportLine, add: '继续添加', keepOne: '最少保留一条服务信息' }
      : { footer: advice }),
  },
];

interface Props {
  params: Partial<ReportParams>;
  /** Whether several products can be entered, each with its own appointment. */
  several: boolean;
}

/** Form to request the installation or repair of products in a customer's home. */
export function ReportForm({ params, several }: Props) {
  const { type: reportType, userId = '', documentNum = '' } = params;
  const order = { documentNum, kdvCode: documentNum && session().kdvCode };
  return (
    <FormScreen<ServiceReport>
      title="报装报修"
      load={() => loadServiceReport(params)}
      fields={fieldsFor(several)}
      checks={several ? [tooMany] : []}
      send={report =>
        ask(api.reportInstallRepair_savend_POST, {
          reportType,
          userId,
          ...(several ? { ...reportOfSeveral(report), ...order } : reportOfOne(report)),
        })
      }
      refusalTitle={several ? '如下工单创建失败，请重新提报' : undefined}
      closesAfterRefusal
      done="提交成功"
      lookAt={({ lines }) => ({
        name: '服务工单',
        route: 'ServiceWorkOrderList',
        params: { installRepairType: lines.some(isInstallation) ? 1 : 2 },
      })}
    />
  );
}
