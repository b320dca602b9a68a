/*
 * Opens the two filter drawers with sample fields of many types and prints the confirmed answers
 * as JSON, so the shape that a page would receive can be read directly. The field lists are
 * constants, and `Example` keeps the state of one drawer.
 */
import { useMemo, useState } from 'react';
import {
  Button,
  Filter,
  Filter2,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { Section } from './Section';

/**
 * Keys count from 1 in the order of the names, so inserting a name shifts the keys after it.
 */
const toOptions = (...names: string[]) => names.map((name, index) => ({ key: index + 1, name }));

/**
 * Kept apart because both lists use it, once as it is and once with additions.
 */
const organisation = {
  name: '销售组织',
  key: 'orgId',
  type: 'radio' as const,
  data: toOptions('冰箱事业部', '洗衣机事业部', '厨电事业部', '华南区域销售有限责任公司'),
};

/**
 * The customers' keys count from 0 but their names from 1, so the preselected key 2 is the one
 * named 3号. Their number, 300, shows how the drawer copes with a long list. The shop has no `data`
 * but a request for its options.
 */
const allFields = [
  organisation,
  {
    name: '所属客户',
    key: 'customer',
    type: 'check' as const,
    data: Array.from({ length: 300 }, (_, key) => ({
      key,
      name: `济南市历下区${key + 1}号家电销售有限公司`,
      value: key === 2,
    })),
  },
  {
    name: '状态',
    key: 'status',
    type: 'check' as const,
    data: toOptions('待审核', '已审核', '已驳回'),
  },
  {
    name: '等级',
    key: 'level',
    type: 'check' as const,
    data: toOptions('A', 'B', 'C', 'D', 'E', 'F', 'G'),
  },
  { name: '', key: 'stock', type: 'switch' as const, value: true },
  {
    name: '门店',
    key: 'shop',
    type: 'check' as const,
    requestObj: { type: 'kdv' as const, url: 'nowhere', resType: 1 as const, params: {} },
  },
  { name: '订单号', key: 'code', type: 'input' as const, placeholder: '请输入订单号' },
  {
    name: '产品型号',
    key: 'model',
    type: 'searchInput' as const,
    placeholder: '请输入产品型号',
    // Answers without a server: 'BCD' gives 'BCD-510W' and 'BCD-480W'.
    searchMethod: async (text: string) => [`${text}-510W`, `${text}-480W`],
  },
  { name: '订单日期', key: 'ordered', type: 'orderDate' as const },
  {
    name: '签收日期',
    key: 'signed',
    type: 'dateRange' as const,
    startPlaceholder: '开始日期',
    endPlaceholder: '结束日期',
  },
  { name: '账期', key: 'month', type: 'monthRange' as const, startPlaceholder: '请选择月份' },
  { name: '价格', key: 'price', type: 'numRange' as const },
  {
    name: '备注',
    key: 'own',
    // The page draws this field itself, and the element has no way to give an answer.
    render: () => <Text style={s.color(palette.body)}>由页面自己绘制的内容</Text>,
  },
  { name: '仅看有价格的商品', key: 'priced', type: 'havePrice' as const },
];

/**
 * The spread makes a copy, so the additions don't reach `allFields`. `nextRequestKey` names the
 * shop by its key, and the filter below keeps just that field, so a renamed key must change in all
 * these places.
 */
const failingFields = [
  { ...organisation, lv2Obj: {}, nextRequestKey: ['shop'] },
  ...allFields.filter(field => field.key === 'shop'),
];

function Example({
  label,
  plain,
  fields,
}: {
  label: string;
  plain?: boolean;
  fields: typeof allFields;
}) {
  const [visible, setVisible] = useState(false);
  const [result, setResult] = useState({});
  // Keeps one array across renders, so opening the drawer or storing a result doesn't hand it a
  // new list. The copy is shallow: the examples still share the field objects.
  const dataArr = useMemo(() => [...fields], [fields]);
  // Both drawers take the same props, so only the component differs.
  const Drawer = plain ? Filter2 : Filter;
  const close = () => setVisible(false);
  return (
    <>
      <Button style={[s.h(40), s.ujc]} onPress={() => setVisible(true)}>
        <Text style={s.color(palette.accent)}>{label}</Text>
      </Button>
      <Text style={[s.fSize(12), s.color(palette.muted)]}>{JSON.stringify(result)}</Text>
      <Drawer
        visible={visible}
        dataArr={dataArr}
        onClose={close}
        onOk={answers => {
          // Only confirming stores the answers; closing in another way leaves the last result on
          // the page.
          setResult(answers);
          close();
        }}
      />
    </>
  );
}

export const Filters = () => (
  <Section title="Filter, Filter2">
    <Example label="全部类型" fields={allFields} />
    <Example label="选项加载失败" fields={failingFields} />
    <Example label="简版" fields={allFields} plain />
  </Section>
);
