import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import {
  type Fact,
  Facts,
  type Field,
  FileUploadBzbx,
  FormScreen,
  type Receiver,
  type Regions,
  toastFailure,
  type UploadItem,
  useParams,
} from '../../ComponentLibrary';
import { isOne, splitByComma } from '../../core/CommonUtils';
import { session } from '../../core/store';
import { appointmentText, slots } from './report/appointment';
import { personFields, personPayload } from './report/person';

/** A machine on display, and its former repair request. */
export interface Params extends Regions {
  /** A new request, a new one after a rejection, or a read-only view. */
  type: 'submit' | 'again' | 'detail';
  yjid?: Id;
  orgCode?: string;
  userPhone?: string;
  userName?: string;
  userAddress?: string;
  store: { id?: Id; fullName?: string };
  storeName?: string;
  productName: string;
  /** The first day on display. */
  productDate?: string;
  machineCode?: string;
  describe?: string;
  /** URLs of the uploaded vouchers, separated by commas. */
  scripUrl?: string;
  /** "2024-05-06 08:30-12:30" */
  reportDateStr?: string;
  /** True or 1 if the appointment `reportDateStr` is shown. */
  showTimer?: boolean | Id;
}

interface Repair extends Receiver {
  store: Params['store'];
  brand?: { brandId: Id; brandName: string };
  machineCode: string;
  text: string;
  proofs: UploadItem[];
}

async function loadRepair(params: Partial<Params>): Promise<Repair> {
  const { account } = session();
  const { province, city, district, town, store = {}, scripUrl, productName } = params;
  const brandRequest = ask(api.reportInstallRepair_queryBrandByProductCodend_POST, {
    productCode: productName,
  });
  return {
    phone: params.userPhone ?? account?.mobile ?? '',
    contact: params.userName ?? account?.userName ?? '',
    regions: { province, city, district, town },
    street: params.userAddress ?? '',
    store: { ...store, fullName: params.storeName || store.fullName },
    brand: await toastFailure(brandRequest).catch(failure => {
      // After signing in, the page is loaded again.
      if (!session().sessionid) throw failure;
      return undefined;
    }),
    machineCode: params.machineCode ?? '',
    text: params.describe ?? '',
    proofs: splitByComma(scripUrl).map(path => ({ path })),
  };
}

function visitFact({ type, showTimer, reportDateStr = '' }: Partial<Params>): Fact {
  if (type !== 'detail' || !isOne(showTimer))
    return ['服务时间说明', '营销中心审批通过后次日会有专业的服务工程师联系您，请耐心等待。'];
  const [day = '', part = ''] = reportDateStr.split(' ');
  const slot = slots.find(({ time }) => part.includes(time));
  return ['预约服务时间', slot && appointmentText({ day, slot })];
}

const fieldsFor = (params: Partial<Params>): Field<Repair>[] => [
  ...personFields,
  {
    kind: 'block',
    key: 'store',
    draw: ({ store }) => <Facts rows={[['所属门店', store.fullName]]} />,
    rules: [[({ store }) => !store.id, '请选择所属门店']],
  },
  {
    kind: 'block',
    key: 'brand',
    section: '服务信息',
    draw: ({ brand }) => (
      <Facts
        rows={[
          ['服务类型', '维修'],
          ['报修产品', params.productName],
          ['产品品牌', brand?.brandName],
          ['上样日期', params.productDate],
        ]}
      />
    ),
  },
  {
    kind: 'text',
    key: 'machineCode',
    label: '机身编码',
    placeholder: '请点击扫描',
    required: '请输入机身编码',
    scan: code => code,
  },
  {
    kind: 'long',
    key: 'text',
    label: '故障描述',
    placeholder: '请填写产品故障问题',
    required: '请输入故障描述',
    max: 100,
  },
  {
    kind: 'photos',
    key: 'proofs',
    label: '上传凭证',
    required: '请上传凭证',
    uploader: FileUploadBzbx,
    max: 3,
    note: params.type === 'detail' ? undefined : '注：可上传图片/视频(最多3张)，不超过20M',
  },
  { kind: 'block', key: 'text', draw: () => <Facts rows={[visitFact(params)]} /> },
];

/** Form to request the repair of a machine on display, or to view such a request. */
export default function RepairReport() {
  const params = useParams<Params>();
  const { type, yjid: yjId, orgCode, productName: productCode, productDate } = params;
  return (
    <FormScreen<Repair>
      title="样机报修"
      load={() => loadRepair(params)}
      fields={fieldsFor(params)}
      locked={type === 'detail'}
      confirm={
        type === 'again'
          ? {
              content: '工单信息修改，需重新进行审批，请确认是否提交',
              cancel: '我再想想',
              maskClosable: true,
            }
          : undefined
      }
      send={repair =>
        ask(api.reportInstallRepair_savend_POST, {
          ...personPayload(repair),
          shopKdvCode: '',
          shopId: repair.store.id,
          yjId,
          orgCode,
          productCode,
          buyDateStr: productDate && `${productDate} 00:00:00`,
          bodyCode: repair.machineCode,
          describe: repair.text,
          scripUrl: repair.proofs.map(({ path }) => path).join(','),
          brandId: repair.brand?.brandId,
        })
      }
      done="提交成功"
      lookAt="样机报修工单"
    />
  );
}
