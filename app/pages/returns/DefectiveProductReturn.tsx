import type { Option } from '../../api';
import {
  type Field,
  FileUpload,
  FormScreen,
  isBlank,
  loadDefectGroups,
  loadReturnAddresses,
  mustExist,
  NavigationService,
  ShownError,
  submissionInit,
  Toast,
  type UploadItem,
} from '../../ComponentLibrary';

/** An application as it was made before every machine was verified. */
interface Application {
  fileFlag: string;
  customerName: string;
  organisations: Option[];
  pickUps: Option[];
  groups: Option[];
  addresses: Option[];
  supplier?: Option;
  group?: Option;
  address?: Option;
  contact: string;
  phone: string;
  pickUp?: Option;
  pictures: UploadItem[];
}

/** Goods of their own go back by their own delivery, which isn't offered here. */
const byCarrier = '05';

async function begin(): Promise<Application> {
  const offered = await submissionInit();
  return {
    ...offered,
    groups: [],
    addresses: [],
    pictures: [],
    // The user can't fill these in: without them the form could never be sent.
    fileFlag: mustExist(offered.fileFlag),
    customerName: mustExist(offered.customerName || undefined),
    pickUp: mustExist(offered.pickUps[0]),
    pickUps: offered.pickUps.filter(({ key }) => key !== byCarrier),
  };
}

async function ofGroup({ supplier, group }: Pick<Application, 'supplier' | 'group'>) {
  const addresses = await loadReturnAddresses(supplier, group);
  if (!addresses.length) Toast.fail('暂无商家地址信息', 1);
  return { addresses, address: addresses[0] };
}

async function ofSupplier({ supplier }: Application): Promise<Partial<Application>> {
  const groups = await loadDefectGroups(supplier);
  const [group] = groups;
  if (group) return { groups, group, ...(await ofGroup({ supplier, group })) };
  Toast.fail('暂无物料组信息', 1);
  return { groups, group, addresses: [], address: undefined };
}

/** Each choice depends on the one before. Without options, a press tells what is missing. */
function offered(options: Option[], ...missing: (string | false)[]) {
  const reason = !options.length && missing.find(Boolean);
  if (reason) throw new ShownError(reason);
  return options;
}

/** Some suppliers want to see what is wrong. */
const wantsPictures = ({ supplier }: Application) => `${supplier?.key ?? ''}`.startsWith('67');

const fields: Field<Application>[] = [
  { kind: 'text', key: 'customerName', label: '客户名称', disabled: () => true },
  {
    kind: 'choice',
    key: 'supplier',
    label: '供应商',
    placeholder: '请选择供应商',
    options: ({ organisations }) => organisations,
    lookUp: ofSupplier,
  },
  {
    kind: 'choice',
    key: 'group',
    label: '物料组',
    placeholder: '请选择物料组',
    options: ({ supplier, groups }) =>
      offered(groups, !supplier && '请选择供应商', '暂无物料组数据'),
    lookUp: ofGroup,
  },
  {
    kind: 'choice',
    key: 'address',
    label: '商家地址',
    placeholder: '请选择商家地址',
    options: ({ supplier, group, addresses }) =>
      offered(addresses, !supplier && '请选择供应商', !group && '请选择物料组', '暂无商家地址数据'),
    search: true,
  },
  { kind: 'text', key: 'contact', label: '联系人', placeholder: '请填写联系人' },
  { kind: 'phone', key: 'phone', label: '联系电话', placeholder: '请填写联系电话', max: 11 },
  { kind: 'choice', key: 'pickUp', label: '拉货方式', options: ({ pickUps }) => pickUps },
  {
    kind: 'photos',
    key: 'pictures',
    label: '图片',
    uploader: FileUpload,
    max: 6,
    shown: wantsPictures,
  },
];

const asked = [
  'customerName',
  'supplier',
  'group',
  'address',
  'contact',
  'phone',
  'pickUp',
] as const;

const lead = (application: Application) => {
  const { supplier, group, address, pickUp, fileFlag, contact, phone } = application;
  if (!supplier || !group || !address || !pickUp) return;
  NavigationService.navigate('AddProduct', {
    fileFlag,
    rebackCode: pickUp.key,
    reback: pickUp.name,
    proposerName: contact,
    proposerTel: phone,
    organizationCode: supplier.key,
    organizationName: supplier.name,
    returnAdr: address.name,
    returnAddressId: address.key,
    productModel: group.key,
    material: group.name,
  });
};

/** Says to whom damaged machines go back; which ones is asked on the next page. */
export default function DefectiveProductReturn() {
  return (
    <FormScreen<Application>
      title="残次品退货"
      load={begin}
      fields={fields}
      checks={[
        [application => asked.some(key => isBlank(application[key])), '请完善信息'],
        [one => wantsPictures(one) && !one.pictures.length, '请上传图片'],
      ]}
      sendLabel="添加产品"
      next={lead}
    />
  );
}
