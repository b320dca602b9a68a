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
import { groupBy } from '../../../core/CommonUtils';
import { CombinationProducts } from '../CombinationProducts';
import { ActivityGoods, type Phase } from './ActivityGoods';
import { buyPackage, isPackUnavailable, someSoldOut } from './order';
import type { Pack } from './records';
import type { Picks } from './usePicks';

interface Props {
  pack: Pack;
  phase: Phase;
  picks: Picks;
}

/** Maximum for one package, or for one product in a combination. */
const maxQuantity = 99;

/** Number of variants that are shown until the user asks for all. */
const initialCount = 3;

/** One group of a combination: the selected product, and the others of the group. */
function ProductVariants({
  pack,
  phase,
  picks,
  products,
}: Props & { products: ActivityProduct[] }) {
  const [selectedIndex, setSelectedIndex] = useState(0);
  const [showsAll, setShowsAll] = useState(false);
  const product = products[selectedIndex] ?? products[0];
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
      {products.length > 1 && (
        <ChipRow
          label="选择"
          options={products
            .slice(0, showsAll ? products.length : initialCount)
            .map((variant, index) => ({
              key: index,
              name: joined(' ', variant.productCode, phrase`￥${variant.billPrice}`),
            }))}
          chosen={selectedIndex}
          onPick={({ key }) => setSelectedIndex(Number(key))}
        >
          {products.length > initialCount && !showsAll && (
            <Chip name="更多" onPress={() => setShowsAll(true)} />
          )}
        </ChipRow>
      )}
    </>
  );
}

interface QuantitiesForm {
  quantities: Record<string, number>;
}

/** Asks for the quantity of each available product of a combination. If all are 0, it is deselected. */
async function chooseQuantities(pack: Pack, picks: Picks) {
  const products = pack.products.filter(({ id }) => !picks.isSoldOut(id));
  const selectedProducts = (quantities: QuantitiesForm['quantities']) =>
    products.filter(({ id }) => quantities[id]);
  const answer = await askForm<QuantitiesForm>('选择商品', {
    initial: {
      quantities: Object.fromEntries(
        products.map(({ id }) => [id, picks.enteredQuantity(id) ?? 0]),
      ),
    },
    fields: [
      {
        kind: 'block',
        key: 'quantities',
        draw: ({ quantities }, set) => (
          <>
            <Text style={[s.ptb(8), s.fSize(13), s.lh(19), s.color('#B06D1F')]}>
              {combinationFault(products, () => 0)}
            </Text>
            <CombinationProducts
              lines={products}
              quantities={quantities}
              max={maxQuantity}
              onChange={changedQuantities => set({ quantities: changedQuantities })}
            />
          </>
        ),
      },
    ],
    checks: [
      [
        ({ quantities }) =>
          selectedProducts(quantities).length &&
          combinationFault(products, ({ id }) => quantities[id] ?? 0),
        '',
      ],
    ],
  });
  if (!answer) return;
  picks.setQuantities(answer.quantities);
  picks.set(
    pack,
    selectedProducts(answer.quantities).map(({ id }) => id),
  );
}

/** Tick that selects a package, with a stepper for the number of sets. */
function Picker({ pack, picks }: Props) {
  const { key, kind, products } = pack;
  const isSelected = picks.has(pack);
  const ids = products.map(({ id }) => id);
  const isUnavailable = isPackUnavailable(pack, picks.isSoldOut);
  return (
    <>
      <Tick
        rowName={products[0]?.productCode}
        on={isSelected}
        refusal={isUnavailable ? someSoldOut : undefined}
        onPress={() =>
          kind === 'combination'
            ? chooseQuantities(pack, picks)
            : picks.set(pack, isSelected ? [] : ids)
        }
      />
      {kind === 'package' && (
        <View style={[s.uf1, s.udr, s.uac]}>
          <Text style={[s.mr(8), s.fSize(13), s.color(palette.body)]}>购买套数</Text>
          <StepperNew
            value={picks.enteredQuantity(key) ?? 1}
            min={1}
            max={maxQuantity}
            onChange={sets => {
              if (isUnavailable) throw new ShownError(someSoldOut, 'info');
              picks.setQuantities({ [key]: sets });
              picks.set(pack, ids);
            }}
            style={s.w(96)}
          />
        </View>
      )}
    </>
  );
}

/** A package or combination, with the controls to buy it. */
export function ActivityPackage(props: Props) {
  const { pack, phase, picks } = props;
  const { kind, activity, products } = pack;
  const isSnapUp = activity.activityType === '抢购';
  return (
    <View style={[s.pb(10), s.bb(0.5), s.bdColor(palette.chip)]}>
      {kind === 'combination'
        ? groupBy(products, ({ productGroup }) => productGroup).map(([group, members]) => (
            <ProductVariants key={group} {...props} products={members} />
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
            <Pill label={isSnapUp ? '去下单' : '马上抢'} onPress={() => buyPackage(pack, picks)} />
          </View>
        </View>
      )}
    </View>
  );
}
