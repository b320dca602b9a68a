import {
  type Action,
  ActionBar,
  addressFields,
  type Field,
  FileUploadCommon,
  FormScreen,
  useParams,
} from '../../ComponentLibrary';
import type { UploaderProps } from '../../components/upload/Uploader';
import { Approval } from './form/Approval';
import {
  openRequest,
  revokeRequest,
  type StoreRequest,
  sendRequest,
  sinkOptions,
} from './form/request';
import { StorePlace } from './form/StorePlace';

const isPublished = ({ checkStatus }: StoreRequest) => checkStatus === '发布';

const StorePictures = (props: UploaderProps) => <FileUploadCommon {...props} fileType="addshop" />;

const photo = (key: 'fronts' | 'licences', label: string): Field<StoreRequest> => ({
  kind: 'photos',
  key,
  label,
  uploader: StorePictures,
  max: 1,
  required: `请添加${label}`,
});

const fields: Field<StoreRequest>[] = [
  { kind: 'text', key: 'fullName', label: '门店名称', required: '请输入门店名称' },
  { kind: 'text', key: 'searchTerm', label: '门店简称', required: '请输入门店简称' },
  { kind: 'chips', key: 'sink', label: '是否下沉门店', options: sinkOptions, inline: true },
  ...addressFields<StoreRequest>('regions', 'shAddress', {
    label: '所在地区',
    missing: ['所在地区请选择完整地址', '请输入详细地址'],
  }),
  {
    kind: 'block',
    key: 'place',
    draw: (request, set) => (
      <StorePlace
        value={request.place}
        isNew={!request.id}
        onChange={
          isPublished(request)
            ? undefined
            : (place, address) => set({ place, shAddress: address || request.shAddress })
        }
      />
    ),
  },
  {
    kind: 'text',
    key: 'managerName',
    section: '门店经理',
    label: '姓名',
    required: '请输入门店经理姓名',
  },
  // Landlines such as "0532-88886666" are allowed, too.
  { kind: 'text', key: 'managerTel', label: '电话', required: '请输入门店经理电话' },
  {
    kind: 'long',
    key: 'remark',
    label: '备注',
    placeholder: '请输入备注',
    required: '请输入备注',
  },
  { ...photo('fronts', '门店门头照片'), section: '照片' },
  photo('licences', '门店营业执照'),
];

const revoke: Action<StoreRequest> = {
  label: '撤销',
  when: ({ id, checkStatus = '' }) => !!id && !['发布', '作废', '草稿'].includes(checkStatus),
  confirm: '确定撤销该门店申请吗？',
  send: revokeRequest,
  done: '撤销成功！',
  leavesPage: true,
};

/** Form in which a dealer asks the maker to register a store, or edits that request. */
export default function AddStore() {
  const { state = 1, id } = useParams<'AddStore'>();
  const processId = state > 1 ? id : undefined;
  return (
    <FormScreen<StoreRequest>
      title={processId ? '编辑门店' : '新增门店'}
      load={() => openRequest(processId)}
      header={!!processId && <Approval id={processId} />}
      fields={fields}
      locked={isPublished}
      bar={(request, _, submit) => (
        <ActionBar
          row={request}
          of={[
            revoke,
            {
              label: '保存',
              main: true,
              when: () => !isPublished(request),
              send: submit,
              inPlace: true,
            },
          ]}
        />
      )}
      send={sendRequest}
      done={processId ? '修改成功' : '新增成功'}
      lookAt={processId ? undefined : { name: '我新增的门店', route: 'MyAddedStores' }}
    />
  );
}
