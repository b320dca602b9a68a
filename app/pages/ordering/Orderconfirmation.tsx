import { stockTexts } from '../../business/goods/card';
import { policyName, policyQuantities, policyTerms } from '../../business/goods/policies';
import { loadRebate } from '../../business/goods/pricesAndStock';
import { AccountCard } from '../../business/order/AccountCard';
import { reloadBalance } from '../../business/order/balance';
import { fromMaker, makerChoices, rebateField } from '../../business/order/maker';
import type { LineLook } from '../../business/order/spec';
import { addressTags } from '../../business/order/tags';
import { badgesOf, OrderForm, useParams, volume } from '../../ComponentLibrary';
import { cartChecks } from './maker/checks';
import {
  loadLineStocks,
  loadMakerMethods,
  loadMakerOrder,
  type Params,
  reloadSettledLines,
} from './maker/load';
import { isRoutine, type MakerLine, type OrderFromMaker } from './maker/order';
import { sendMakerOrder } from './maker/send';

const policyOf = ({ policyName: name, specialPriceVcode: versionCode, ...terms }: MakerLine) => {
  if (!name) return undefined;
  const policy = { ...terms, policyName: name, versionCode };
  return `政策选择：${policyName(policy)} ${policyTerms(policy)}，${policyQuantities(policy)}`;
};

function look(line: MakerLine, { isEcologyGoods }: OrderFromMaker): LineLook {
  const { productId, productLabel, brandName, color, loadVolume, price, standardPrice } = line;
  const { discount, priceGroupName } = line;
  return {
    picture: { productId, size: '650-650' },
    badges: badgesOf(productLabel, ['免运费', '翎澈']),
    specs: [brandName, color, volume(loadVolume)],
    listPrice: Number(standardPrice) === price ? undefined : standardPrice,
    notes: [
      (!!priceGroupName || !!discount) && `固定折扣:${discount ?? 0}%  ${priceGroupName ?? ''}`,
      !isEcologyGoods && stockTexts({ ...line, isFenXiao: 'N' }).join('  '),
      policyOf(line),
    ],
  };
}

const rebate = ({ priceGroup, modelSap, b2bName, ...line }: MakerLine) =>
  loadRebate(
    { ...line, isFenXiao: 'N', model: modelSap || b2bName || '' },
    { pricingGroup: priceGroup },
  );

/** Orders products from the maker: those selected in the cart, or those of an earlier order. */
export default function Orderconfirmation() {
  const params = useParams<Params>();
  return (
    <OrderForm<OrderFromMaker>
      {...fromMaker}
      title="确认订单"
      load={() => loadMakerOrder(params)}
      loadMethods={loadMakerMethods}
      choices={[
        ...makerChoices.map(choice =>
          choice.kind === 'address' ? { ...choice, tags: addressTags } : choice,
        ),
        {
          kind: 'week',
          title: '要求到货周',
          follow: order => (order.byWeek ? reloadBalance(order) : {}),
        },
      ]}
      fields={[
        rebateField,
        { label: '允许提前发货', key: 'early', kind: 'switch', shown: isRoutine },
        {
          label: '在线支付',
          key: 'payOnline',
          kind: 'switch',
          shown: ({ isEcologyGoods }) => isEcologyGoods,
        },
      ]}
      line={look}
      rebate={rebate}
      loadLineInfo={loadLineStocks}
      retail={({ isZhsh, isEcologyGoods }) => !isZhsh && !isEcologyGoods}
      loadCurrent={order => reloadSettledLines(order, params)}
      checks={cartChecks}
      approval={order => (order.payOnline && !isRoutine(order) ? 'none' : 'payPassword')}
      send={sendMakerOrder}
      back={{ buttonTitle: '继续购物', route: 'cart' }}
    >
      {order => <AccountCard order={order} />}
    </OrderForm>
  );
}
