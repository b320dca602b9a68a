import { MainApiClient as api, ask, type Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Attachment } from '../../../api/records/files';
import { positionOf, type Regions, regionsIn, type UploadItem } from '../../../ComponentLibrary';
import { HostConfig } from '../../../core/HostConfig';
import { session } from '../../../core/store';
import { locationKit, type Position } from '../../../platform/location';

const sinks: [yes: Option, no: Option] = [
  { key: 1, name: '是' },
  { key: 0, name: '否' },
];
export const sinkOptions: Option[] = sinks;

/** The texts, as the user types them. */
const texts = {
  fullName: '',
  searchTerm: '',
  shAddress: '',
  managerName: '',
  managerTel: '',
  remark: '',
};

/** A store that the dealer wants to be known to the maker. */
export interface StoreRequest extends Record<keyof typeof texts, string> {
  /** Of one that was sent before. */
  id?: Id;
  checkStatus?: string;
  sink: Option;
  regions?: Regions;
  place?: Position;
  fronts: UploadItem[];
  licences: UploadItem[];
}

const pictures = (file?: Attachment): UploadItem[] => {
  if (!file) return [];
  const { id, attachPath: pathInfo = '', attachName: fileName = '' } = file;
  const query = new URLSearchParams({ pathInfo, fileName });
  return [{ businessId: id, path: `${HostConfig.kdvhost}/comm/showUpload.nd?${query}` }];
};

/** What begins empty, or the request whose approval runs under an id. */
export async function openRequest(process?: Id): Promise<StoreRequest> {
  if (!process) return { ...texts, sink: sinks[1], fronts: [], licences: [] };
  const {
    checkStatus,
    custAddShopReqDto: sent = {},
    headFilesStr,
    blFilesStr,
  } = await ask(api.custShop_getMyShopnd_POST, { processInstID: `${process}` });
  const { fullName = '', searchTerm = '', shAddress = '' } = sent;
  const { managerName = '', managerTel = '', remark = '' } = sent;
  return {
    fullName,
    searchTerm,
    shAddress,
    managerName,
    managerTel,
    remark,
    id: sent.id,
    checkStatus,
    sink: sinks[Number(sent.isSinkShop) === 1 ? 0 : 1],
    regions: regionsIn({ ...sent, districtCode: sent.countyCode, districtName: sent.countyName }),
    place: positionOf(sent),
    fronts: pictures(headFilesStr),
    licences: pictures(blFilesStr),
  };
}

const idsOf = (files: UploadItem[]) => files.map(({ businessId }) => businessId).join();

/** A new one begins its approval; one that was sent before goes on with it. */
export async function sendRequest(request: StoreRequest) {
  const { id, checkStatus, sink, regions = {}, place: picked, ...others } = request;
  const { fronts, licences, ...typed } = others;
  const { province, city, district, town } = regions;
  // Without a picked place, a new store is where the user stands now, if that is known.
  const place = picked ?? (id ? undefined : await locationKit.current().catch(() => undefined));
  const fields = {
    ...typed,
    kdvCode: session().kdvCode,
    isSinkShop: sink.key,
    longitude: place?.longitude ?? '',
    latitude: place?.latitude ?? '',
    provinceCode: province?.key ?? '',
    provinceName: province?.name ?? '',
    cityCode: city?.key ?? '',
    cityName: city?.name ?? '',
    countyCode: district?.key ?? '',
    countyName: district?.name ?? '',
    townCode: town?.key ?? '',
    townName: town?.name ?? '',
    headFilesStr: idsOf(fronts),
    bLFilesStr: idsOf(licences),
  };
  return id
    ? ask(api.custShop_editShopnd_POST, { ...fields, id })
    : ask(api.custShop_addShopnd_POST, fields);
}

export const revokeRequest = ({ id }: StoreRequest) =>
  ask(api.custShop_cancelShopFlownd_POST, { processInstID: `${id}` });
