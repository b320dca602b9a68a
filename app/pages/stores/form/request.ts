import { MainApiClient as api, ask, type Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Attachment } from '../../../api/records/files';
import { positionOf, type Regions, regionsIn, type UploadItem } from '../../../ComponentLibrary';
import { HostConfig } from '../../../core/HostConfig';
import { session } from '../../../core/store';
import { locationKit, type Position } from '../../../platform/location';

const sinkChoices: [yes: Option, no: Option] = [
  { key: 1, name: '是' },
  { key: 0, name: '否' },
];
export const sinkOptions: Option[] = sinkChoices;

/** Texts that the user types. */
const texts = {
  fullName: '',
  searchTerm: '',
  shAddress: '',
  managerName: '',
  managerTel: '',
  remark: '',
};

/** Form values of a dealer's request to register a store. */
export interface StoreRequest extends Record<keyof typeof texts, string> {
  /** New requests have none. */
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

/** Form values of a new request, or of the one with this approval process. */
export async function openRequest(processId?: Id): Promise<StoreRequest> {
  if (!processId) return { ...texts, sink: sinkChoices[1], fronts: [], licences: [] };
  const {
    checkStatus,
    custAddShopReqDto: storedRequest = {},
    headFilesStr,
    blFilesStr,
  } = await ask(api.custShop_getMyShopnd_POST, { processInstID: `${processId}` });
  const { fullName = '', searchTerm = '', shAddress = '' } = storedRequest;
  const { managerName = '', managerTel = '', remark = '' } = storedRequest;
  return {
    fullName,
    searchTerm,
    shAddress,
    managerName,
    managerTel,
    remark,
    id: storedRequest.id,
    checkStatus,
    sink: sinkChoices[Number(storedRequest.isSinkShop) === 1 ? 0 : 1],
    regions: regionsIn({
      ...storedRequest,
      districtCode: storedRequest.countyCode,
      districtName: storedRequest.countyName,
    }),
    place: positionOf(storedRequest),
    fronts: pictures(headFilesStr),
    licences: pictures(blFilesStr),
  };
}

const idsOf = (files: UploadItem[]) => files.map(({ businessId }) => businessId).join();

/** Adds a new store, which starts its approval, or updates a stored request. */
export async function sendRequest(request: StoreRequest) {
  const { id, checkStatus, sink, regions = {}, place: pickedPlace, ...rest } = request;
  const { fronts, licences, ...textValues } = rest;
  const { province, city, district, town } = regions;
  // Without a picked place, a new store gets the user's position, if that is known.
  const place =
    pickedPlace ?? (id ? undefined : await locationKit.current().catch(() => undefined));
  const fields = {
    ...textValues,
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
