import { MainApiClient as api, StoreInspectionClient as terminalApi } from '../../../api';
import { ask, raw } from '../../../api/ask';
import type { StoredPicture } from '../../../api/records/visits';
import { HostConfig } from '../../../core/HostConfig';
import { Toast } from '../../../core/kit';
import { sessionHeaders } from '../../../core/request';
import { session } from '../../../core/store';
import { filePart } from '../../../platform/transfer';
import type { FileStore } from '../useUploads';
import { asImage, failedText, sendFiles, uploadOptions, withPrefix } from './send';

export const gatewayStore: FileStore = async (file, control) => {
  const { account, kdvCode } = session();
  const name = encodeURIComponent(account?.account ?? '');
  const response = await sendFiles(
    `${HostConfig.dmshost}/wechatEntrance/entrance.do?method=uploadAttachment&type=1&account=${name}`,
    {
      file: await filePart(file.uri, file.name, file.type),
      kdvCode,
      businessType: 'retailOrder',
    },
    { headers: sessionHeaders(), ...control },
  );
  // The gateway's answer is a JSON text that contains JSON.
  const answer = typeof response === 'string' ? JSON.parse(response) : response;
  const [stored] = answer.data ?? [];
  if (Number(answer.code) !== 0 || !stored) throw new Error(answer.msg || failedText);
  const { id, fileMapperPath, fileRealName } = stored;
  return { businessId: id, path: fileMapperPath, url: fileMapperPath, name: fileRealName };
};

export const evaluationStore: FileStore = async (file, control) => {
  const { code, msg, data } = await sendFiles(
    `${HostConfig.kdvhost}/kdv/basis-rest/uploadOssFileForMobile.nd`,
    { file: await filePart(file.uri, file.name, file.type) },
    { headers: sessionHeaders(), ...control },
  );
  const isStored = Number(data?.success) === 1;
  if (!isStored) throw new Error(msg || failedText);
  // The back end may also send a message about a stored file.
  if (Number(code) !== 0) Toast.fail(msg);
  return { url: data.msg, type: data.type };
};

const maxBytes = 51_200_000;

export const sampleStore = withPrefix(async (file, control) => {
  if ((file.size ?? 0) > maxBytes) {
    Toast.info('图片过大');
    return undefined;
  }
  const { fileName, url } = await ask(
    api.pwx_pwxApind_POST,
    { serviceCode: 'uploadSingleFileByQvz', file: asImage(file) },
    {
      ok: [200],
      pick: ({ data }): { fileName: string; url: string } => data,
      options: uploadOptions(control),
    },
  );
  return { fileName, url };
});

interface StoredAnswer {
  success?: unknown;
  returnMsg?: string;
  returnData?: StoredPicture;
}

export interface Inspected {
  /** 1: a picture of the shop front, which the back end checks. */
  doorHead?: string | number;
  isSpecialShop?: string;
  callBack?: () => void;
}

/** Photos of a store inspection. A photo without a proper shop front is stored, but marked. */
export const inspectionStore =
  ({ doorHead, isSpecialShop, callBack }: Inspected): FileStore =>
  async (file, control) => {
    const { success, returnMsg, returnData } = await ask(
      terminalApi.app_file_uploadQvzdo_POST,
      { fileModuleName: 'publicPictures', file: `image/jpeg;base64,${file.base64}` },
      { ...raw, pick: (answer): StoredAnswer => answer, options: uploadOptions(control) },
    );
    if (!success) throw new Error(returnMsg || '上传图片失败');
    if (!returnData) throw new Error(failedText);
    const isChecked = Number(doorHead) === 1 && isSpecialShop === '1';
    const objection =
      isChecked &&
      (await ask(
        api.pwx_pwxApind_POST,
        { serviceCode: 'recognizeStoreCheckIn', id: returnData.id, businessId: 'app' },
        // The photo is stored already, whatever the answer is.
        { ...raw, pick: ({ returnData }): string | undefined => returnData },
      ));
    if (objection) callBack?.();
    return { ...returnData, isQualified: !objection };
  };

/** A picture for the online mall, which returns its address without "https:". */
export const mallStore =
  (session: () => undefined | string | Promise<string>): FileStore =>
  async (file, control) => {
    const address = await ask(
      api.pwx_pwxApi2api_POST,
      {
        msid: await session(),
        serviceCode: 'velmoraApiUploadBase64',
        data: { data: asImage(file) },
      },
      { pick: ({ data }): string | undefined => data, options: uploadOptions(control) },
    );
    if (!address) throw new Error(failedText);
    return { path: `https:${address}` };
  };
