import { timeIn } from '../dates';
import { type Fields, refuse } from '../kit';
import { addToWorld, type World } from './';
import { type Product, productOf } from './products';

/** A dealer's settings for a product's price tag. */
interface TagDraft {
  customerId: number;
  productId: number;
  price?: string;
  /** The tag is in the list of tags to print. */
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

export const productsWithTags = ({ products }: World) =>
  products.filter(({ unpriced, group }) => !unpriced && group.id !== 206);

export function draftOf({ priceTags }: World, customerId: number, productId: number): TagDraft {
  const existing = priceTags.drafts.find(
    draft => draft.customerId === customerId && draft.productId === productId,
  );
  if (existing) return existing;
  const draft: TagDraft = { customerId, productId, formats: {} };
  priceTags.drafts.push(draft);
  return draft;
}

/** The lowest and highest price for a tag. They are equal if the maker sets the price. */
export const boundsOf = ({ retailPrice, policies }: Product) =>
  policies.length ? [retailPrice - 300, retailPrice + 200] : [retailPrice, retailPrice];

export const priceOf = ({ price }: TagDraft, product: Product) => price ?? `${product.retailPrice}`;

/** Changes the settings of a product's tag. */
export function prepareTag(world: World, dealer: number, form: Fields) {
  const product = productOf(world, form.productId);
  const draft = draftOf(world, dealer, product.id);
  const [low = 0, high = 0] = boundsOf(product);
  if (form.showPrice !== undefined) {
    if (form.showPrice < low || form.showPrice > high) refuse(`价格应在${low}元至${high}元之间`);
    draft.price = form.showPrice;
  }
  if (form.addTag !== undefined) draft.added = `${form.addTag}` === '1';
  if (form.templateFormat) draft.formats[form.custShopId] = form.templateFormat;
}

export function makeTags(world: World, customerId: number, tags: Fields[]) {
  if (tags.some(({ templateFormat }) => !templateFormat)) refuse('请先为所选商品选择模板');
  for (const { productId, templateFormat: format } of tags) {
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
      created: timeIn(world),
    });
  }
}

/** Two tags to print, and one that is printed already. */
addToWorld('priceTags', world => {
  world.priceTags = { drafts: [], made: [] };
  const [first, ...otherProducts] = productsWithTags(world).slice(0, 3);
  if (first) makeTags(world, 501, [{ productId: first.id, templateFormat: 'mid' }]);
  for (const { id } of otherProducts) prepareTag(world, 501, { productId: id, addTag: '1' });
  return world.priceTags;
});
