import { terminal } from '../../../api';
import type { UploadItem } from '../../../ComponentLibrary';
import { parseJson } from '../../../core/request';

/** Groups of photos that a visit needs. `key` is the name at the back end. */
export const photoGroups = [
  { key: 'doorImg', title: '门头状态', photo: '门头照片', isRequired: true },
  { key: 'boothImg', title: '展台状态', photo: '展台照片', isRequired: true },
  { key: 'sampleImg', title: '样机状态', photo: '样机照片', isRequired: true },
  { key: 'healthImg', title: '门店卫生', photo: '门店卫生', isRequired: false },
  { key: 'staffImg', title: '员工状态', photo: '员工状态', isRequired: false },
] as const;

export type Photos = Record<(typeof photoGroups)[number]['key'], UploadItem[]>;

export const idsOf = (photos: UploadItem[]) => photos.map(({ id }) => id).join();

/** "sampleImg2" becomes "样机照片第2张". */
function photoName(code: string) {
  const [, key, number] = /^(\D+)(\d+)$/.exec(code) ?? [];
  const group = photoGroups.find(item => item.key === key);
  return group ? `${group.photo}第${number}张` : code;
}

/** Names of photos that were already used for another visit. Empty if they can't be checked. */
export async function findUsedPhotos(photos: Photos): Promise<string[]> {
  const codes = photoGroups.flatMap(({ key }) =>
    photos[key].map(({ id }, index) => [`${key}${index + 1}`, id]),
  );
  const answer = await terminal('recognizeDuplicateCheck', {
    businessId: 'app',
    ...Object.fromEntries(codes),
  }).then(
    ({ returnData }) => parseJson(returnData),
    failure => {
      // The session has ended. The user has to sign in first, and must not see other questions.
      if (failure.shownAs === 'silent') throw failure;
      return [];
    },
  );
  return Array.isArray(answer) ? answer.map(photoName) : [];
}
