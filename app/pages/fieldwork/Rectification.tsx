import { useRef } from 'react';
import { MainApiClient as api, ask, StoreInspectionClient as terminalApi } from '../../api';
import {
  confirm,
  type Field,
  FileUploadPdq,
  FormScreen,
  ShownError,
  type UploadItem,
  useParams,
  useSteps,
} from '../../ComponentLibrary';
import { NotSent } from '../../core/request';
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

/** The problems found in a store's inspection, and a form for their solution. */
export default function Rectification() {
  const { sourceId = '', read } = useParams<'Rectification'>();
  const step = useSteps();
  const isAnswerLost = useRef(false);

  /** After a lost answer, the next try may be refused because the solution is already saved. */
  async function solve({ photos, remark }: Solution) {
    const imgList = photos.map(({ id: urlId, fileMapperPath: imgName }) => ({ urlId, imgName }));
    const solution = { resultId: sourceId, planConent: remark, imgList };
    await ask(terminalApi.app_storeCheck_saveStoreProPlando_POST, solution).catch(async failure => {
      if (failure instanceof NotSent) throw failure;
      const maybeSaved = isAnswerLost.current;
      isAnswerLost.current = !(failure instanceof ShownError);
      if (isAnswerLost.current || !maybeSaved) throw failure;
      const question = `${failure.message}\n上次提交可能已成功，是否按上次的内容继续？`;
      if (!(await confirm(question))) throw new ShownError('', 'silent');
    });
  }
  async function send(solution: Solution) {
    await step('solution', solution, solve, '整改结果已提交，不能再修改。是否按已提交的内容继续？');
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
      lookAt={{ name: '待办', route: 'InHandList' }}
    />
  );
}
