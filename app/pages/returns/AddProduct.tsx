import { MainApiClient as api, ask, options } from '../../api';
import { type Field, FormScreen, NoteBar, useParams } from '../../ComponentLibrary';
import { ShownError } from '../../core/ShownError';
import { type DefectProduct, type DefectRequest, productPairs } from './defectRequest';

const fields: Field<DefectProduct>[] = [
  {
    kind: 'find',
    key: 'productName',
    label: '产品型号',
    placeholder: '请选择产品型号',
    find: term => options(api.product_getDefevtivePrond_GET, { term }),
    required: true,
    // A typed model only counts once it is selected from the list.
    rules: [[({ productName }) => productName?.name && !productName.key, '请选择产品型号']],
  },
  {
    kind: 'text',
    key: 'machineNum',
    label: '机型',
    placeholder: '请输入23位机号',
    max: 23,
    required: true,
  },
  { kind: 'text', key: 'crmCode', label: 'CRM鉴定工单号', placeholder: '请输入CRM鉴定工单号' },
  { kind: 'date', key: 'checkDate', label: '鉴定日期', placeholder: '请选择鉴定日期' },
  { kind: 'text', key: 'remarks', label: '备注信息', placeholder: '点击填写备注信息' },
];

const newProduct = (): DefectProduct => ({
  machineNum: '',
  crmCode: '',
  checkDate: '',
  remarks: '',
});

const failureMessage = '添加失败';

async function send(application: DefectRequest, products: DefectProduct[]) {
  const { productModel, material, organizationName, ...head } = application;
  const answer = await ask(
    api.defectiveProduct_submissionInfond_POST,
    {
      ...head,
      type: 'handle',
      file1: '',
      fromString: JSON.stringify(productPairs(application, products)),
    },
    { otherwise: failureMessage },
  );
  if (!answer.flag) throw new ShownError(failureMessage);
}

export interface Params extends DefectRequest {
  /** Called when the machines are on their way. */
  onSent?: () => void;
}

/** Enters the damaged machines that are returned, one by one. */
export default function AddProduct() {
  const { title, onSent, ...application } = useParams<'AddProduct'>();
  return (
    <FormScreen<{ products: DefectProduct[] }>
      title="添加产品"
      header={<NoteBar>残次品只能退单机</NoteBar>}
      initial={{ products: [newProduct()] }}
      fields={[
        { kind: 'lines', key: 'products', label: '产品', fields, newLine: newProduct, add: '添加' },
      ]}
      sendLabel="确定"
      send={async ({ products }) => {
        await send(application as DefectRequest, products);
        onSent?.();
      }}
      done="添加成功"
      // The message adds the outer quotes.
      lookAt="残次退”的“退残明细"
    />
  );
}
