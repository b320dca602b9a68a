import dayjs from 'dayjs';
import { MainApiClient as api, ask } from '../../api';
import {
  Card,
  chooseSeveral,
  type Field,
  FileUploadZmd,
  FormScreen,
  palette,
  pickDate,
  ShownError,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { type PosterChoice, pickPoster } from './posters/poster';
import {
  type ActivityParams,
  loadEmptyTargets,
  loadStaff,
  loadStores,
  loadTypes,
  openActivity,
} from './specialty/load';
import {
  activityPeriod,
  type Follower,
  posterName,
  type StoreActivity,
  type StoreTarget,
  salesTarget,
  storeActivityChecks,
  storeActivityPayload,
} from './specialty/record';

const always = () => true;

/**
 * Clears the poster's template, which is only valid for one store and type of activity. The store's own
 * poster stays.
 */
const withoutTemplate = ({ poster }: StoreActivity) => ({
  poster: poster?.id ? undefined : poster,
});

async function askStart({ start }: StoreActivity) {
  const day = await pickDate({
    title: '活动时间',
    value: start,
    min: dayjs().add(1, 'day'),
  });
  return day?.format('YYYY-MM-DD');
}

function askPoster(activity: StoreActivity): Promise<PosterChoice | undefined> {
  const { id, store, type, start, poster } = activity;
  if (!type) throw new ShownError('请先选择活动类型');
  if (!start) throw new ShownError('请选择活动时间');
  return pickPoster({
    shopInfoId: store?.key ?? '',
    activityTypeId: type.key,
    storeName: poster?.shopName || store?.name || '',
    storeAddress: poster?.shopAdress || `${store?.address ?? ''}`,
    phone: poster?.phone || `${store?.phone ?? ''}`,
    activityTime: start,
    id,
    selectId: poster?.id ?? '',
    poster: poster?.poster ?? '',
    attachmentId: poster?.attachmentId ?? '',
  });
}

const targetFields = ({ community }: StoreActivity): Field<StoreTarget>[] => [
  {
    kind: 'digits',
    key: 'guests',
    label: '获客任务(人)',
    placeholder: '请填写获客任务',
    required: true,
    shown: () => community,
    tidy: text => text || '0',
  },
  {
    kind: 'amount',
    key: 'sales',
    label: '销售任务(万元)',
    placeholder: '请填写计划销售金额(限0至999)',
    required: true,
    tidy: salesTarget,
  },
  {
    kind: 'pick',
    key: 'followers',
    label: '跟进人',
    required: true,
    shown: () => community,
    text: ({ followers }) => followers.map(({ title }) => title).join('、'),
    pick: async ({ followers }) =>
      chooseSeveral<Follower>('跟进人', await loadStaff(), {
        selected: followers,
        search: true,
        selectAllLabel: '全部',
      }),
  },
];

const fieldsFor = (shopId?: ActivityParams['shopId']): Field<StoreActivity>[] => [
  {
    kind: 'choice',
    key: 'store',
    section: '活动基本信息',
    label: '门店名称',
    required: '请选择门店',
    options: () => loadStores(shopId),
    disabled: ({ id }) => id,
    question: (_, { targets }) =>
      targets.some(({ sales, guests }) => Number(sales) || Number(guests))
        ? '重新选择门店会清空销售计划，是否继续？'
        : undefined,
    fills: withoutTemplate,
    lookUp: ({ store }) => loadEmptyTargets(store),
  },
  {
    kind: 'text',
    key: 'dealer',
    label: '所属商家',
    disabled: always,
    shown: ({ community }) => community,
  },
  {
    kind: 'choice',
    key: 'type',
    label: '活动类型',
    required: true,
    options: loadTypes,
    disabled: ({ community }) => community,
    fills: withoutTemplate,
  },
  {
    kind: 'text',
    key: 'community',
    label: '小区名称',
    disabled: always,
    shown: ({ community }) => community,
  },
  {
    kind: 'text',
    key: 'theme',
    label: '活动主题',
    placeholder: '请填写活动主题(最多8个字)',
    required: true,
    max: 8,
  },
  {
    kind: 'pick',
    key: 'start',
    label: '活动时间',
    required: true,
    text: activityPeriod,
    pick: askStart,
  },
  {
    kind: 'pick',
    key: 'poster',
    label: '活动模板',
    required: true,
    text: posterName,
    pick: askPoster,
  },
  {
    kind: 'photos',
    key: 'programme',
    label: '活动方案',
    uploader: FileUploadZmd,
    max: 3,
    required: true,
    note: '注：上传图片任意格式，附件大小不超过20M',
  },
  {
    kind: 'lines',
    key: 'targets',
    section: '销售计划(万元)',
    label: '物料组',
    title: ({ group }: StoreTarget) => group.name,
    fields: targetFields,
  },
];

/** Form for a specialty store's seven-day activity, with its poster and sales targets. */
export default function AddSpecialtyMarketActivity() {
  const params = useParams<ActivityParams>();
  return (
    <FormScreen<StoreActivity>
      title="创建专卖店活动"
      load={() => openActivity(params)}
      header={({ rejectReason }) =>
        !!rejectReason && (
          <Card>
            <Text style={[s.fSize(13), s.lh(18), s.color(palette.alert)]}>
              驳回原因：{rejectReason}
            </Text>
          </Card>
        )
      }
      fields={fieldsFor(params.shopId)}
      checks={storeActivityChecks}
      sendLabel="确认提交"
      send={async activity => {
        await ask(api.exclusiveActivity_createOrEditnd_POST, {
          ...storeActivityPayload(activity),
          houseId: params.id ?? '',
          houseTaskId: params.taskId ?? '',
        });
        params.changeStatus?.();
      }}
      done={(_, { theme, poster }) => `${theme}${poster?.id ? '已创建成功' : '已提交审批'}`}
      lookAt={{
        name: '专卖店活动',
        route: 'SpecialtyMarketActivity',
        params: { status: '未开始' },
      }}
    />
  );
}
