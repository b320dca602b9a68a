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
import { Toast } from '../../core/kit';
import { whileBusy } from '../../core/kit/whileBusy';
import { changedVariant, choicesOf, variantsIn } from './variants';

/** Loads the price, the policies and the stock of a variant. */
async function loadTerms({ product, versionList }: CustomisedVariants, productId: Id) {
  const { id, orgId, orgCode } = product;
  const goods = [{ productId, orgId, orgCode, isFenXiao: 'N', model: '' }];
  const [policies = [], [price], stock] = await Promise.all([
    // The model's answer contains the policies of its first variant.
    isSameKey(productId, id)
      ? versionList
      : ask(api.product_showProductInfo_productId_orgIdnd_GET, { productId, orgId }).then(
          record => record.versionList,
        ),
    loadMakerPrices(goods, 'orderQty'),
    // Users can buy without knowing the stock.
    loadMakerStocks(goods, 'purchase').then(
      ([firstStock]) => firstStock?.inventory ?? 0,
      () => '--',
    ),
  ]);
  // -1 means that there is no price.
  return { price: Math.max(0, Number(price?.standardPrice) || 0), policies, stock };
}

function Choices({ model, modelId }: { model: CustomisedVariants; modelId: Id }) {
  const { product, modelInfo } = model;
  const { attrProduct, productId } = modelInfo?.productAttr ?? {};
  const variants = variantsIn(attrProduct);
  const [variant, setVariant] = useState(
    byKey(variants, productId, 'id') ?? { id: product.id, values: [] },
  );
  const [quantities, setQuantities] = useState<Record<string, number>>({});
  const [policyId, setPolicyId] = useState<Id>();
  const terms = useAnswer(variant.id, () => loadTerms(model, variant.id));
  const quantity = quantities[variant.id] ?? 1;
  const policies = terms.value?.policies ?? [];
  const chosenPolicy = (options: PricePolicy[]) => byKey(options, policyId, 'id') ?? options[0];
  const policy = chosenPolicy(policies);

  async function buy() {
    // Loads the terms again if they couldn't be loaded before.
    const loadedTerms = await whileBusy(
      terms.settled().then(loaded => loaded ?? loadTerms(model, variant.id)),
    );
    if (!loadedTerms.price) throw new ShownError('没有价格,下单失败');
    NavigationService.navigate('CustomizeOrderConfirm', {
      orgId: product.orgId,
      modelId,
      matklId: modelInfo?.matklId ?? '',
      productId: variant.id,
      productNumbers: quantity,
      purchaseType: 2,
      versions: chosenPolicy(loadedTerms.policies)?.id ?? '',
    });
  }
  async function pickPolicy() {
    const index = await pickVersion(policies, policy ? policies.indexOf(policy) : -1, 0);
    if (index !== undefined) setPolicyId(policies[index]?.id);
  }
  function pickValue(attributeIndex: number, value: string) {
    const picked = changedVariant(variants, variant, attributeIndex, value);
    setVariant(picked);
    const changedValues = picked.values.filter((other, index) => other !== variant.values[index]);
    if (changedValues.length > 1) Toast.info(`已选择${picked.values.join(' ')}`);
  }
  const choices = choicesOf(variants).map(
    (values, index): Fact => [
      `规格${index + 1}`,
      <ChipRow
        key={index}
        label={`规格${index + 1}`}
        options={values.map(value => ({ key: value, name: value }))}
        chosen={variant.values[index]}
        onPick={({ name }) => pickValue(index, name)}
      />,
    ],
  );
  return (
    <>
      <ScrollView style={s.uf1} contentContainerStyle={s.pb(16)}>
        <Card>
          <ProductRow
            picture={{ productId: variant.id }}
            name={product.productName ?? variant.values.join(' ')}
            specs={[variant.values.join(' ') || product.importInfo]}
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
                  onChange={newQuantity =>
                    setQuantities({ ...quantities, [variant.id]: newQuantity })
                  }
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

/** A model that is made to order, with its variants and their prices. */
export default function CustomizeProductDetail() {
  const { modelId = '' } = useParams<'CustomizeProductDetail'>();
  return (
    <DetailScreen<CustomisedVariants>
      title="定制商品"
      load={() => ask(api.product_showModelProductInfond_GET, { modelId })}
      noScroll
    >
      {model => <Choices model={model} modelId={modelId} />}
    </DetailScreen>
  );
}
