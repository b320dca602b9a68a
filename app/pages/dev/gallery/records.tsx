/*
 * Shows how a record and a form look with awkward content: a very long address, an empty remark, a
 * hidden fact and options that fail to load. The card takes its facts and actions as plain data,
 * and so does the form with its fields and values. Actions and links share a timer in place of a
 * request. The form cannot be edited, but the purchase lines at the end keep their changes in
 * state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  type Action,
  Actions,
  Card,
  Facts,
  type Field,
  Link,
  newIntention,
  PurchaseIntention,
  palette,
  SectionTitle,
  ShownError,
} from '../../../ComponentLibrary';
import { FormCard } from '../../../components/screen/form/Cards';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Section } from './Section';

/**
 * Imitates a request of 1.5 seconds, long enough to see how a button behaves while it is busy.
 */
const wait = () => new Promise<void>(resolve => setTimeout(resolve, 1500));

/**
 * Covers the different outcomes of an action: one that asks first and reports when done, one whose
 * condition is false, one that is refused, and one marked as the main action. None of them reads
 * the row, so an empty object is enough for it.
 */
const actions: Action<object>[] = [
  { label: '删除', confirm: '确定删除该订单吗？', send: wait, done: '已删除' },
  { label: '不允许', when: () => false, run: wait },
  {
    label: '会被拒绝',
    // Throws at once instead of returning a rejected promise, so the refusal appears without a
    // wait.
    run: () => {
      throw new ShownError('库存不足，无法出库');
    },
  },
  { label: '再来一单', run: wait },
  { label: '查看物流', run: wait, main: true },
];

const longAddress = '山东省济南市历下区经十路一万二千八百八十八号澜岳生活广场三号楼一层东侧旗舰店';
const purchaseTypes = ['应急采购', '常规采购'].map(name => ({ key: name, name }));
/**
 * Every field shows another kind or state. The one that depends on 'nothing' names a key that
 * `values` does not have, so it shows a field whose parent has not been chosen.
 */
const fields: Field<Record<string, unknown>>[] = [
  { label: '客户姓名', key: 'name', kind: 'text', required: '请输入客户姓名' },
  { label: '收货地址', key: 'address', kind: 'choice', options: [] },
  { label: '单价', key: 'price', kind: 'amount', disabled: () => true },
  { label: '采购类型', key: 'type', kind: 'chips', options: purchaseTypes },
  {
    label: '没有来的选项',
    key: 'none',
    kind: 'chips',
    // The rejected promise is created only when the options are asked for. Created while the
    // module loads, it would be an unhandled rejection before any field could catch it.
    options: () => Promise.reject(new Error('网络异常')),
  },
  { label: '先选上级', key: 'after', kind: 'chips', options: purchaseTypes, dependsOn: 'nothing' },
  { label: '开具发票', key: 'invoice', kind: 'switch', note: '开票信息以户头为准' },
  { label: '备注', key: 'remark', kind: 'long', max: 50 },
];
/**
 * The shape depends on the kind of field: the choice holds a list of options, the chips hold a
 * single one, taken from the same array that is offered. Keys left out here show their fields
 * without a value.
 */
const values = {
  name: '王建国',
  address: [{ key: 1, name: longAddress }],
  price: 2469,
  type: purchaseTypes[0],
  invoice: true,
};

/**
 * Starts with one new line. `newIntention()` is called on each render, but `useState` keeps only
 * the first result, so edited lines are not replaced.
 */
function Intentions() {
  const [lines, setLines] = useState([newIntention()]);
  return <PurchaseIntention require value={lines} onChange={setLines} />;
}

/**
 * `set` does nothing, so the form keeps showing the fixed values whatever is entered. The same
 * number appears on two cards to compare the normal facts with the small ones used in lists.
 */
export const Records = () => (
  <>
    <Section title="A record with actions, some of them in the menu">
      <View style={s.ml(-12)}>
        <Card title="CG2026121800012345" right="待付款">
          <Facts
            rows={[
              ['客户', '王建国', { copy: true }],
              ['收货地址', longAddress],
              ['备注', ''],
              ['销售订单', 'XSDD20261218001', { open: wait }],
              ['金额', '￥12,345,678.90', { colour: palette.alert }],
              ['不显示', 'x', { when: false }],
            ]}
          />
          <Actions of={actions} row={{}} />
        </Card>
        <SectionTitle right={<Link inline label="查看全部" onPress={wait} />}>
          在列表中
        </SectionTitle>
        <Card title="CG2026121800012345">
          <Facts
            small
            rows={[
              ['客户：', '王建国', { half: true }],
              ['金额：', '￥2469.00', { half: true }],
              ['收货地址：', longAddress],
            ]}
          />
        </Card>
      </View>
    </Section>
    <Section title="Fields of a form">
      <FormCard fields={fields} values={values} set={() => {}} />
    </Section>
    <Section title="PurchaseIntention">
      <Intentions />
    </Section>
  </>
);
