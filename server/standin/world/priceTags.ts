import { time } from '../dates';
import { type Fields, refuse } from '../kit';
import { remember, type World } from './';
import { type Product, productOf } from './products';

/** A dealer's settings for a product's price tag. */
interface TagDraft {
  customerId: number;
  productId: number;
  price?: string;
  /** It is in the list of tags to make. */
  added?: boolean;
  /** The size chosen for each store, by the store's code. */
  formats: Record<string, string>;
}

interface PriceTag {
  id: number;
  customerId: number;
  productId: number;
  format: string;
  price: string;
  created: string;
}

declare module './' {
  interface World {
    priceTags: { drafts: TagDraft[]; made: PriceTag[] };
  }
}

/** Products that have a price to show. */
export const labelled = ({ products }: World) =>
  products.filter(({ unpriced, group }) => !unpriced && group.id !== 206);

export function draftOf({ priceTags }: World, customerId: number, productId: number): TagDraft {
  const known = priceTags.drafts.find(
    one => one.customerId === customerId && one.productId === productId,
  );
  if (known) return known;
  const draft: TagDraft = { customerId, productId, formats: {} };
  priceTags.drafts.push(draft);
  return draft;
}

/** The lowest and highest price that a tag may show; they are equal if the maker fixes it. */
export const boundsOf = ({ retailPrice, policies }: Product) =>
  policies.length ? [retailPrice - 300, retailPrice + 200] : [retailPrice, retailPrice];

export const priceOf = ({ price }: TagDraft, product: Product) => price ?? `${product.retailPrice}`;

/** Changes the settings of a product's tag. */
export function prepareTag(world: World, dealer: number, sent: Fields) {
  const product = productOf(world, sent.productId);
  const draft = draftOf(world, dealer, product.id);
  const [low = 0, high = 0] = boundsOf(product);
  if (sent.showPrice !== undefined) {
    if (sent.showPrice < low || sent.showPrice > high) refuse(`价格应在${low}元至${high}元之间`);
    draft.price = sent.showPrice;
  }
  if (sent.addTag !== undefined) draft.added = `${sent.addTag}` === '1';
  if (sent.templateFormat) draft.formats[sent.custShopId] = sent.templateFormat;
}

export function makeTags(world: World, customerId: number, sent: Fields[]) {
  if (sent.some(({ templateFormat }) => !templateFormat)) refuse('请先为所选商品选择模板');
  for (const { productId, templateFormat: format } of sent) {
    const product = productOf(world, productId);
    const draft = draftOf(world, customerId, product.id);
    const price = priceOf(draft, product);
    draft.added = false;
    world.priceTags.made.unshift({
      id: world.nextId(),
      customerId,
      productId: product.id,
      format,
      price,
      created: time(world),
    });
  }
}

/** Two tags to make, and a finished one. */
remember('priceTags', world => {
  world.priceTags = { drafts: [], made: [] };
  const [first, ...others] = labelled(world).slice(0, 3);
  if (first) makeTags(world, 501, [{ productId: first.id, templateFormat: 'mid' }]);
  for (const { id } of others) prepareTag(world, 501, { productId: id, addTag: '1' });
  return world.priceTags;
});
