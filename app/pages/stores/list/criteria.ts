import { MainApiClient as api, type Option, options } from '../../../api';
import {
  askForm,
  choice,
  isGridManager,
  isSinkingStaff,
  onlyIf,
  pickedBy,
  pickRegion,
  ShownError,
  storeRegions,
} from '../../../ComponentLibrary';
import type { AccountRecord } from '../../../core/store';
import { type Around, type StoreListTerms, storeKinds } from './query';
import type { City, UserPlace } from './userPlace';

const writeOption =
  (term: keyof StoreListTerms) =>
  ([option]: Option[] = []) => ({ [term]: option });

/** If only a province is chosen, its first city is taken. */
async function askCity({ city: currentCity }: StoreListTerms): Promise<City | undefined> {
  const { province, city } =
    (await pickRegion({
      levels: 2,
      value: { province: currentCity?.province, city: currentCity },
      load: storeRegions,
      returnsPartial: true,
    })) ?? {};
  if (!province) return undefined;
  const [first] = city ? [city] : await storeRegions('city', province);
  if (!first) throw new ShownError('获取位置失败');
  return { ...first, province };
}

const distances = [5, 10, 20, 50, 100, 500].map(key => ({ key, name: `${key}km` }));
const wholeCity = { key: '', name: '全城' };

async function askAround({ city, around }: StoreListTerms): Promise<Option | undefined> {
  const answer = await askForm<Around>('行政区/距离', {
    initial: { district: wholeCity, ...around },
    fields: [
      { kind: 'chips', key: 'distance', label: '距离', options: distances, toggle: true },
      {
        kind: 'chips',
        key: 'district',
        label: '更多区域',
        options: async () => [wholeCity, ...(city ? await storeRegions('district', city) : [])],
      },
    ],
  });
  if (!answer) return undefined;
  const names = [answer.district, answer.distance].flatMap(option =>
    option?.key ? option.name : [],
  );
  return { ...answer, key: names.join(), name: names.join(' ') };
}

/** Names of the material groups that can be chosen, in the order in which they are shown. */
const groupNames = [
  ...['澜岳平板', '激光电视', 'Tarvo电视', '澜岳空调', '澄砾空调', '澜岳冰箱', '霁柯冰箱'],
  ...['澜岳冷柜', '霁柯冷柜', '澜岳洗衣机', '霁柯洗衣机'],
];

async function loadGroups() {
  const groups = await options(api.comm_queryMatklnd_GET, { type: '2' });
  return groupNames.flatMap(groupName => groups.filter(({ name }) => name === groupName));
}

const sort = choice(
  '智能排序',
  'sortType',
  ['距离优先', '年销售额优先', '高端占比优先'].map((name, index) => ({ key: index + 1, name })),
);

const kind = choice(
  '门店类型',
  'isSinkChannel',
  [
    { key: storeKinds.sinking, name: '下沉门店' },
    { key: storeKinds.own, name: '自有门店' },
  ],
  { toTerms: ([option]: Option[] = []) => ({ isSinkChannel: option?.key ?? storeKinds.all }) },
);

/** The maker's staff only see the stores that they are responsible for. */
const fixedKind = (key: number) =>
  choice('门店类型', 'isSinkChannel', [{ key, name: '管辖门店' }], { required: true });

const groups = choice('物料组', 'matkls', loadGroups, {
  toTerms: (materialGroups: Option[] = []) => ({ matkls: materialGroups.map(({ key }) => key) }),
});

const marketModel = choice('营销模式', 'marketModel', [
  { key: '17452', name: '直营' },
  { key: '17453', name: '分销' },
  { key: '17451', name: '代理' },
]);

const storeType = choice(
  '门店类型',
  'storeType',
  {
    isSpecialShop: '专卖店',
    isBrandGarden: '品牌园',
    pt: '普通店',
    isSmartShop: '智慧生活馆',
  },
  // Stores in small towns have no other type.
  {
    dependsOn: 'isSinkChannel',
    when: (terms: StoreListTerms) => terms.isSinkChannel !== storeKinds.sinking,
  },
);

const sinkingDrawer = [
  groups,
  choice('常用标签', 'label', ['京东', '天猫', '苏宁', '五星']),
  choice('下沉门店级别', 'sinkChannelLevel', {
    15706600964: 'S',
    15706600965: 'A',
    15706600966: 'B',
    15706600967: 'C',
  }),
];

const drawerFor = (isManager: boolean) => [
  groups,
  choice('常用标签', 'label', ['TOP用户', '国美', '苏宁', '五星', '普通商家', 'V300']),
  marketModel,
  ...(isManager ? [] : [storeType]),
  choice('门店级别', 'shopLevel', {
    14170992126: 'S-体验店',
    14170992127: 'A-旗舰店',
    14170992128: 'B-标准店',
    14170992129: 'C-基础店',
  }),
  onlyIf('仅看我管辖的门店', 'isMine', {
    toTerms: isChecked => ({ isMine: isChecked ? '1' : '' }),
  }),
];

/** The list's filters for the user's role. `city` is shown before the search field. */
export function criteriaFor({ city }: UserPlace, account?: AccountRecord) {
  const isManager = isGridManager(account);
  const isSinking = isSinkingStaff(account);
  return {
    city: pickedBy('城市', 'city', askCity, {
      initial: () => (city ? [city] : []),
      toTerms: writeOption('city'),
    }),
    bar: [
      pickedBy('行政区/距离', 'around', askAround, {
        dependsOn: 'city',
        toTerms: writeOption('around'),
      }),
      sort,
      isManager || isSinking ? fixedKind(isManager ? storeKinds.own : storeKinds.sinking) : kind,
    ],
    drawer: isSinking ? sinkingDrawer : drawerFor(isManager),
  };
}
