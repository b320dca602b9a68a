import type { LabelledProduct } from '../../../api/records/priceTags';
import { askForm, money, ProductRow, phrase } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { saveTags } from './tags';

/** A product with its retail price, and the changed price on its tag. */
export const LabelledRow = ({ tag }: { tag: LabelledProduct }) => (
  <ProductRow
    picture={{ productId: tag.productId }}
    name={tag.productModel}
    specs={[tag.sellingPoint]}
    priceName="建议零售价:"
    price={tag.retailPrice ?? 0}
    right={!isOne(tag.isZHST) && phrase`我的库存${tag.stockNum}`}
    notes={[!!tag.modifyPrice && `已修改的价签价¥${money(tag.modifyPrice)}`]}
  />
);

/** Asks for the price on a tag. Resolves with undefined if it doesn't change. */
export async function askPrice(tag: LabelledProduct): Promise<string | undefined> {
  const { id, productId, modifyPrice } = tag;
  const [low, high] = [Number(tag.retailPriceL ?? 0), Number(tag.retailPriceH ?? 0)];
  const isAdjustable = !!low && !!high && low !== high;
  const answer = await askForm('设置价格', {
    initial: { product: tag, price: `${isAdjustable ? (modifyPrice ?? '') : low || high || ''}` },
    fields: [
      { kind: 'block', key: 'product', draw: () => <LabelledRow tag={tag} /> },
      {
        kind: 'amount',
        key: 'price',
        label: '价签价',
        placeholder: '请输入',
        disabled: () => !isAdjustable,
        note: isAdjustable
          ? `此型号价格仅能在¥${money(low)}~¥${money(high)}之间调整`
          : '当前价格允许调整的上下限一致不可修改',
      },
    ],
    checks: [[({ price }) => isAdjustable && !Number.parseFloat(price), '请输入正确的价格']],
    send: async ({ price }) => isAdjustable && saveTags([{ id, productId, showPrice: price }]),
  });
  return isAdjustable ? answer?.price : undefined;
}
