import { MainApiClient as api, ask, type Option } from '../../api';
import type { Id, RegionFields } from '../../api/records/common';
import {
  addressFields,
  type Field,
  FormScreen,
  type Intention,
  ifNotRefused,
  intentionLines,
  labelsField,
  newIntention,
  newLine,
  type Regions,
  regionsIn,
  ShownError,
  sourceField,
  useParams,
} from '../../ComponentLibrary';
import { isSame } from '../../components/screen/isSame';
import { isMobile, isOne } from '../../core/CommonUtils';
import { session } from '../../core/store';
import {
  fixedField,
  genderOptions,
  loadStoreOptions,
  messageIfSaved,
  wechatOptions,
} from './people';

export interface Params {
  type?: string;
  phone?: string;
  sourceName?: string;
  /** For customers from a residential community: its id, and its store, task and activity. */
  id?: Id;
  shopCode?: string;
  shopName?: string;
  taskId?: Id;
  activityId?: Id;
}

type Store = Option & RegionFields & { address?: string };

interface Entry {
  store?: Store;
  userName: string;
  phone: string;
  gender?: Option;
  wechat: Option;
  source?: { id: Id; source: string };
  labels: { id: Id; label: string }[];
  regions: Regions;
  street: string;
  remark: string;
  lines: Intention[];
}

/** The back end's source for customers from residential communities. */
const communitySourceId = 5007683;

async function loadSource(source: string) {
  const custInfoId = session().customer?.id ?? '';
  const sources = await ask(api.shopPotentialSource_findListnd_POST, { custInfoId });
  return sources?.findLast(item => item.source === source);
}

async function newEntry(params: Partial<Params>): Promise<Entry> {
  const { id, phone = '', sourceName, shopCode = '', shopName = '' } = params;
  const entry: Entry = {
    userName: '',
    phone,
    wechat: wechatOptions.no,
    labels: [],
    remark: '',
    regions: {},
    street: '',
    lines: [newIntention()],
  };
  if (!id) {
    const source = sourceName ? await ifNotRefused(loadSource(sourceName)) : undefined;
    return { ...entry, source };
  }
  const community = await ifNotRefused(ask(api.compassHouse_infond_GET, { id, status: 1 }));
  return {
    ...entry,
    store: { key: shopCode, name: shopName },
    source: { id: communitySourceId, source: sourceName ?? '小区拓展' },
    regions: regionsIn(community ?? {}),
    street: community?.address ?? '',
  };
}

const addressOf = (store?: Store) => ({
  regions: regionsIn({ ...store }),
  street: store?.address ?? '',
});

const storeTags = ({ isSpeclalShop }: Option): [string, string][] => [
  isOne(isSpeclalShop) ? ['专卖', '#18D1BC'] : ['门店', '#B992FF'],
];

const fieldsFor = ({ id, sourceName }: Partial<Params>): Field<Entry>[] => [
  {
    kind: 'choice',
    key: 'store',
    section: '基本信息',
    label: '所属门店',
    required: '请选择所属门店',
    options: () => loadStoreOptions(),
    tags: storeTags,
    disabled: () => id,
    // The store's address is only a default. An address that was entered stays.
    fills: ({ store, regions, street }, before) =>
      isSame({ regions, street }, addressOf(before.store)) ? addressOf(store) : {},
  },
  { kind: 'text', key: 'userName', label: '用户姓名', required: '请填写客户名字' },
  {
    kind: 'phone',
    key: 'phone',
    label: '手机号',
    required: '请填写手机号',
    verify: async ({ phone }) => {
      if (!isMobile(phone)) throw new ShownError('手机格式错误，请重新输入');
      return {};
    },
    rules: [[({ phone }) => !isMobile(phone), '手机格式错误，请重新填写']],
  },
  {
    kind: 'chips',
    inline: true,
    key: 'gender',
    label: '性别',
    required: '请选择性别',
    options: genderOptions('男', '女'),
  },
  {
    kind: 'chips',
    inline: true,
    key: 'wechat',
    label: '用户微信',
    options: [wechatOptions.yes, wechatOptions.no],
  },
  sourceName
    ? fixedField<Entry>('source', '用户来源', sourceName)
    : sourceField<Entry>({ required: '请选择用户来源' }),
  labelsField<Entry>({ required: '请选择用户标签' }),
  ...addressFields<Entry>('regions', 'street', {
    label: '所在地区',
    level: 'town',
    optional: true,
  }),
  { kind: 'text', key: 'remark', label: '备注', placeholder: '请填写备注' },
  intentionLines<Entry>({}),
];

/** Form for a new customer, with the products that they may buy. */
export default function UserEntry() {
  const params = useParams<Params>();
  const { type, taskId, activityId = '', sourceName } = params;

  async function send(entry: Entry) {
    const { store, gender, wechat, source, labels, regions, street, lines, ...user } = entry;
    // Tries again if the source couldn't be loaded when the form was opened.
    const savedSource =
      source ?? (sourceName && (await loadSource(sourceName).catch(() => undefined)));
    const payload = {
      ...user,
      shopInfoId: store?.key,
      custInfoId: session().customer?.id,
      wechat: wechat.key,
      gender: gender?.key,
      address: street,
      headImg: '',
      userType: '',
      specialActivityInfoId: activityId,
      provinceCode: regions.province?.key,
      cityCode: regions.city?.key,
      districtCode: regions.district?.key,
      townCode: regions.town?.key,
      sourceId: savedSource ? savedSource.id : '',
      labelList: labels.map(({ id }) => id),
      productList: lines.map(line => {
        const { planBuyTimeStr: planBuyTime, ...product } = newLine(line);
        return { ...product, planBuyTime };
      }),
      compassHouseTaskId: taskId,
    };
    return messageIfSaved(ask(api.shopPotentialUser_saveShopPotentialUsernd_POST, payload));
  }
  return (
    <FormScreen<Entry, string>
      title={type === 'SalesOpportunityList' ? '新增销售机会' : '意向用户录入'}
      load={() => newEntry(params)}
      fields={fieldsFor(params)}
      sendLabel="确认提交"
      send={send}
      done={text => text}
      lookAt={{ name: '用户运营', route: 'UserList' }}
    />
  );
}
