import { MainApiClient as api, ask } from '../../api';
import type { SampleLine } from '../../api/records/samples';
import { noticeRefusal } from '../../components/refusals';
import { askForm } from '../../components/screen/askForm';
import type { Field } from '../../components/screen/form/fields';
import { FileUploadPWX } from '../../components/upload/uploaders';
import type { UploadItem } from '../../components/upload/useUploads';
import { codeProblem, parseScanCode } from './codes';

interface Machine {
  code: string;
  picture: UploadItem[];
}

const fieldsFor = (model: string): Field<Machine>[] => [
  {
    kind: 'text',
    key: 'code',
    label: '条码',
    placeholder: '请输入/点击扫描',
    required: '请输入条码',
    scan: parseScanCode,
    rules: [[({ code }) => codeProblem(code, model), '']],
  },
  {
    kind: 'photos',
    key: 'picture',
    label: '附件',
    required: '请上传附件',
    uploader: FileUploadPWX,
    max: 1,
    note: '注：上传图片任意格式(只允许1张)，附件大小不能大于5M',
  },
];

/** Asks for the machine that is now on display. Returns nothing if the user cancels. */
export function askMachine(line: SampleLine) {
  const { workOrderDetailNo, modeName, storeKdvCode, machineSn = '' } = line;
  const { yjCheckPicture: fileName, yjCheckPictureHref: url } = line;
  return askForm<Machine>('添加上样信息', {
    fields: fieldsFor(modeName),
    initial: { code: machineSn, picture: url ? [{ fileName, url }] : [] },
    send: ({ code, picture: [picture] }) => {
      const machine = {
        modeName,
        storeKdvCode,
        machineSn: code,
        yjCheckPicture: picture?.fileName,
      };
      const fields = { workOrderDetailNo, machineSns: [machine] };
      return noticeRefusal(ask(api.yj_qvzSpecialYjCheckAndUpnd_POST, fields, { ok: [200, 0] }));
    },
  });
}
