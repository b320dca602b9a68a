import { StoreInspectionClient as inspection, MainApiClient as main } from '../../../api';
import { ask, raw } from '../../../api/ask';
import type { StoredPicture } from '../../../api/records/visits';
import { HostConfig } from '../../../core/HostConfig';
import { Toast } from '../../../core/kit';
import { sessionHeaders } from '../../../core/request';
import { session } from '../../../core/store';
import { filePart } from '../../../platform/transfer';
import type { FileStore } from '../useUploads';
import { asImage, explained, failed, onItsWay, sendFiles } from './send';

/** Attachments that the dealer-management gateway keeps. */
export const gatewayStore: FileStore = async (file, way) => {
  const { account, kdvCode } = session();
  const name = encodeURIComponent(account?.account ?? '');
  const sent = await sendFiles(
    `${HostConfig.dmshost}/wechatEntrance/entrance.do?method=uploadAttachment&type=1&account=${name}`,
    {
      file: await filePart(file.uri, file.name, file.type),
      kdvCode,
      businessType: 'retailOrder',
    },
    { headers: sessionHeaders(), ...way },
  );
  // The gateway hands over its answer as a text that holds JSON.
  const answer = typeof sent === 'string' ? JSON.parse(sent) : sent;
  const [stored] = answer.data ?? [];
  if (Number(answer.code) !== 0 || !stored) throw new Error(answer.msg || failed);
  const { id, fileMapperPath, fileRealName } = stored;
  return { businessId: id, path: fileMapperPath, url: fileMapperPath, name: fileRealName };
};

/** Pictures and videos of evaluations. */
export const evaluationStore: FileStore = async (file, way) => {
  const { code, msg, data } = await sendFiles(
    `${HostConfig.kdvhost}/kdv/basis-rest/uploadOssFileForMobile.nd`,
    { file: await filePart(file.uri, file.name, file.type) },
    { headers: sessionHeaders(), ...way },
  );
  const stored = Number(data?.success) === 1;
  if (!stored) throw new Error(msg || failed);
  // It may have something to say about a file that it took.
  if (Number(code) !== 0) Toast.fail(msg);
  return { url: data.msg, type: data.type };
};

const largest = 51_200_000;

/** The picture of a sample machine. */
export const sampleStore = explained(async (file, way) => {
  if ((file.size ?? 0) > largest) {
    Toast.info('图片过大');
    return undefined;
  }
  const { fileName, url } = await ask(
    main.pwx_pwxApind_POST,
    { serviceCode: 'uploadSingleFileByQvz', file: asImage(file) },
    {
      ok: [200],
      pick: ({ data }): { fileName: string; url: string } => data,
      options: onItsWay(way),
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
  /** 1 marks a picture of the shop front, which is looked at by the back end. */
  doorHead?: string | number;
  isSpecialShop?: string;
  callBack?: () => void;
}

/** Photos of a store inspection; one that is no proper shop front is kept, but marked. */
export const inspectionStore =
  ({ doorHead, isSpecialShop, callBack }: Inspected): FileStore =>
  async (file, way) => {
    const { success, returnMsg, returnData } = await ask(
      inspection.app_file_uploadQvzdo_POST,
      { fileModuleName: 'publicPictures', file: `image/jpeg;base64,${file.base64}` },
      { ...raw, pick: (answer): StoredAnswer => answer, options: onItsWay(way) },
    );
    if (!success) throw new Error(returnMsg || '上传图片失败');
    if (!returnData) throw new Error(failed);
    const looked = Number(doorHead) === 1 && isSpecialShop === '1';
    const objection =
      looked &&
      (await ask(
        main.pwx_pwxApind_POST,
        { serviceCode: 'recognizeStoreCheckIn', id: returnData.id, businessId: 'app' },
        // Whatever it says of the photo, the photo is stored.
        { ...raw, pick: ({ returnData }): string | undefined => returnData },
      ));
    if (objection) callBack?.();
    return { ...returnData, isQualified: !objection };
  };

/** One picture for the online mall, which names it without its scheme. */
export const mallStore =
  (msid?: string): FileStore =>
  async (file, way) => {
    const address = await ask(
      main.pwx_pwxApi2api_POST,
      { msid, serviceCode: 'velmoraApiUploadBase64', data: { data: asImage(file) } },
      { pick: ({ data }): string | undefined => data, options: onItsWay(way) },
    );
    if (!address) throw new Error(failed);
    return { path: `https:${address}` };
  };
