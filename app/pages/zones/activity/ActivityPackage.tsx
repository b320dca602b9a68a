import { useState } from 'react';
import { View } from 'react-native';
import type { ActivityProduct } from '../../../api/records/activities';
import { combinationFault } from '../../../business/order/combination';
import { CombinationHead } from '../../../business/order/GoodsCard';
import {
  askForm,
  ChipRow,
  joined,
  Pill,
  palette,
  phrase,
  ShownError,
  StepperNew,
  AtomicStyles as s,
  Text,
  Tick,
} from '../../../ComponentLibrary';
import { Chip } from '../../../components/screen/form/ChipRow';
import { grouped } from '../../../core/CommonUtils';
import { Members } from '../Members';
import { ActivityGoods, type Phase } from './ActivityGoods';
import { isBroken, someGone, takePackage } from './order';
import type { Pack } from './records';
import type { Picks } from './usePicks';

interface Props {
  pack: Pack;
  phase: Phase;
  picks: Picks;
}

/** So many of one package, or of one of its products, can be picked. */
const most = 99;

/** So many variants stand side by side until the user asks for all. */
const first = 3;

/** One part of a combination: a product of it, and those that it could be instead. */
function Variants({ pack, phase, picks, of }: Props & { of: ActivityProduct[] }) {
  const [shown, show] = useState(0);
  const [all, setAll] = useState(false);
  const product = of[shown] ?? of[0];
  if (!product) return null;
  return (
    <>
      <CombinationHead name={product.productGroupRemark} each={product.packageNum} />
      <ActivityGoods
        activity={pack.activity}
        product={product}
        phase={phase}
        status={picks.statusOf(product.id)}
      />
      {of.length > 1 && (
        <ChipRow
          label="选择"
          options={of.slice(0, all ? of.length : first).map((one, at) => ({
            key: at,
            name: joined(' ', one.productCode, phrase`￥${one.billPrice}`),
          }))}
          chosen={shown}
          onPick={({ key }) => show(Number(key))}
        >
          {of.length > first && !all && <Chip name="更多" onPress={() => setAll(true)} />}
        </ChipRow>
      )}
    </>
  );
}

interface WantedAmounts {
  amounts: Record<string, number>;
}

/** Asks how much of each product belongs to a combination; nothing at all takes the tick back. */
async function putTogether(pack: Pack, picks: Picks) {
  const { products } = pack;
  const wanted = (amounts: WantedAmounts['amounts']) => products.filter(({ id }) => amounts[id]);
  const answer = await askForm<WantedAmounts>('选择商品', {
    initial: {
      amounts: Object.fromEntries(products.map(({ id }) => [id, picks.amountOf(id) ?? 0])),
    },
    fields: [
      {
        kind: 'block',
        key: 'amounts',
        draw: ({ amounts }, set) => (
          <>
            <Text style={[s.ptb(8), s.fSize(13), s.lh(19), s.color('#B06D1F')]}>
              {combinationFault(products, () => 0)}
            </Text>
            <Members
              lines={products}
              amounts={amounts}
              most={most}
              onChange={changed => set({ amounts: changed })}
            />
          </>
        ),
      },
    ],
    checks: [
      [
        ({ amounts }) =>
          wanted(amounts).length && combinationFault(products, ({ id }) => amounts[id] ?? 0),
        '',
      ],
    ],
  });
  if (!answer) return;
  picks.enter(answer.amounts);
  picks.set(
    pack,
    wanted(answer.amounts).map(({ id }) => id),
  );
}

/** What secures a package: a tick for it, and how many sets. */
function Picker({ pack, picks }: Props) {
  const { key, kind, products } = pack;
  const on = picks.has(pack);
  const ids = products.map(({ id }) => id);
  const broken = isBroken(pack, picks.gone);
  return (
    <>
      <Tick
        row={products[0]?.productCode}
        on={on}
        refusal={broken ? someGone : undefined}
        onPress={() =>
          kind === 'combination' ? putTogether(pack, picks) : picks.set(pack, on ? [] : ids)
        }
      />
      {kind === 'package' && (
        <View style={[s.uf1, s.udr, s.uac]}>
          <Text style={[s.mr(8), s.fSize(13), s.color(palette.body)]}>购买套数</Text>
          <StepperNew
            value={picks.amountOf(key) ?? 1}
            min={1}
            max={most}
            onChange={sets => {
              if (broken) throw new ShownError(someGone, 'info');
              picks.enter({ [key]: sets });
              picks.set(pack, ids);
            }}
            style={s.w(96)}
          />
        </View>
      )}
    </>
  );
}

/** Products that an activity sells together, with what can be done with them. */
export function ActivityPackage(props: Props) {
  const { pack, phase, picks } = props;
  const { kind, activity, products } = pack;
  const isSnapUp = activity.activityType === '抢购';
  return (
    <View style={[s.pb(10), s.bb(0.5), s.bdColor(palette.chip)]}>
      {kind === 'combination'
        ? grouped(products, ({ productGroup }) => productGroup).map(([group, members]) => (
            <Variants key={group} {...props} of={members} />
          ))
        : products.map(product => (
            <ActivityGoods
              key={product.id}
              activity={activity}
              product={product}
              phase={phase}
              status={picks.statusOf(product.id)}
              right={phrase`x${product.packageNum}`}
            />
          ))}
      {phase === 2 && (
        <View style={[s.udr, s.uac, s.mt(8)]}>
          {!isSnapUp && <Picker {...props} />}
          <View style={{ marginLeft: 'auto' }}>
            <Pill label={isSnapUp ? '去下单' : '马上抢'} onPress={() => takePackage(pack, picks)} />
          </View>
        </View>
      )}
    </View>
  );
}
