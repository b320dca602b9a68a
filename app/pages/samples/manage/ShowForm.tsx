import type { Option } from '../../../api';
import type { StockRow } from '../../../api/records/stock';
import {
  codeProblem,
  type Field,
  FileUploadPWX,
  FormScreen,
  need,
  parseScanCode,
  phrase,
  pickGroup,
  pickStock,
  pickStore,
  type SampleStore,
  ShownError,
  submitSamples,
  type UploadItem,
} from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { session } from '../../../core/store';

interface Machine {
  stock?: StockRow;
  code: string;
  picture: UploadItem[];
}

interface Application {
  store?: SampleStore;
  /** The store's type: whether it is a specialty store. */
  kind?: string;
  group?: Option;
  machines: Machine[];
}

/** The channel of national chains, which agree on their displays with another department. */
const nationalChain = 5600;
const nationalChainMessage =
  '该商家的渠道类别属于全国性连锁，不可发起上样流程，如有疑问请联系中国区客户发展部。';

const modelOf = ({ stock }: Machine) => stock?.zzprdmodel ?? '';

const missingMessage = (field: string) => (_: Machine, number: number) =>
  `第${number}条产品信息 ${field} 不能为空`;

const machineFields = ({ group }: Application): Field<Machine>[] => [
  {
    kind: 'pick',
    key: 'stock',
    label: '型号',
    required: missingMessage('型号'),
    text: machine =>
      machine.stock ? modelOf(machine) + phrase`(库存${machine.stock.bigQty})` : '',
    pick: async () =>
      (await pickStock({ from: 'Prototype', wlzCode: group?.key, wmrWarehouseType: '70' }))?.row,
  },
  {
    kind: 'text',
    key: 'code',
    label: '条码',
    placeholder: '请输入/点击扫描',
    required: missingMessage('条码'),
    scan: parseScanCode,
    rules: [
      [
        async (machine, number) => {
          const problem = await codeProblem(machine.code, modelOf(machine));
          return problem && `第${number}条产品信息 ${problem}`;
        },
        '',
      ],
    ],
  },
  {
    kind: 'photos',
    key: 'picture',
    label: '效果图',
    required: missingMessage('效果图'),
    uploader: FileUploadPWX,
    max: 1,
  },
];

const fields: Field<Application>[] = [
  {
    kind: 'pick',
    key: 'store',
    label: '门店',
    required: true,
    rules: [
      [() => Number(session().customer?.channelId) === nationalChain, nationalChainMessage],
      need('store', '请选择门店'),
    ],
    text: ({ store }) => store?.name ?? '',
    pick: ({ store }) => pickStore(store),
    clears: ['group'],
    fills: ({ store }) => ({ kind: isOne(store?.isExclusiveShop) ? '专卖店' : '非专卖店' }),
  },
  { kind: 'text', key: 'kind', label: '门店类别', disabled: () => true },
  {
    kind: 'pick',
    key: 'group',
    label: '物料组',
    required: '请选物料组',
    text: ({ group }) => group?.name ?? '',
    async pick({ store, group }) {
      if (!store) throw new ShownError('请选择门店', 'info');
      return pickGroup(store, group);
    },
    // The machines belong to the former material group.
    fills: () => ({ machines: [] }),
  },
  {
    kind: 'lines',
    key: 'machines',
    section: '产品信息',
    label: '产品',
    add: ['添加型号', '继续添加'],
    fields: machineFields,
    newLine({ group }) {
      if (!group) throw new ShownError('请选择物料组', 'info');
      return { code: '', picture: [] };
    },
    rules: [[({ machines }) => !machines.length, '请添加产品信息']],
  },
];

interface Props {
  /** Called after each try. Even without an answer, the request may have arrived. */
  onTried: () => void;
  onSent: () => void;
}

/** Form to request the display of machines from the dealer's stock in a store. */
export const ShowForm = ({ onTried, onSent }: Props) => (
  <FormScreen<Application>
    initial={{ machines: [] }}
    fields={fields}
    sendLabel="确认提交"
    send={({ store, machines }) =>
      submitSamples(
        'show',
        store as SampleStore,
        machines.map(machine => ({
          modeName: modelOf(machine),
          machineSn: machine.code,
          yjCheckPicture: machine.picture[0]?.fileName ?? '',
        })),
      ).finally(onTried)
    }
    refusalTitle="提交失败"
    done="提交成功"
    afterwards={onSent}
    lookAt="我的样机"
  />
);
