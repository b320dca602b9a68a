import { terminal } from '../../../api';
import type { UploadItem } from '../../../ComponentLibrary';
import { decoded } from '../../../core/request';

/** What is photographed in every store: its state, and the back end's key for its photos. */
export const photographed = [
  { key: 'doorImg', title: '门头状态', photo: '门头照片', must: true },
  { key: 'boothImg', title: '展台状态', photo: '展台照片', must: true },
  { key: 'sampleImg', title: '样机状态', photo: '样机照片', must: true },
  { key: 'healthImg', title: '门店卫生', photo: '门店卫生', must: false },
  { key: 'staffImg', title: '员工状态', photo: '员工状态', must: false },
] as const;

export type Photos = Record<(typeof photographed)[number]['key'], UploadItem[]>;

export const idsOf = (photos: UploadItem[]) => photos.map(({ id }) => id).join();

/** "sampleImg2" as its photographer knows it. */
function photoNamed(code: string) {
  const [, key, place] = /^(\D+)(\d+)$/.exec(code) ?? [];
  const known = photographed.find(one => one.key === key);
  return known ? `${known.photo}第${place}张` : code;
}

/** Photos that were already used for another visit. If the check fails, the visit goes on. */
export async function usedBefore(photos: Photos): Promise<string[]> {
  const codes = photographed.flatMap(({ key }) =>
    photos[key].map(({ id }, at) => [`${key}${at + 1}`, id]),
  );
  const found = await terminal('recognizeDuplicateCheck', {
    businessId: 'app',
    ...Object.fromEntries(codes),
  }).then(
    ({ returnData }) => decoded(returnData),
    failure => {
      // The login has ended: the user is signing in, and must not be asked for more meanwhile.
      if (failure.telling === 'silent') throw failure;
      return [];
    },
  );
  return Array.isArray(found) ? found.map(photoNamed) : [];
}
