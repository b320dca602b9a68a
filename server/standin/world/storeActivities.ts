/*
 * Keeps the sales weeks of stores in world.storeActivities, draws their posters and links
 * potential customers to them. A save checks the store and the start date, then puts a new record
 * at the front of the list in place of the one with the same id. The seeds are saved the same way
 * and then given past dates and later states, which a form can't have. They need the stores,
 * accounts and potential users to be in the world already.
 */
import { day, daysAgo } from '../dates';
import { type Fields, refuse } from '../kit';
import { image, text } from '../picture';
import { addToWorld, type World } from './';
import type { Account } from './accounts';

/** A sales week of a specialty store, with its poster. */
interface StoreActivity {
  /**
   * Stays the same when the activity is saved again, so the specialActivityInfoId of its guests
   * still points to it.
   */
  id: number;
  customerId: number;
  /**
   * Saving sets 未开始 or 待审批; the seeds write the other states directly.
   */
  status: '待审批' | '待修改' | '未开始' | '进行中' | '已结束';
  /** The data from the form. */
  sent: Fields;
  rejectReason?: string;
  feedback?: Fields;
}

declare module './' {
  interface World {
    storeActivities: StoreActivity[];
  }
}

/** The last kind takes place outside the store, and needs the invoice for the rented place. */
export const activityTypes = [
  { code: '14925767640', name: '节日促销' },
  { code: '14925767641', name: '小区拓展' },
  { code: '14925767642', name: '新店开业' },
  { code: '14925767647', name: '场地外展' },
];

/**
 * The ids follow the order of the list, 7101 to 7103, so a new template belongs at the end.
 */
export const posterTemplates = [
  ['换新季', '#00AAA6'],
  ['新品节', '#3a6ea5'],
  ['家装节', '#c8763d'],
].map(([name = '', colour = ''], index) => ({ id: 7101 + index, name, colour }));

/** A poster for the shop window. */
export const posterImage = (colour: string, ...lines: string[]) =>
  image(
    750,
    1334,
    colour,
    lines
      .map((line, index) => {
        const words = text(line, index ? 30 : 96, '#fff');
        // The first line is the large title, moved up by 260. The others follow 60 apart: 390 for
        // index 1, 450 for index 2.
        return `<g transform="translate(0 ${index ? 330 + index * 60 : -260})">${words}</g>`;
      })
      .join(''),
  );

export const storeActivityOf = (world: World, { customerId }: Account, id: unknown) =>
  world.storeActivities.find(
    activity => `${activity.id}` === `${id}` && activity.customerId === customerId,
  ) ?? refuse('活动不存在');

/** Saves an activity. Only posters that aren't made from a template need an approval. */
export function saveStoreActivity(world: World, account: Account, form: Fields) {
  const { activityId, shopInfoId, activityStartTime, posterTypeFlag } = form;
  const store = world.stores.find(({ code }) => code === `${shopInfoId}`);
  // An unknown store gives undefined here, so it is refused like a store of another customer.
  if (store?.customerId !== account.customerId) refuse('门店不存在');
  if (!(activityStartTime > day())) refuse('活动最早明天开始');
  const storedActivity = activityId && storeActivityOf(world, account, activityId);
  // Built anew, so a rejectReason or feedback of the stored activity isn't carried over.
  const activity: StoreActivity = {
    id: storedActivity ? storedActivity.id : world.nextId(),
    customerId: account.customerId,
    status: posterTypeFlag === '1' ? '未开始' : '待审批',
    sent: form,
  };
  world.storeActivities = [
    activity,
    ...world.storeActivities.filter(({ id }) => id !== activity.id),
  ];
  return activity;
}

/** The customers that a store has gained through an activity. */
export const guestsOf = (world: World, { id }: StoreActivity) =>
  world.potentialUsers.filter(user => user.specialActivityInfoId === id);

/**
 * `type` is an index into activityTypes, and `begins` counts the days since the start, so -3
 * starts in three days. An activity ends six days after its start: one begun 2 days ago still runs
 * for 4, one begun 30 days ago is over.
 */
const seeds: [theme: string, type: number, begins: number, more: Partial<StoreActivity>][] = [
  ['周末焕新', 0, -3, { status: '待修改', rejectReason: '海报缺少活动时间，请修改' }],
  ['邻里团购', 1, -5, { status: '待审批' }],
  ['国庆大促', 0, -9, {}],
  ['广场外展', 3, 2, { status: '进行中' }],
  ['开门迎新', 2, 4, { status: '进行中' }],
  ['清凉一夏', 0, 30, { status: '已结束' }],
  ['老客回馈', 0, 60, { status: '已结束' }],
];

addToWorld('storeActivities', world => {
  world.storeActivities = [];
  const [template] = posterTemplates;
  for (const store of world.stores.filter(({ isExclusiveShop }) => isExclusiveShop)) {
    const account = world.accounts.find(({ customerId }) => customerId === store.customerId);
    if (!account) continue;
    for (const [activityTheme, type, daysSince, overrides] of seeds) {
      const starts = daysAgo(daysSince);
      // Saved as starting tomorrow, because saveStoreActivity would refuse the seeds that began
      // days ago.
      const activity = saveStoreActivity(world, account, {
        shopInfoId: store.code,
        activityTypeId: activityTypes[type]?.code,
        activityTheme,
        activityStartTime: `${day(daysAgo(-1))} 00:00:00`,
        activityAttachmentIdStr: '',
        posterTypeFlag: '1',
        exclusiveActivitySalesDTOList: [
          { materialGroupId: 201, activityPlanAmount: '12', activityPlanGuest: '20' },
          { materialGroupId: 203, activityPlanAmount: '8.5', activityPlanGuest: '15' },
        ],
        posterDTO: {
          posterTemplateId: template?.id,
          exclusiveShopName: store.name,
          exclusiveShopAddress: store.address,
          phone: store.phone,
        },
      });
      // Now the real dates replace tomorrow's in the saved form.
      Object.assign(activity.sent, {
        activityStartTime: `${day(starts)} 00:00:00`,
        activityEndTime: `${day(starts.add(6, 'day'))} 23:59:59`,
      });
      // Comes after the save, which gives each seed 未开始 because its posterTypeFlag is '1'.
      Object.assign(activity, overrides);
    }
  }
  // Two of three customers came through an activity.
  for (const [index, user] of world.potentialUsers.entries()) {
    // Only activities that have begun can have brought customers, and only those of the same
    // dealer.
    const activities = world.storeActivities.filter(
      ({ customerId, status }) =>
        customerId === user.custInfoId && ['进行中', '已结束'].includes(status),
    );
    // Users 0, 3, 6 and so on get no activity; the rest are spread in turn. With four activities,
    // user 5 gets the one at index 1. With none, the index is NaN and the id stays undefined.
    if (index % 3) user.specialActivityInfoId = activities[index % activities.length]?.id;
  }
  return world.storeActivities;
});
