import { useState } from 'react';
import { ScrollView } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { PricePolicy } from '../../api/records/products';
import type { CustomisedVariants } from '../../api/records/zones';
import { pickVersion } from '../../business/goods/Policy';
import { policyName, policyTerms } from '../../business/goods/policies';
import { loadMakerPrices, loadMakerStocks } from '../../business/goods/pricesAndStock';
import {
  Card,
  ChipRow,
  DetailScreen,
  type Fact,
  Facts,
  MainButton,
  NavigationService,
  ProductRow,
  ShownError,
  StepperNew,
  AtomicStyles as s,
  useParams,
} from '../../ComponentLibrary';
import { RetryButton } from '../../components/screen/FiguresOf';
import { byKey, isSameKey } from '../../core/CommonUtils';
import { useAnswer } from '../../core/frames/useAnswer';
import { changedVariant, choicesOf, variantsIn } from './variants';

/** What the maker asks for a variant and under which policies, and how many there are. */
async function termsOf({ product, versionList }: CustomisedVariants, productId: Id) {
  const { id, orgId, orgCode } = product;
  const goods = [{ productId, orgId, orgCode, isFenXiao: 'N', model: '' }];
  const [policies = [], [price], stock] = await Promise.all([
    // The model comes with those of its first variant.
    isSameKey(productId, id)
      ? versionList
      : ask(api.product_showProductInfo_productId_orgIdnd_GET, { productId, orgId }).then(
          found => found.versionList,
        ),
    loadMakerPrices(goods, 'orderQty'),
    // Users can buy without knowing the stock.
    loadMakerStocks(goods, 'purchase').then(
      ([found]) => found?.inventory ?? 0,
      () => '--',
    ),
  ]);
  // Where no price is kept, it is said to be -1.
  return { price: Math.max(0, Number(price?.standardPrice) || 0), policies, stock };
}

function Choices({ model, modelId }: { model: CustomisedVariants; modelId: Id }) {
  const { product, modelInfo } = model;
  const { attrProduct, productId } = modelInfo?.productAttr ?? {};
  const variants = variantsIn(attrProduct);
  const [chosen, choose] = useState(
    byKey(variants, productId, 'id') ?? { id: product.id, values: [] },
  );
  const [quantities, setQuantities] = useState<Record<string, number>>({});
  const [picked, pick] = useState<Id>();
  const terms = useAnswer(chosen.id, () => termsOf(model, chosen.id));
  const quantity = quantities[chosen.id] ?? 1;
  const policies = terms.value?.policies ?? [];
  const among = (some: PricePolicy[]) => byKey(some, picked, 'id') ?? some[0];
  const policy = among(policies);

  async function buy() {
    // What could not be had when the page opened may be there by now.
    const known = (await terms.settled()) ?? (await termsOf(model, chosen.id));
    if (!known.price) throw new ShownError('没有价格,下单失败');
    NavigationService.navigate('CustomizeOrderConfirm', {
      orgId: product.orgId,
      modelId,
      matklId: modelInfo?.matklId ?? '',
      productId: chosen.id,
      productNumbers: quantity,
      purchaseType: 2,
      versions: among(known.policies)?.id ?? '',
    });
  }
  async function pickPolicy() {
    const place = await pickVersion(policies, policy ? policies.indexOf(policy) : -1, 0);
    if (place !== undefined) pick(policies[place]?.id);
  }
  const choices = choicesOf(variants).map(
    (values, place): Fact => [
      `规格${place + 1}`,
      <ChipRow
        key={place}
        label={`规格${place + 1}`}
        options={values.map(value => ({ key: value, name: value }))}
        chosen={chosen.values[place]}
        onPick={({ name }) => choose(changedVariant(variants, chosen, place, name))}
      />,
    ],
  );
  return (
    <>
      <ScrollView style={s.uf1} contentContainerStyle={s.pb(16)}>
        <Card>
          <ProductRow
            picture={{ productId: chosen.id }}
            name={product.productName ?? chosen.values.join(' ')}
            specs={[chosen.values.join(' ') || product.importInfo]}
            price={terms.value?.price || undefined}
            priceName={
              terms.failure
                ? '价格加载失败'
                : terms.value && !terms.value.price
                  ? '暂无价格'
                  : undefined
            }
            right={
              terms.failure && (
                <RetryButton failure="价格加载失败" onPress={terms.reload} style={s.mtb(-10)} />
              )
            }
            notes={[terms.failure, terms.value && `库存 ${terms.value.stock}`]}
          />
        </Card>
        <Card>
          <Facts
            rows={[
              ...choices,
              [
                '数量',
                <StepperNew
                  key="quantity"
                  value={quantity}
                  min={1}
                  onChange={entered => setQuantities({ ...quantities, [chosen.id]: entered })}
                  style={[s.w(104), { marginLeft: 'auto' }]}
                />,
              ],
              ['政策', policy && policyName(policy), { when: policy, open: pickPolicy }],
              ['', policy && policyTerms(policy), { when: policy }],
            ]}
          />
        </Card>
      </ScrollView>
      <MainButton label="立即购买" onPress={buy} />
    </>
  );
}

/** A model that is made to order: how it can be, and what it costs so. */
export default function CustomizeProductDetail() {
  const { modelId = '' } = useParams<'CustomizeProductDetail'>();
  return (
    <DetailScreen<CustomisedVariants>
      title="定制商品"
      load={() => ask(api.product_showModelProductInfond_GET, { modelId })}
      still
    >
      {model => <Choices model={model} modelId={modelId} />}
    </DetailScreen>
  );
}
