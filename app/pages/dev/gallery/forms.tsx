/*
 * Builds sample forms from lists of field descriptions, which FormScreen turns into inputs, checks
 * and buttons. A field's `key` names the property of the form's values that it edits, so the
 * interfaces, the fields and the initial values must agree. Checks, searches and sending are
 * imitated with short waits, and some inputs fail on purpose to show the errors. `Forms` shows
 * three of the screens, while `Draft` is exported by itself.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  addressFields,
  Button,
  confirm,
  type Field,
  FileUpload2n,
  FormScreen,
  palette,
  type Regions,
  type StockLine,
  AtomicStyles as s,
  stockLines,
  Text,
  Toast,
  Totals,
  type UploadItem,
} from '../../../ComponentLibrary';
import { sleep } from '../../../core/CommonUtils';
import { Section } from './Section';

/**
 * The price is an optional string because it is typed as digits and may stay empty; the years are
 * a number with limits.
 */
interface Appliance {
  brand: string;
  years: number;
  price?: string;
}

/**
 * The optional properties are single choices that may not have been made yet. Lists and texts
 * always exist and start empty instead, so code such as `appliances.length` needs no check.
 */
interface House {
  region: Regions;
  street: string;
  owner?: { key: string; name: string };
  community: string;
  code: string;
  month: string;
  labels: { key: number; name: string }[];
  guide?: { key: number; name: string };
  floor?: { key: number; name: string };
  store?: { key: number; name: string };
  appliances: Appliance[];
  pictures: UploadItem[];
  agreed: boolean;
}

/**
 * Keys count from 1 in the order of the labels. The store field relies on this: 1 is 旗舰店 and 2 is
 * 已关闭的店, so reordering its labels would move the tag and the failure.
 */
const toOptions = (...labels: string[]) => labels.map((name, key) => ({ key: key + 1, name }));

/**
 * Stands for a search on a server: after 300 ms it gives three results numbered 1 to 3, whatever
 * the text is. `create` decides whether they are strings or objects.
 */
async function suggest<Suggestion>(
  text: string,
  create: (text: string, number: number) => Suggestion,
) {
  await sleep(300);
  return [1, 2, 3].map(number => create(text, number));
}

/**
 * The fields of one appliance, used for every line of the list in the house's form.
 */
const applianceFields: Field<Appliance>[] = [
  {
    kind: 'text',
    key: 'brand',
    label: '品牌',
    // The position tells the user which line lacks a brand, as in 请输入家电2的品牌.
    required: (_, position) => `请输入家电${position}的品牌`,
  },
  { kind: 'quantity', key: 'years', label: '使用年限', min: 1, max: 20 },
  { kind: 'digits', key: 'price', label: '购买价格', unit: '元' },
];

const fields: Field<House>[] = [
  ...addressFields<House>('region', 'street', {
    label: '所在地区',
    missing: ['请选择地区', '请输入详细地址'],
  }),
  {
    kind: 'text',
    key: 'community',
    label: '小区',
    // Suggestions are plain strings, as the property is a string: 阳光 gives 阳光1期, 阳光2期 and 阳光3期.
    suggest: text => suggest(text, (start, number) => `${start}${number}期`),
  },
  {
    kind: 'find',
    key: 'owner',
    label: '户主',
    required: '请从列表中选择户主',
    // The results are objects with a key because `owner` holds a chosen entry and not the typed
    // text, which is why the message asks to choose from the list.
    find: text =>
      suggest(text, (start, number) => ({ key: `${number}`, name: `${start}${number}` })),
  },
  {
    kind: 'text',
    key: 'code',
    label: '房屋编码',
    placeholder: '输满4位后校验',
    max: 4,
    // Keeps the last four characters, to match `max`: 'H0012345' becomes '2345', and a shorter
    // code stays whole.
    scan: code => code.slice(-4),
    // Returns the part of the form that follows from the code: '1234' gives the community 1234号小区.
    // A code that starts with 0, such as '0123', throws, to show a failed check.
    verify: async ({ code }) => {
      await sleep(500);
      if (code.startsWith('0')) throw new Error('没有该房屋');
      return { community: `${code}号小区` };
    },
  },
  { kind: 'date', key: 'month', label: '交房月份', unit: 'month' },
  {
    section: '用户',
    kind: 'chips',
    key: 'labels',
    label: '标签',
    multiple: true,
    options: toOptions('新居', '换新', '关注价格'),
  },
  {
    kind: 'chips',
    key: 'floor',
    label: '电梯',
    // Few short options fit beside the label. A second tap deselects one.
    inline: true,
    toggle: true,
    options: toOptions('有', '无'),
    // Gives a text only for 无. With 有 or no choice it yields false, so there is no warning.
    warn: ({ floor }) => floor?.name === '无' && '没有电梯的房屋请先预约搬运',
  },
  {
    kind: 'choice',
    key: 'store',
    label: '门店',
    options: toOptions('旗舰店', '已关闭的店'),
    tags: ({ key }) => (key === 1 ? [['专卖', '#18D1BC']] : []),
    // Choosing a store also sets the guide. If this fails, the store isn't chosen.
    lookUp: async ({ store }) => {
      await sleep(500);
      // The second option always fails, so the rule that a failed lookup leaves the store unchosen
      // can be tried by hand.
      if (store?.key === 2) throw new Error('该门店已关闭');
      return { guide: { key: 7, name: '刘洋' } };
    },
  },
  { kind: 'choice', key: 'guide', label: '导购', options: toOptions('陈静', '刘洋') },
  {
    kind: 'lines',
    key: 'appliances',
    label: '家电',
    fields: applianceFields,
    // A function, so that each added line gets an object of its own. It starts at 1 year because
    // the quantity's minimum is 1.
    newLine: () => ({ brand: '', years: 1 }),
    max: 3,
    keepOne: '请至少保留一件家电',
  },
  { section: '', kind: 'photos', key: 'pictures', label: '照片', uploader: FileUpload2n, max: 3 },
  {
    kind: 'agreement',
    key: 'agreed',
    label: '已征得用户同意，登记以上信息用于送装服务。',
    document: { name: '《信息登记说明》', open: () => confirm('同意登记以上信息？') },
    required: '请先征得用户同意',
  },
];

/**
 * Starts with one appliance, in keeping with `keepOne`, though the form is otherwise empty. The
 * optional choices are left out, which means not chosen.
 */
const emptyHouse: House = {
  region: {},
  street: '',
  community: '',
  code: '',
  month: '',
  labels: [],
  pictures: [],
  appliances: [{ brand: '澜岳', years: 3 }],
  agreed: false,
};

/**
 * Has two ways to send. The main button asks for confirmation first, while the second has a check
 * of its own that wants only the community, so an unfinished form can be stored.
 */
function Registration({ locked }: { locked?: boolean }) {
  return (
    <FormScreen<House>
      fields={fields}
      initial={emptyHouse}
      locked={locked}
      header={({ appliances }) => (
        <Text style={[s.plr(12), s.pt(12), s.color(palette.muted)]}>{appliances.length}件家电</Text>
      )}
      summary={({ appliances }) => <Totals quantity={appliances.length} />}
      confirm={{ title: '提交登记', content: '提交后不能修改' }}
      send={() => sleep(600)}
      done="已提交"
      afterwards={() => {}}
      secondButton={{
        label: '暂存',
        checks: [[({ community }) => !community, '请先输入小区']],
        // Both buttons merely wait 600 ms, so nothing is stored and the form can be sent again and
        // again.
        send: () => sleep(600),
        done: '已暂存',
        afterwards: () => {},
      }}
      lookAt="房屋列表"
    />
  );
}

/** The button stays dimmed until a number is entered. */
const Lookup = () => (
  <FormScreen<{ code: string }>
    fields={[{ kind: 'digits', key: 'code', label: '订单号' }]}
    initial={{ code: '' }}
    dimmed={({ code }) => !code}
    sendLabel="查询"
    next={({ code }) => Toast.info(code)}
  />
);

/** Asks before it closes, and saves the text. */
export const Draft = () => (
  <View style={[s.h(500), s.mlr(-12)]}>
    <FormScreen<{ text: string }>
      title="评价"
      fields={[{ kind: 'long', key: 'text', label: '评价', max: 50 }]}
      initial={{ text: '' }}
      leaving={{
        title: '确定退出评价吗？',
        content: '已编辑的内容将自动保存',
        ok: '退出评价',
        cancel: '继续评价',
        save: async ({ text }) => {
          await sleep(300);
          // Leaving with an empty text is the way to see a save that fails; any other text is
          // saved after 300 ms.
          if (!text) throw new Error('草稿保存失败');
        },
      }}
      send={() => sleep(300)}
      lookAt="我的评价"
    />
  </View>
);

/**
 * What `takeBest` resolves to for the first line of goods below. Its product code and model repeat
 * that line's, and its quantity of 2 equals the count shown for 自有仓, so keep them in step.
 */
const ownStock = {
  productCode: 30006,
  model: 'KFR-26GW/LY1',
  bigQty: 2,
  wmrWarehouseName: '展厅仓库',
};

/** Goods that leave the warehouses chosen by the user. */
const Outbound = () => (
  <FormScreen<{ lines: StockLine[] }>
    fields={[stockLines('出库', { damaged: '残次品', keepOne: '请至少保留一个商品' })]}
    initial={{
      lines: [
        {
          goods: { picture: { productId: 30006 }, name: 'KFR-26GW/LY1', quantity: 3 },
          remaining: 3,
          stock: { productCode: 30006, pageType: 'NewTheorderdetails', type: 'KFR-26GW/LY1' },
          atHand: [
            { name: '自有仓', count: 2, takeBest: async () => ownStock },
            { name: '澜岳', count: 74 },
          ],
          portions: [],
        },
        {
          goods: { picture: { productId: 30002 }, name: 'BCD-258WLY2', quantity: 4, price: 2566 },
          remaining: 4,
          warehouses: toOptions('旗舰店仓库', '展厅仓库'),
          predefined: true,
          portions: [{ quantity: 1, damaged: 0 }],
        },
      ],
    }}
    sendLabel="提交并出库"
    send={() => sleep(300)}
    afterwards={() => {}}
    lookAt="出库列表"
  />
);

export function Forms() {
  // Switches the first form between editing and reading. `Registration` stays mounted and only its
  // prop changes, so the button shows the same form in both states.
  const [locked, setLocked] = useState(false);
  // FormScreen is a whole screen, so it gets a fixed height inside this scrolling page. The side
  // margin of -12 cancels the padding of Section, which lets the form reach the edges of the box.
  return (
    <>
      <Section title="FormScreen: every kind of field, lines, two ways to send">
        <Button style={[s.minh(40), s.ujc]} onPress={() => setLocked(!locked)}>
          <Text style={s.color(palette.accent)}>{locked ? '编辑' : '只看'}</Text>
        </Button>
        <View style={[s.h(600), s.mlr(-12), s.bgColor(palette.page)]}>
          <Registration locked={locked} />
        </View>
      </Section>
      <Section title="Nested lines: goods that leave the stock">
        <View style={[s.h(400), s.mlr(-12), s.bgColor(palette.page)]}>
          <Outbound />
        </View>
      </Section>
      <Section title="Opens another page instead of sending">
        <View style={[s.h(160), s.mlr(-12), s.bgColor(palette.page)]}>
          <Lookup />
        </View>
      </Section>
    </>
  );
}
