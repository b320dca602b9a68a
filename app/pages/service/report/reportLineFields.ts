import dayjs from 'dayjs';
import { dayOf, type Field, FileUploadBzbx, ifNotRefused, Toast } from '../../../ComponentLibrary';
import { appointmentText, hasPassed, pickAppointment, tooLate } from './appointment';
import { brandsOf, pickReportedProduct } from './begin';
import { installs, needsNone, type ReportLine, type ServiceReport, services } from './report';

const useless = (which = '该产品') => `${which}无需安装，请重新选择产品`;

/** What is asked of each product. Where there are several, the user is told which of them lacks it. */
export const reportLineFields =
  (several: boolean) =>
  (report: ServiceReport, line: ReportLine): Field<ReportLine>[] => {
    const which = (place: number) => (several ? `第${place}项产品` : '');
    const [what, said, most] = installs(line)
      ? (['报装产品', '服务描述', 20] as const)
      : (['报修产品', '故障描述', 30] as const);
    return [
      {
        kind: 'chips',
        beside: true,
        key: 'service',
        label: '服务类型',
        required: true,
        options: services,
        warn: now => needsNone(now) && useless(),
      },
      {
        kind: 'pick',
        key: 'product',
        label: what,
        required: (_, place) => `请选择${which(place)}${what}`,
        rules: [[needsNone, (_, place) => useless(which(place) || undefined)]],
        text: ({ product }) => product?.name ?? '',
        pick: now => pickReportedProduct(report, now),
        // It stands without its brand, which is asked for again below.
        fills: ({ product }) => ({
          brands: [],
          brand: undefined,
          ...(product?.model && { bought: dayOf(product.documentDate) }),
        }),
        follow: async now => (await ifNotRefused(brandsOf(now))) ?? {},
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
        // Those that didn't come with the product are asked for here.
        options: line.brands.length ? line.brands : async now => (await brandsOf(now)).brands ?? [],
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
        label: said,
        ...(installs(line)
          ? {
              placeholder: '请填写安装方式',
              note: line.text ? undefined : '如壁挂式安装/座式安装/带货安装等',
            }
          : {
              placeholder: '请填写产品故障问题',
              required: (_: ReportLine, place: number) => `请输入${which(place)}故障描述`,
            }),
        max: most,
        over(text, before) {
          // One that was longer before can be shortened bit by bit.
          if (text.length < before.length) return text;
          Toast.fail(`${said}最多输入${most}个字符！`);
          return several ? before : text.slice(0, most);
        },
      },
      {
        kind: 'photos',
        key: 'proofs',
        label: '上传凭证',
        shown: now => !installs(now),
        uploader: FileUploadBzbx,
        max: 3,
        note: `注：可上传图片/视频(最多3张)，不超过${several ? 20 : 5}M`,
      },
      {
        kind: 'pick',
        key: 'appointment',
        label: '预约服务时间',
        required: (_, place) => `请选择${which(place)}预约服务时间`,
        rules: [[hasPassed, (_, place) => which(place) + tooLate]],
        text: ({ appointment }) => appointmentText(appointment),
        pick: ({ appointment }) => pickAppointment(appointment, several ? 1 : 0),
      },
    ];
  };
