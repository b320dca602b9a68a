import { MainApiClient as main } from '../../../api';
import { ask, raw } from '../../../api/ask';
import type { StoredFile } from '../../../api/records/files';
import { HostConfig } from '../../../core/HostConfig';
import { isAndroid } from '../../../core/PlatformFlags';
import { sessionHeaders } from '../../../core/request';
import type { PickedFile } from '../../../platform/camera';
import { filePart } from '../../../platform/transfer';
import type { FileStore, UploadItem } from '../useUploads';
import { asImage, explained, failed, onItsWay, sendFiles } from './send';

/** The back end gives few reasons, but a refusal is always told. */
function accepted(answer: StoredFile | undefined): StoredFile {
  if (answer?.flag) return answer;
  throw new Error(answer?.msg || answer?.message || failed);
}

const endpoints = {
  addshop: main.comm_methoduploadFilendfileTypeaddshop_POST,
  baoxiu: main.comm_methoduploadFilendfileTypebaoxiu_POST,
  shopactivity: main.comm_methoduploadFilendfileTypeshopactivity_POST,
  guest: main.comm_methoduploadFileapifileTypeaddshop_POST,
};

type ToItem = (stored: StoredFile, file: PickedFile) => UploadItem;

/** Through the request core, like every other call. */
const asked = (fileType: string | undefined, item: ToItem): FileStore =>
  async function store(file, way) {
    const extension = /\.(\w+)$/.exec(file.name)?.[1] ?? 'jpg';
    const file1 = await filePart(file.uri, `file1.${extension}`, file.type);
    const headers = { Accept: '*/*', 'Content-Type': 'multipart/form-data' };
    const judgement = { options: { headers, ...onItsWay(way) } };
    const own = endpoints[fileType as keyof typeof endpoints];
    const answer = await (own
      ? ask(own, { file1 }, judgement)
      : ask(main.comm_methoduploadFilend_POST, { file1, fileType }, judgement));
    return item(accepted(answer), file);
  };

/** Straight to the path: a video on a slow line takes longer than other requests may. */
const sentStraight = (fileType: string | undefined, item: ToItem): FileStore =>
  async function store(file, way) {
    const { ssologintoken = '', mobileId = '' } = sessionHeaders();
    const query = fileType ? `?fileType=${encodeURIComponent(fileType)}` : '';
    const answer = await sendFiles(
      `${HostConfig.kdvhost}/comm/method=uploadFile.nd${query}`,
      { file1: await filePart(file.uri, file.name, file.type) },
      { headers: { ssologintoken, mobileId }, ...way },
      '上传图片失败',
    );
    return item(accepted(answer), file);
  };

export const shownHere: ToItem = ({ businessId }, { uri }) => ({ businessId, path: uri });
export const shownThere: ToItem = ({ businessId, url }) => ({ businessId, path: url });

/** The main back end's files, told apart by what they belong to. */
export const mainStore = (fileType?: string, item = shownHere): FileStore =>
  isAndroid && fileType !== 'shopactivity'
    ? sentStraight(fileType, item)
    : explained(asked(fileType, item));

/** For people who have no account yet. */
export const guestStore = asked('guest', ({ businessId }, { uri }) => ({
  id: businessId,
  url: uri,
}));

/** Vouchers of a specialty store. */
export const voucherStore = (fileType?: string): FileStore =>
  async function store(file, way) {
    const answer = await ask(
      main.kdv_basisrest_specialUploadFilend_POST,
      { file: asImage(file), fileName: 'file1.jpg', fileType },
      { ...raw, options: onItsWay(way) },
    );
    return { id: accepted(answer).id, path: file.uri };
  };
