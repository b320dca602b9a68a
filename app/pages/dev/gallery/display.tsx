/*
 * Shows controls that display goods, amounts and progress, mostly with fixed props picked for
 * their extremes: zero, null, undefined, very long names and large numbers. Two small components
 * hold state: `Batch` shares its ticks between the rows and the bar beneath them, and `Rating`
 * keeps the number of stars. The rest can be checked by looking, without a server's figures.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PictureOverlay } from '../../../business/goods/PictureOverlay';
import {
  Badge,
  BatchBar,
  badgesOf,
  Pictures,
  Price,
  ProductRow,
  palette,
  Stars,
  StepBar,
  AtomicStyles as s,
  Text,
  Tick,
  Timeline,
  Totals,
  useTicks,
} from '../../../ComponentLibrary';
import { HostConfig } from '../../../core/HostConfig';
import { Section } from './Section';

/**
 * `badgesOf` takes the codes in one string, joined by commas.
 */
const badgeCodes = '15691143849,15691143850,14182273113';
/**
 * Long enough to need more than one line on a phone, unlike the short model in the first row.
 */
const longName = 'BCD-510WGHTD5DSYU1 十字对开门冰箱（晶釉青·全空间保鲜）超长型号名称';

/**
 * Defined outside the component, so the ticks refer to the same objects at every render. Only the
 * second line is locked.
 */
const lines = [
  { id: 1, name: 'BCD-510WGHTD5DSYU1', quantity: 3 },
  { id: 2, name: 'XQG100-HBM14376U1', quantity: 1, locked: true },
  { id: 3, name: 'KFR-35GW/E1-1', quantity: 12 },
];

/**
 * Both the rows and the bar use the one result of `useTicks`: a press on a row toggles its line
 * there, and BatchBar reads the same ticks. A second call of the hook would give the bar a state
 * of its own.
 */
function Batch() {
  // The lock is given twice, here as the rule for what may be ticked and on Tick as `disabled`.
  // Keep the two the same, or a row could look open and refuse a tick, or the reverse.
  const ticks = useTicks(lines, { canTick: line => !line.locked });
  // The first action returns at once, the second a promise that resolves after 1.5 seconds, so the
  // bar can be watched while an action is still running.
  return (
    <>
      {lines.map(line => (
        <View key={line.id} style={[s.udr, s.uac]}>
          <Tick
            on={ticks.has(line)}
            disabled={line.locked}
            label={line.name}
            onPress={() => ticks.toggle(line)}
          />
        </View>
      ))}
      <BatchBar
        ticks={ticks}
        actions={[
          { label: '驳回', run: () => {} },
          { label: '批量审核', run: () => new Promise(resolve => setTimeout(resolve, 1500)) },
        ]}
      />
    </>
  );
}

/**
 * Stars doesn't keep the value itself, so a tap shows only because `setValue` passes it back. The
 * two other examples, 3 and 3.5, have no `onChange` and stay fixed.
 */
function Rating() {
  const [value, setValue] = useState(4);
  return <Stars value={value} onChange={setValue} />;
}

/**
 * Some examples only make sense as pairs or sums. Badge gets 0 with and without `showsZero`. In
 * the first ProductRow the counts add up to the quantity, 1 + 0 + 2 = 3, and one of them is zero;
 * the second row has an undefined count together with `showsZeros`. The Timeline has three entries
 * and folds after two, so just one is hidden. Totals also gets an undefined amount, which differs
 * from an amount of 0.
 */
export function Display() {
  // The `false` and undefined entries among badges, specs and notes are there on purpose: callers
  // can write a condition inside the list instead of building it first.
  return (
    <>
      <Section title="Badge: 3, 100, 0 (with zero)">
        <View style={[s.udr, { gap: 12 }]}>
          <Badge count={3} />
          <Badge count="100" />
          <Badge count={0} />
          <Badge count={0} showsZero />
        </View>
      </Section>
      <Section title="Price">
        <View style={[s.udr, s.uac, s.uWrap, { gap: 12 }]}>
          <Price value={1299} />
          <Price value="12345678.5" size={22} />
          <Price value={null} colour={palette.ink} />
          <Price value={1599} size={13} struckThrough />
        </View>
      </Section>
      <Section title="ProductRow">
        <ProductRow
          picture={{ productId: 1 }}
          name="BCD-510WGHTD5DSYU1"
          badges={badgesOf(badgeCodes)}
          specs={['澜岳', '晶釉青', '0.853m³']}
          priceName="实付"
          price={4299}
          listPrice={4999}
          quantity={3}
          counts={[
            ['已出库', 1],
            ['已取消', 0],
            ['待出库', 2],
          ]}
        />
        <ProductRow
          picture={{ productId: 2 }}
          name={longName}
          badges={['专供', false, '免运费']}
          specs={['澜岳', undefined, '一个很长很长很长的颜色名称和批次说明文字']}
          price={12345678.9}
          quantity={99999}
          counts={[['已审核', undefined]]}
          showsZeros
          notes={['固定折扣:3%', false, '竣工后补差金额:￥120.00']}
          tick={<Tick on onPress={() => {}} />}
        >
          <Text style={[s.mt(6), s.color(palette.muted)]}>备注：整行宽度的补充内容</Text>
        </ProductRow>
        <ProductRow picture="" name="没有图片和价格" overlay={<PictureOverlay text="已抢完" />} />
      </Section>
      <Section title="Pictures">
        <Pictures
          urls={[30001, 30006].map(productId => HostConfig.splicingImageUrl({ productId }))}
        />
      </Section>
      <Section title="StepBar">
        <StepBar
          steps={[
            { title: '下单', icon: 'wuliu_new_xiadan', done: true },
            { title: '订单评审', icon: 'wuliu_new_dingdanpingshen', done: true },
            { title: '物流接单', icon: 'wuliu_new_wuliujiedan', done: true },
            { title: '调度配车', icon: 'wuliu_new_diaodupeiche', onPress: () => {} },
            { title: '发运出库', icon: 'wuliu_new_fayunchuku' },
            { title: '客户签收', icon: 'wuliu_new_kehuqianshou' },
          ]}
        />
        <StepBar
          steps={[
            { title: '下单', icon: 'wuliu_new_xiadan', done: true },
            { title: '取消', icon: 'wuliu_new_quxiao', lineDone: true },
          ]}
        />
        <StepBar
          steps={[
            { title: '发起申诉', icon: 'sslc_start', done: true },
            { title: '分销网络发展部负责人审批', icon: 'sslc_fzbz', done: true },
            { title: '完成', icon: 'sslc_correct' },
          ]}
        />
      </Section>
      <Section title="Timeline: collapsed to 2 entries">
        <Timeline
          foldAfter={2}
          entries={[
            { title: '[已签收] 您的订单已由本人签收，感谢使用', note: '2026-05-14 16:20:11' },
            {
              title: '[配送中] 王师傅 13900000001 正在为您配送',
              highlighted: true,
              note: '2026-05-14 08:02:45',
            },
            { title: '[已出库] 青岛中心仓', note: '2026-05-13 19:30:00' },
          ]}
        />
      </Section>
      <Section title="Stars">
        <Rating />
        <Stars value={3} />
        <Stars value={3.5} />
      </Section>
      <Section title="Totals">
        <Totals quantity={12} volume={10.2365} amount={158.5} />
        <Totals quantity={123456} volume={98765.4321} amount={1234567890.12} />
        <Totals quantity={0} amount={undefined} />
      </Section>
      <Section title="Ticks and BatchBar; the second can't be ticked">
        <Batch />
      </Section>
    </>
  );
}
