import { MainApiClient as api } from '../../../api';
import { ask, raw } from '../../../api/ask';
import type { StoredFile } from '../../../api/records/files';
import { HostConfig } from '../../../core/HostConfig';
import { isAndroid } from '../../../core/PlatformFlags';
import { refuses, sessionHeaders } from '../../../core/request';
import type { PickedFile } from '../../../platform/camera';
import { filePart } from '../../../platform/transfer';
import type { FileStore, UploadItem } from '../useUploads';
import { asImage, failedText, sendFiles, uploadOptions, withPrefix } from './send';

/** Throws if the back end refused the file, also if it gives no reason. */
function storedOrThrow(answer: StoredFile | undefined): StoredFile {
  if (answer?.flag && !refuses(answer)) return answer;
  throw new Error(answer?.msg || answer?.message || failedText);
}

const endpoints = {
  addshop: api.comm_methoduploadFilendfileTypeaddshop_POST,
  baoxiu: api.comm_methoduploadFilendfileTypebaoxiu_POST,
  shopactivity: api.comm_methoduploadFilendfileTypeshopactivity_POST,
  guest: api.comm_methoduploadFileapifileTypeaddshop_POST,
};

type ToItem = (stored: StoredFile, file: PickedFile) => UploadItem;

/** Uses `ask`, like other requests. */
const sendAsRequest = (fileType: string | undefined, item: ToItem): FileStore =>
  async function store(file, control) {
    const extension = /\.(\w+)$/.exec(file.name)?.[1] ?? 'jpg';
    const file1 = await filePart(file.uri, `file1.${extension}`, file.type);
    const headers = { Accept: '*/*', 'Content-Type': 'multipart/form-data' };
    const settings = { options: { headers, ...uploadOptions(control) } };
    const endpoint = endpoints[fileType as keyof typeof endpoints];
    const answer = await (endpoint
      ? ask(endpoint, { file1 }, settings)
      : ask(api.comm_methoduploadFilend_POST, { file1, fileType }, settings));
    return item(storedOrThrow(answer), file);
  };

/** Doesn't use `ask`, because a video on a slow connection takes longer than its timeout. */
const sendAsUpload = (fileType: string | undefined, item: ToItem): FileStore =>
  async function store(file, control) {
    const { ssologintoken = '', mobileId = '' } = sessionHeaders();
    const query = fileType ? `?fileType=${encodeURIComponent(fileType)}` : '';
    const answer = await sendFiles(
      `${HostConfig.kdvhost}/comm/method=uploadFile.nd${query}`,
      { file1: await filePart(file.uri, file.name, file.type) },
      { headers: { ssologintoken, mobileId }, ...control },
      '上传图片失败',
    );
    return item(storedOrThrow(answer), file);
  };

export const localItem: ToItem = ({ businessId }, { uri }) => ({ businessId, path: uri });
export const remoteItem: ToItem = ({ businessId, url }) => ({ businessId, path: url });

/** Stores files at the main back end. `fileType`: what they belong to. */
export const mainStore = (fileType?: string, item = localItem): FileStore =>
  isAndroid && fileType !== 'shopactivity'
    ? sendAsUpload(fileType, item)
    : withPrefix(sendAsRequest(fileType, item));

/** For users without an account. */
export const guestStore = sendAsRequest('guest', ({ businessId }, { uri }) => ({
  id: businessId,
  url: uri,
}));

/** Vouchers of a specialty store. */
export const voucherStore = (fileType?: string): FileStore =>
  async function store(file, control) {
    const answer = await ask(
      api.kdv_basisrest_specialUploadFilend_POST,
      { file: asImage(file), fileName: 'file1.jpg', fileType },
      { ...raw, options: uploadOptions(control) },
    );
    return { id: storedOrThrow(answer).id, path: file.uri };
  };
