import { MainApiClient as api, ask, StoreInspectionClient as inspection } from '../../api';
import type { Id } from '../../api/records/common';
import {
  type Field,
  FileUploadPdq,
  FormScreen,
  type UploadItem,
  useParams,
  useSteps,
} from '../../ComponentLibrary';
import { FailedItems } from './inspection/FailedItems';

interface Solution {
  photos: UploadItem[];
  remark: string;
}

const fields: Field<Solution>[] = [
  {
    label: '整改结果',
    key: 'photos',
    kind: 'photos',
    uploader: FileUploadPdq,
    max: 3,
    required: '请上传图片',
  },
  { label: '备注', key: 'remark', kind: 'long', max: 100, placeholder: '请输入备注' },
];

/** What an inspection found wrong in a store, and how that was mended. */
export default function Rectification() {
  const { sourceId = '', read } = useParams<{ sourceId: Id; read: boolean }>();
  const step = useSteps();

  async function send({ photos, remark }: Solution) {
    const solution = {
      ...{ resultId: sourceId, planConent: remark },
      imgList: photos.map(({ id: urlId, fileMapperPath: imgName }) => ({ urlId, imgName })),
    };
    await step(
      'solution',
      solution,
      fields => ask(inspection.app_storeCheck_saveStoreProPlando_POST, fields),
      '整改结果已提交，不能再修改。是否按已提交的内容继续？',
    );
    await ask(api.custShop_updateDelegatend_POST, { pwxId: `${sourceId}` });
  }
  return (
    <FormScreen<Solution>
      title="整改通知"
      header={<FailedItems id={sourceId} />}
      fields={read ? [] : fields}
      initial={{ photos: [], remark: '' }}
      locked={read}
      send={send}
      done="提交成功"
      lookAt="待办"
    />
  );
}
