import dayjs from 'dayjs';
import { MainApiClient as api, ask } from '../../../api';
import {
  type Field,
  FileUploadBzbx,
  FormScreen,
  type ReportParams,
  AtomicStyles as s,
  Text,
  Toast,
} from '../../../ComponentLibrary';
import { session } from '../../../core/store';
import { appointmentText, overCheck, pickAppointment } from './appointment';
import { begin, blankLine, brandsOf, pickProduct, stores } from './begin';
import { personFields } from './person';
import {
  installs,
  type Line,
  needsNone,
  type Report,
  reportOfOne,
  reportOfSeveral,
  services,
  tooMany,
} from './report';

/** One product alone is told less often where something is missing: there is no other place. */
const lineFields =
  (several: boolean) =>
  (report: Report, line: Line): Field<Line>[] => {
    const which = (place: number) => (several ? `第${place}项产品` : '');
    const installing = installs(line);
    const what = installing ? '报装产品' : '报修产品';
    const [said, most] = installing ? ['服务描述', 20] : ['故障描述', 30];
    const useless = (place?: number) =>
      `${(place && which(place)) || '该产品'}无需安装，请重新选择产品`;
    return [
      {
        kind: 'chips',
        beside: true,
        key: 'service',
        label: '服务类型',
        required: true,
        options: [...services],
        warn: now => needsNone(now) && useless(),
      },
      {
        kind: 'pick',
        key: 'product',
        label: what,
        required: (_, place) => `请选择${which(place)}${what}`,
        rules: [[needsNone, (_, place) => useless(place)]],
        text: ({ product }) => product?.name ?? '',
        pick: now => pickProduct(report, now),
        follow: brandsOf,
      },
      {
        kind: 'quantity',
        key: 'quantity',
        label: '产品数量',
        required: true,
        shown: () => several,
        min: 1,
        max: 10,
      },
      {
        kind: 'chips',
        beside: true,
        key: 'brand',
        label: '产品品牌',
        placeholder: '自动带出',
        required: (_, place) => `请选择${which(place) || '产品'}品牌`,
        after: 'product',
        options: ({ brands }) => brands,
      },
      {
        kind: 'date',
        key: 'bought',
        label: '购买日期',
        required: several ? undefined : '请选择购买日期',
        max: () => dayjs(),
      },
      {
        kind: 'long',
        key: 'text',
        label: `${said}`,
        placeholder: installing ? '请填写安装方式' : '请填写产品故障问题',
        required: installing ? undefined : (_, place) => `请输入${which(place)}故障描述`,
        note: installing && !line.text ? '如壁挂式安装/座式安装/带货安装等' : undefined,
        max: Number(most),
        over(text, before) {
          // One that was longer before can be shortened bit by bit.
          if (text.length < before.length) return text;
          Toast.fail(`${said}最多输入${most}个字符！`);
          return several ? before : text.slice(0, Number(most));
        },
      },
      {
        kind: 'photos',
        key: 'proofs',
        label: '上传凭证',
        shown: () => !installing,
        uploader: FileUploadBzbx,
        max: 3,
        note: `注：可上传图片/视频(最多3张)，不超过${several ? 20 : 5}M`,
      },
      {
        kind: 'pick',
        key: 'appointment',
        label: '预约服务时间',
        required: (_, place) => `请选择${which(place)}预约服务时间`,
        rules: [[overCheck, '']],
        text: ({ appointment }) => (appointment ? appointmentText(appointment) : ''),
        pick: ({ appointment }) => pickAppointment(appointment, several ? 1 : 0),
      },
    ];
  };

const advice = (line: Line) =>
  installs(line) && (
    <Text style={[s.pa(12), s.fSize(12), s.lh(18), s.color('#86909C')]}>
      为提高安装效率，建议用户签收后再预约上门安装时间。
    </Text>
  );

const fieldsFor = (several: boolean): Field<Report>[] => [
  ...personFields,
  {
    kind: 'choice',
    key: 'store',
    label: '所属门店',
    required: '请选择所属门店',
    options: stores,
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
    section: several ? '服务信息' : undefined,
    label: several ? '产品' : '服务信息',
    fields: lineFields(several),
    ...(several
      ? { blank: blankLine, add: '继续添加', keepOne: '最少保留一条服务信息' }
      : { foot: advice }),
  },
];

interface Props {
  params: Partial<ReportParams>;
  /** Several products, each with a visit of its own, or one. */
  several: boolean;
}

/** Has products installed or repaired at an end user's. */
export function ReportForm({ params, several }: Props) {
  const { type: reportType, userId = '', documentNum = '' } = params;
  const order = { documentNum, kdvCode: documentNum && session().kdvCode };
  return (
    <FormScreen<Report>
      title="报装报修"
      load={() => begin(params)}
      fields={fieldsFor(several)}
      checks={several ? [tooMany] : []}
      send={report =>
        ask(api.reportInstallRepair_savend_POST, {
          ...{ reportType, userId },
          ...(several ? { ...reportOfSeveral(report), ...order } : reportOfOne(report)),
        })
      }
      refusal={several ? '如下工单创建失败，请重新提报' : undefined}
      partly
      done="提交成功"
      lookAt={{ name: '服务工单', route: 'ServiceWorkOrderList' }}
    />
  );
}
