import { useState } from 'react';
import type { OfferedProduct } from '../../api/records/products';
import { HostConfig } from '../../core/HostConfig';
import { BuySheet } from './BuySheet';
import { addToCart, buyNow } from './buying';
import { cardPrice } from './card';
import { fromCatalogue, isFromAgent } from './pricesAndStock';

interface Props {
  product: OfferedProduct;
  /** Opens an order at once. Otherwise the product is put into the cart. */
  atOnce: boolean;
  /** Loads the price again after a failure. */
  onRetry?: () => unknown;
  onClose: () => void;
}

/** Asks for the quantity when a product is bought from its card. */
export function CardBuySheet({ product, atOnce, onRetry, onClose }: Props) {
  const [quantity, setQuantity] = useState(1);
  const price = cardPrice(product);

  async function buy() {
    const { purchaseType, orgName, fxRetailPrice } = product;
    const offer = {
      ...fromCatalogue(product),
      orgName,
      purchaseType,
      standardPrice: product.price,
      retailPrice: fxRetailPrice,
    };
    await (atOnce ? buyNow : addToCart)(offer, quantity);
  }

  return (
    <BuySheet
      picture={HostConfig.splicingImageUrl({ productId: product.productCode, size: '650-650' })}
      name={product.b2bName || product.productName}
      price={price}
      onRetry={onRetry}
      disabled={atOnce && price === undefined}
      quantity={quantity}
      onQuantity={setQuantity}
      fromAgent={isFromAgent(product)}
      onConfirm={buy}
      onClose={onClose}
    />
  );
}
