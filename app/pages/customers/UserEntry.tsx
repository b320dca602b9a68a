import { MainApiClient as api, ask, type Option } from '../../api';
import type { RegionFields as Coded, Id } from '../../api/records/common';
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
import { acceptedPerson, customerStores, fixedLine, friends, sexes } from './people';

export interface Params {
  type?: string;
  refresh?: () => void;
  phone?: string;
  sourceName?: string;
  /** A community in which a store looks for customers, the store, and the task that asks for it. */
  id?: Id;
  shopCode?: string;
  shopName?: string;
  taskId?: Id;
  activityId?: Id;
}

type Store = Option & Coded & { address?: string };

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

/** How the back end calls those who were met in a community. */
const inCommunity = 5007683;

async function sourceCalled(source: string) {
  const custInfoId = session().customer?.id ?? '';
  const known = await ask(api.shopPotentialSource_findListnd_POST, { custInfoId });
  return known?.findLast(one => one.source === source);
}

async function begin(params: Partial<Params>): Promise<Entry> {
  const { id, phone = '', sourceName, shopCode = '', shopName = '' } = params;
  const entry: Entry = {
    userName: '',
    phone,
    wechat: friends.no,
    labels: [],
    remark: '',
    regions: {},
    street: '',
    lines: [newIntention()],
  };
  if (!id) {
    const source = sourceName ? await ifNotRefused(sourceCalled(sourceName)) : undefined;
    return { ...entry, source };
  }
  const community = await ifNotRefused(ask(api.compassHouse_infond_GET, { id, status: 1 }));
  return {
    ...entry,
    store: { key: shopCode, name: shopName },
    source: { id: inCommunity, source: sourceName ?? '小区拓展' },
    regions: regionsIn(community ?? {}),
    street: community?.address ?? '',
  };
}

const addressOf = (store?: Store) => ({
  regions: regionsIn({ ...store }),
  street: store?.address ?? '',
});

/** A specialty store sells under the maker's name. */
const kindOf = ({ isSpeclalShop }: Option): [string, string][] => [
  isOne(isSpeclalShop) ? ['专卖', '#18D1BC'] : ['门店', '#B992FF'],
];

const fieldsFor = ({ id, sourceName }: Partial<Params>): Field<Entry>[] => [
  {
    kind: 'choice',
    key: 'store',
    section: '基本信息',
    label: '所属门店',
    required: '请选择所属门店',
    options: () => customerStores(),
    tags: kindOf,
    disabled: () => id,
    // The store's address is only a beginning: one that was entered stays.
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
    beside: true,
    key: 'gender',
    label: '性别',
    required: '请选择性别',
    options: sexes('男', '女'),
  },
  {
    kind: 'chips',
    beside: true,
    key: 'wechat',
    label: '用户微信',
    options: [friends.yes, friends.no],
  },
  sourceName
    ? fixedLine<Entry>('source', '用户来源', sourceName)
    : sourceField<Entry>({ required: '请选择用户来源' }),
  labelsField<Entry>({ required: '请选择用户标签' }),
  ...addressFields<Entry>('regions', 'street', {
    label: '所在地区',
    from: 'town',
    optional: true,
  }),
  { kind: 'text', key: 'remark', label: '备注', placeholder: '请填写备注' },
  intentionLines<Entry>({}),
];

/** Somebody who may buy is written down, with what he thinks of buying. */
export default function UserEntry() {
  const params = useParams<Params>();
  const { type, taskId, activityId = '', sourceName } = params;

  async function send(entry: Entry) {
    const { store, gender, wechat, source, labels, regions, street, lines, ...user } = entry;
    // Where it could not be had when the form opened, it may be there now.
    const from = source ?? (sourceName && (await sourceCalled(sourceName).catch(() => undefined)));
    const sent = {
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
      sourceId: from ? from.id : '',
      labelList: labels.map(({ id }) => id),
      productList: lines.map(line => {
        const { planBuyTimeStr: planBuyTime, ...wanted } = newLine(line);
        return { ...wanted, planBuyTime };
      }),
      compassHouseTaskId: taskId,
    };
    const asked = ask(api.shopPotentialUser_saveShopPotentialUsernd_POST, sent);
    // Without an answer, too, somebody may be on the list.
    return acceptedPerson(asked).finally(() => params.refresh?.());
  }
  return (
    <FormScreen<Entry, string>
      title={type === 'SalesOpportunityList' ? '新增销售机会' : '意向用户录入'}
      load={() => begin(params)}
      fields={fieldsFor(params)}
      sendLabel="确认提交"
      send={send}
      done={text => text}
      lookAt={{ name: '用户运营', route: 'UserList' }}
    />
  );
}
