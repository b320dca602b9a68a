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
import { appointmentText, hasPassed, pickAppointment, tooLateMessage } from './report/appointment';
import {
  type Installation,
  type InstallationLine,
  installationContent,
  installedLines,
  loadWaitingProducts,
  needsInstallWay,
  softwareOptions,
} from './site/install';

interface List {
  fieldName: string;
  params: object[];
}

/** An empty form, with the possible ways to install machines. */
async function newInstallation(): Promise<Installation> {
  // The form opens without them after a refusal, because only few suppliers need them.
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
    shown: () => needsInstallWay(site),
    options: site.ways,
  },
  {
    kind: 'chips',
    inline: true,
    key: 'flashed',
    label: '是否刷机',
    shown: () => needsInstallWay(site),
    options: softwareOptions,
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
    // The products belong to the site of the former code.
    fills: () => ({ lines: [] }),
    verify: loadWaitingProducts,
    rules: [[({ lines }) => !lines.length, '没有找到该工程编码的待安装产品']],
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
    rules: [[hasPassed, tooLateMessage]],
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

/** Form to request the installation of machines that were bought for a building site. */
export default function EngineeringInstallReport() {
  return (
    <FormScreen<Installation>
      title="工程报装"
      load={newInstallation}
      fields={fields}
      send={site =>
        terminal('saveInstallToQuorin', { content: installationContent(site) }, { ok: [0] })
      }
      done="报装成功"
      lookAt={{ name: '服务工单', route: 'ServiceWorkOrderList' }}
    />
  );
}
