import type { Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { StoredStoreActivity } from '../../../api/records/storeActivities';
import type { Check, UploadItem } from '../../../ComponentLibrary';
import { dayOf } from '../../../ComponentLibrary';
import { fileIds, uploadsOf } from '../attachments';
import { lastDay, noPoster, type PosterChoice } from '../posters/poster';

/** An employee who follows up potential buyers. `title` is the name, `name` also contains the account. */
export interface Follower extends Option {
  title: string;
}

export interface StoreTarget {
  /** New lines have none. */
  id?: Id;
  group: Option;
  /** Sales in ten thousand yuan. */
  sales: string;
  guests: string;
  followers: Follower[];
}

export interface StoreActivity {
  id: Id;
  rejectReason?: string;
  store?: Option;
  type?: Option;
  theme: string;
  /** The first of seven days. */
  start: string;
  poster?: PosterChoice;
  /** Id of the stored poster. `poster.id` is that of its template. */
  posterId: Id;
  programme: UploadItem[];
  targets: StoreTarget[];
  /** Residential community of the activity, if any. */
  community: string;
  dealer?: string;
}

/** The stored poster. Missing texts are taken from the store's data. */
function posterOf(
  { posterDTO: storedPoster }: StoredStoreActivity,
  store?: Option,
): PosterChoice | undefined {
  if (!storedPoster) return undefined;
  if (`${storedPoster.posterType}` !== '1') {
    const { id = '', attachPath = '' } = storedPoster.activityPoster ?? {};
    return { ...noPoster, poster: attachPath, attachmentId: id };
  }
  return {
    ...noPoster,
    id: storedPoster.posterTemplateId ?? '',
    posterName: storedPoster.posterTemplateName ?? '',
    shopName: storedPoster.specialStoreName || `${store?.name ?? ''}`,
    shopAdress: storedPoster.specialStoreAddress || `${store?.address ?? ''}`,
    phone: storedPoster.phone || `${store?.phone ?? ''}`,
  };
}

export const formValuesOf = (
  storedActivity: StoredStoreActivity,
  staff: Follower[],
  store?: Option,
): Partial<StoreActivity> => ({
  store,
  id: storedActivity.id,
  rejectReason: storedActivity.rejectReason,
  theme: storedActivity.activityTheme,
  start: dayOf(storedActivity.startTime),
  poster: posterOf(storedActivity, store),
  posterId: storedActivity.posterDTO?.id ?? '',
  programme: uploadsOf(storedActivity.programmeAttachmentDtoList),
  targets: (storedActivity.saleInfoList ?? []).map(line => {
    const followers = (line.fellowPeople ?? '').split(',');
    return {
      id: line.id,
      group: { key: line.matklId, name: line.matklName },
      sales: `${line.planSaleMoney ?? 0}`,
      guests: `${line.activityPlanGuest ?? 0}`,
      followers: staff.filter(({ key }) => followers.includes(`${key}`)),
    };
  }),
});

/** Limits a sales target to 999, with one decimal. */
export function salesTarget(text: string): string {
  const number = Number(text) || 0;
  return `${Number(Math.min(number, 999).toFixed(1))}`;
}

/** The name of the template, or "自定义" for the store's own poster. */
export const posterName = ({ poster }: StoreActivity) =>
  poster ? (poster.id ? poster.posterName : '自定义') : '';

export const activityPeriod = ({ start }: StoreActivity) =>
  start && `${start}~${lastDay(start).format('YYYY-MM-DD')}`;

const targetsWithoutFollower = ({ community, targets }: StoreActivity) =>
  community
    ? targets.filter(
        ({ sales, guests, followers }) =>
          !followers.length && (salesTarget(sales) !== '0' || (guests || '0') !== '0'),
      )
    : [];

export const storeActivityChecks: Check<StoreActivity>[] = [
  [
    ({ community, targets }) => community && targets.some(({ guests }) => Number(guests) > 999),
    '请输入0到999之间的数字',
  ],
  [({ type }) => !type, '请选择活动类型'],
  [({ theme }) => !theme.trim(), '请输入活动主题'],
  [({ start }) => !start, '请选择活动时间'],
  [({ programme }) => !programme.length, '请上传活动方案'],
  [
    activity => targetsWithoutFollower(activity).length,
    activity =>
      `请选择${targetsWithoutFollower(activity)
        .map(({ group }) => group.name)
        .join('、')}的跟进人`,
  ],
  [activity => !posterName(activity), '请选择活动模板'],
];

export function storeActivityPayload(activity: StoreActivity) {
  const { start, poster = noPoster } = activity;
  return {
    activityId: activity.id,
    shopInfoId: activity.store?.key,
    activityTypeId: activity.type?.key,
    activityTheme: activity.theme,
    activityStartTime: `${start} 00:00:00`,
    activityEndTime: `${lastDay(start).format('YYYY-MM-DD')} 23:59:59`,
    activityAttachmentIdStr: fileIds(activity.programme).join(),
    posterTypeFlag: poster.id ? '1' : '2',
    exclusiveActivitySalesDTOList: activity.targets.map(target => ({
      activitySalesId: target.id,
      materialGroupId: target.group.key,
      activityPlanAmount: salesTarget(target.sales),
      activityPlanGuest: target.guests || '0',
      fellowPeople: target.followers.map(({ key }) => key).join(),
    })),
    posterDTO: {
      posterId: activity.posterId,
      posterTemplateId: poster.id,
      exclusiveShopName: poster.shopName,
      exclusiveShopAddress: poster.shopAdress,
      phone: poster.phone,
      posterUrl: poster.poster,
      attachmentId: poster.attachmentId,
    },
  };
}
