/*
 * Connects the quantity sheet to the two ways of buying. The quantity lives here and goes down to
 * BuySheet, whose confirmation runs buy, which turns the product into the record that buyNow and
 * addToCart share.
 */
import { useState } from 'react';
import type { OfferedProduct } from '../../api/records/products';
import { HostConfig } from '../../core/HostConfig';
import { BuySheet } from './BuySheet';
import { addToCart, buyNow } from './buying';
import { cardPrice } from './card';
import { inCatalogue, isFromAgent } from './offers';

interface Props {
  product: OfferedProduct;
  /** Buys at once; otherwise it goes into the cart. */
  now: boolean;
  /** Its price was asked for in vain: asks again. */
  onAskAgain?: () => unknown;
  onClose: () => void;
}

/** Asks how many, from a card. */
export function CardBuying({ product, now, onAskAgain, onClose }: Props) {
  const [quantity, setQuantity] = useState(1);
  const price = cardPrice(product);

  async function buy() {
    const { purchaseType, orgName, fxRetailPrice } = product;
    const wanted = {
      ...inCatalogue(product),
      orgName,
      purchaseType,
      standardPrice: product.price,
      retailPrice: fxRetailPrice,
    };
    // Awaited, so that a failed purchase also rejects the promise that onConfirm returns.
    await (now ? buyNow : addToCart)(wanted, quantity);
  }

  // Only an immediate purchase is held, and only while the price is undefined: a null price
  // doesn't hold it, and neither does the cart.
  return (
    <BuySheet
      picture={HostConfig.splicingImageUrl({ productId: product.productCode, size: '650-650' })}
      name={product.b2bName || product.productName}
      price={price}
      onAskAgain={onAskAgain}
      held={now && price === undefined}
      quantity={quantity}
      onQuantity={setQuantity}
      fromAgent={isFromAgent(product)}
      onConfirm={buy}
      onClose={onClose}
    />
  );
}
