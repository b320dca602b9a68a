import { type Field, FormScreen, useLeave, useParams } from '../../ComponentLibrary';
import type { PosterTexts } from './posters/poster';

const fields: Field<PosterTexts>[] = [
  {
    kind: 'text',
    key: 'storeName',
    label: '门店名称',
    placeholder: '请填写门店名称',
    required: '请输入门店名称',
  },
  {
    kind: 'long',
    key: 'storeAddress',
    label: '门店地址',
    placeholder: '请填写门店地址',
    required: '请输入门店地址',
  },
  {
    kind: 'text',
    key: 'phone',
    label: '联系电话',
    placeholder: '请输入联系电话',
    required: '请输入联系电话',
  },
];

/** Form for the store data that is printed on a poster. */
export default function EditPosterContent() {
  const {
    storeName = '',
    storeAddress = '',
    phone = '',
    previewCallBack,
  } = useParams<'EditPosterContent'>();
  const leave = useLeave();
  return (
    <FormScreen<PosterTexts>
      title="海报内容编辑"
      fields={fields}
      initial={{ storeName, storeAddress, phone }}
      sendLabel="确认提交"
      next={texts => {
        previewCallBack?.(texts);
        leave();
      }}
    />
  );
}
