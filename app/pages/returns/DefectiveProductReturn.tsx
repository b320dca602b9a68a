import { useState } from 'react';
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

/** An application in the older form, which doesn't verify the machines. */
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

/** "通信配送": only for telecom products, which aren't returned here. */
const telecomDelivery = '05';

async function load(): Promise<Application> {
  const defaults = await submissionInit();
  return {
    ...defaults,
    groups: [],
    addresses: [],
    pictures: [],
    // The user can't enter these, and the form can't be sent without them.
    fileFlag: mustExist(defaults.fileFlag),
    customerName: mustExist(defaults.customerName || undefined),
    pickUp: mustExist(defaults.pickUps[0]),
    pickUps: defaults.pickUps.filter(({ key }) => key !== telecomDelivery),
  };
}

async function groupChanges({ supplier, group }: Pick<Application, 'supplier' | 'group'>) {
  const addresses = await loadReturnAddresses(supplier, group);
  if (!addresses.length) Toast.fail('暂无商家地址信息', 1);
  return { addresses, address: addresses[0] };
}

async function supplierChanges({ supplier }: Application): Promise<Partial<Application>> {
  const groups = await loadDefectGroups(supplier);
  const [group] = groups;
  if (group) return { groups, group, ...(await groupChanges({ supplier, group })) };
  Toast.fail('暂无物料组信息', 1);
  return { groups, group, addresses: [], address: undefined };
}

/** Each choice depends on the previous one. Without options, a press on the field shows why. */
function optionsOrMessage(options: Option[], ...messages: (string | false)[]) {
  const message = !options.length && messages.find(Boolean);
  if (message) throw new ShownError(message);
  return options;
}

/** Some suppliers need pictures of the damage. */
const needsPictures = ({ supplier }: Application) => `${supplier?.key ?? ''}`.startsWith('67');

const fields: Field<Application>[] = [
  { kind: 'text', key: 'customerName', label: '客户名称', disabled: () => true },
  {
    kind: 'choice',
    key: 'supplier',
    label: '供应商',
    placeholder: '请选择供应商',
    options: ({ organisations }) => organisations,
    lookUp: supplierChanges,
  },
  {
    kind: 'choice',
    key: 'group',
    label: '物料组',
    placeholder: '请选择物料组',
    options: ({ supplier, groups }) =>
      optionsOrMessage(groups, !supplier && '请选择供应商', '暂无物料组数据'),
    lookUp: groupChanges,
  },
  {
    kind: 'choice',
    key: 'address',
    label: '商家地址',
    placeholder: '请选择商家地址',
    options: ({ supplier, group, addresses }) =>
      optionsOrMessage(
        addresses,
        !supplier && '请选择供应商',
        !group && '请选择物料组',
        '暂无商家地址数据',
      ),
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
    shown: needsPictures,
  },
];

const requiredFields = [
  'customerName',
  'supplier',
  'group',
  'address',
  'contact',
  'phone',
  'pickUp',
] as const;

const openProductPage = (application: Application, onSent: () => void) => {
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
    onSent,
  });
};

/** Enters to whom damaged machines are returned. The machines are entered on the next page. */
export default function DefectiveProductReturn() {
  const [isSent, setIsSent] = useState(false);
  return (
    <FormScreen<Application>
      title="残次品退货"
      load={load}
      fields={fields}
      checks={[
        [application => requiredFields.some(key => isBlank(application[key])), '请完善信息'],
        [application => needsPictures(application) && !application.pictures.length, '请上传图片'],
      ]}
      sendLabel="添加产品"
      next={application => openProductPage(application, () => setIsSent(true))}
      leaving={isSent ? false : undefined}
    />
  );
}
