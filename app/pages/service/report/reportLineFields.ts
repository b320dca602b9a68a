import dayjs from 'dayjs';
import { dayOf, type Field, FileUploadBzbx } from '../../../ComponentLibrary';
import { appointmentText, hasPassed, pickAppointment, tooLateMessage } from './appointment';
import { loadBrands, pickReportedProduct, tryToLoadBrands } from './load';
import {
  isInstallation,
  needsNoInstallation,
  type ReportLine,
  type ServiceReport,
  services,
} from './report';

const notNeededMessage = (product = '该产品') => `${product}无需安装，请重新选择产品`;

/** Fields for each product. If there are several, messages contain the product's number. */
export const reportLineFields =
  (hasSeveral: boolean) =>
  (report: ServiceReport, line: ReportLine): Field<ReportLine>[] => {
    const productName = (number: number) => (hasSeveral ? `第${number}项产品` : '');
    const [productLabel, textLabel, maxLength] = isInstallation(line)
      ? (['报装产品', '服务描述', 20] as const)
      : (['报修产品', '故障描述', 30] as const);
    return [
      {
        kind: 'chips',
        inline: true,
        key: 'service',
        label: '服务类型',
        required: true,
        options: services,
        warn: values => needsNoInstallation(values) && notNeededMessage(),
      },
      {
        kind: 'pick',
        key: 'product',
        label: productLabel,
        required: (_, number) => `请选择${productName(number)}${productLabel}`,
        rules: [
          [needsNoInstallation, (_, number) => notNeededMessage(productName(number) || undefined)],
        ],
        text: ({ product }) => product?.name ?? '',
        pick: values => pickReportedProduct(report, values),
        fills: ({ product }) => ({
          brands: [],
          brand: undefined,
          ...(product?.model && { buyDate: dayOf(product.documentDate) }),
        }),
        lookUp: tryToLoadBrands,
      },
      {
        kind: 'quantity',
        key: 'quantity',
        label: '产品数量',
        required: true,
        shown: () => hasSeveral,
        min: 1,
        max: 10,
      },
      {
        kind: 'chips',
        inline: true,
        key: 'brand',
        label: '产品品牌',
        placeholder: '自动带出',
        required: (_, number) => `请选择${productName(number) || '产品'}品牌`,
        dependsOn: 'product',
        // Loads the brands if that failed when the product was chosen.
        options: line.brands.length
          ? line.brands
          : async values => (await loadBrands(values)).brands ?? [],
      },
      {
        kind: 'date',
        key: 'buyDate',
        label: '购买日期',
        required: hasSeveral ? undefined : '请选择购买日期',
        max: () => dayjs(),
      },
      {
        kind: 'long',
        key: 'text',
        label: textLabel,
        ...(isInstallation(line)
          ? {
              placeholder: '请填写安装方式',
              note: line.text ? undefined : '如壁挂式安装/座式安装/带货安装等',
            }
          : {
              placeholder: '请填写产品故障问题',
              required: (_: ReportLine, number: number) => `请输入${productName(number)}故障描述`,
            }),
        max: maxLength,
        // Another type of service may have a lower limit, and the text stays.
        mayExceed: true,
        rules: [
          [
            ({ text = '' }) => text.length > maxLength,
            (_, number) => `${productName(number)}${textLabel}最多输入${maxLength}个字符！`,
          ],
        ],
      },
      {
        kind: 'photos',
        key: 'proofs',
        label: '上传凭证',
        shown: values => !isInstallation(values),
        uploader: FileUploadBzbx,
        max: 3,
        note: `注：可上传图片/视频(最多3张)，不超过${hasSeveral ? 20 : 5}M`,
      },
      {
        kind: 'pick',
        key: 'appointment',
        label: '预约服务时间',
        required: (_, number) => `请选择${productName(number)}预约服务时间`,
        rules: [[hasPassed, (_, number) => productName(number) + tooLateMessage]],
        text: ({ appointment }) => appointmentText(appointment),
        pick: ({ appointment }) => pickAppointment(appointment, hasSeveral ? 1 : 0),
      },
    ];
  };
