import { faultIn } from '../../../components/screen/check';
import { noPoster } from '../posters/poster';
import {
  formValuesOf,
  type StoreActivity,
  salesTarget,
  storeActivityChecks,
  storeActivityPayload,
} from './record';

test.each([
  ['1000', '999'],
  ['12.34', '12.3'],
  ['007', '7'],
  ['.', '0'],
  ['', '0'],
])('salesTarget: turns "%s" into %s', (text, expected) => {
  expect(salesTarget(text)).toBe(expected);
});

const liu = { key: 1, name: '刘洋-demo01', title: '刘洋' };
const chen = { key: 2, name: '陈静-demo02', title: '陈静' };
const target = (name: string, sales: string, guests: string, followers = [liu]) => ({
  group: { key: name, name },
  sales,
  guests,
  followers,
});
const activity: StoreActivity = {
  id: '',
  posterId: '',
  theme: '换新',
  start: '2024-01-31',
  community: '麦岛金岸',
  type: { key: 1, name: '小区拓展' },
  programme: [{ businessId: 7 }, { businessId: 8 }],
  poster: { ...noPoster, poster: 'a.png', attachmentId: 9 },
  targets: [target('冰箱', '5', '0'), target('电视', '0', '0', [])],
};

test('storeActivityChecks: require a follower for every target in a residential community', async () => {
  const fault = (...targets: StoreActivity['targets']) =>
    faultIn({ ...activity, targets }, storeActivityChecks);
  expect(await fault(...activity.targets)).toBeUndefined();
  expect(await fault(target('冰箱', '5', '0', []), target('电视', '0', '3', []))).toBe(
    '请选择冰箱、电视的跟进人',
  );
  expect(await fault(target('冰箱', '5', '1000'))).toBe('请输入0到999之间的数字');
});

test('storeActivityPayload: contains seven days, and the type of the poster', () => {
  expect(storeActivityPayload(activity)).toMatchObject({
    activityStartTime: '2024-01-31 00:00:00',
    activityEndTime: '2024-02-06 23:59:59',
    activityAttachmentIdStr: '7,8',
    posterTypeFlag: '2',
    posterDTO: { posterTemplateId: '', posterUrl: 'a.png', attachmentId: 9 },
  });
  expect(storeActivityPayload({ ...activity, poster: { ...noPoster, id: 3 } }).posterTypeFlag).toBe(
    '1',
  );
});

test('formValuesOf: finds followers by id, not by name', () => {
  const stored = {
    id: 5,
    shopInfoId: 1,
    shopInfoName: '',
    activityLabelId: 1,
    activityTheme: '换新',
    startTime: '2024-01-31 00:00:00',
    saleInfoList: [{ id: 51, matklId: 201, matklName: '冰箱', fellowPeople: '2' }],
  };
  const { targets } = formValuesOf(stored, [liu, { ...chen, title: '刘洋' }, { ...liu, key: 12 }]);
  expect(targets).toEqual([
    {
      id: 51,
      group: { key: 201, name: '冰箱' },
      sales: '0',
      guests: '0',
      followers: [expect.objectContaining({ key: 2 })],
    },
  ]);
});
