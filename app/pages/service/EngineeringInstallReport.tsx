import { MainApiClient as api, ask, options, optionsOf, terminal } from '../../api';
import {
  addressFields,
  Facts,
  type Field,
  FormScreen,
  ifNotRefused,
  palette,
  type Receiver,
  recognitionField,
} from '../../ComponentLibrary';
import { appointmentText, hasPassed, pickAppointment, tooLate } from './report/appointment';
import {
  asksHow,
  flashes,
  type Installation,
  type InstallationLine,
  installationContent,
  installedLines,
  waitingFor,
} from './site/install';

interface List {
  fieldName: string;
  params: object[];
}

/** How machines can be installed, before anything is asked. */
async function begin(): Promise<Installation> {
  // Few suppliers ask for them.
  const lists: List[] | undefined = await ifNotRefused(ask(api.epinstall_paramsnd_GET));
  const ways = lists?.find(({ fieldName }) => fieldName === 'installModel')?.params;
  return {
    code: '',
    lines: [],
    ways: optionsOf(ways ?? []),
    regions: {},
    street: '',
    contact: '',
    phone: '',
  };
}

const lineFields = (site: Installation, line: InstallationLine): Field<InstallationLine>[] => [
  {
    kind: 'block',
    key: 'product',
    draw: ({ brand, color, toInstallNum }) => (
      <Facts
        rows={[
          ['品牌', brand],
          ['颜色', color, { when: color }],
          ['待安装数量', toInstallNum, { colour: palette.waiting }],
        ]}
      />
    ),
  },
  { kind: 'quantity', key: 'quantity', label: '报装数量(台)', min: 0, max: line.toInstallNum },
  {
    kind: 'choice',
    key: 'way',
    label: '安装方式',
    shown: () => asksHow(site),
    options: site.ways,
  },
  {
    kind: 'chips',
    beside: true,
    key: 'flashed',
    label: '是否刷机',
    shown: () => asksHow(site),
    options: flashes,
  },
];

const fields: Field<Installation>[] = [
  {
    kind: 'choice',
    key: 'group',
    section: '基本信息',
    label: '物料组',
    required: '请选择物料组',
    options: () => options(api.comm_queryMatklCodend_GET),
    clears: ['supplier'],
  },
  {
    kind: 'choice',
    key: 'supplier',
    label: '供应商',
    required: '请选择供应商',
    shown: ({ group }) => group,
    options: ({ group }) =>
      options(api.custShop_querySupListByMatklnd_GET, { matklCode: group?.key }),
    fills: () => ({ code: '' }),
  },
  {
    kind: 'text',
    key: 'code',
    label: '工程编码',
    required: '请输入工程编码',
    shown: ({ supplier }) => supplier,
    // What waits at one site is no part of another.
    fills: () => ({ lines: [] }),
    verify: waitingFor,
  },
  { ...(recognitionField as Field<Receiver & Installation>), section: '服务信息' },
  { kind: 'text', key: 'contact', label: '用户姓名', required: '请输入用户姓名' },
  { kind: 'phone', key: 'phone', label: '用户手机号', required: '请输入用户手机号' },
  ...addressFields<Installation>('regions', 'street', {
    label: '安装地区',
    missing: ['请选择安装地区', '请输入详细地址'],
  }),
  {
    kind: 'pick',
    key: 'appointment',
    label: '预约服务时间',
    required: '请选择预约服务时间',
    rules: [[hasPassed, tooLate]],
    text: ({ appointment }) => appointmentText(appointment),
    pick: ({ appointment }) => pickAppointment(appointment, 1),
  },
  {
    kind: 'lines',
    key: 'lines',
    label: '产品',
    title: ({ product }: InstallationLine) => product,
    fields: lineFields,
    rules: [[site => !installedLines(site).length, '选择报装数量不能为0']],
  },
];

/** Has machines installed that were bought for a building site. */
export default function EngineeringInstallReport() {
  return (
    <FormScreen<Installation>
      title="工程报装"
      load={begin}
      fields={fields}
      send={site =>
        terminal('saveInstallToQuorin', { content: installationContent(site) }, { ok: [0] })
      }
      done="报装成功"
      lookAt={{ name: '服务工单', route: 'ServiceWorkOrderList' }}
    />
  );
}
