import type { Id } from '../../api/records/common';
import { volume } from '../../components/screen/figures';
import { HostConfig } from '../../core/HostConfig';
import type { Goods } from '../order/goods';

/** A line of what an end user ordered at one of the dealer's online shops. */
export interface OnlineLine {
  productId?: Id;
  productModel?: string;
  productPriceSale?: Id;
  productItemNum: Id;
  /** Missing for what the maker doesn't make. */
  productInfo?: { productModel?: string; color?: string; brandName?: string; loadVolume?: Id };
}

/** Stands for a product that has no picture. */
const anyProduct = () => HostConfig.storedPicture('assets/new/images/product/ZORQ.png');

export const pictureOf = (productId?: Id) => (productId ? { productId } : anyProduct());

export function onlineGoods(line: OnlineLine): Goods {
  const { productId, productInfo, productModel = '' } = line;
  return {
    picture: pictureOf(productId),
    name: productInfo?.productModel ?? productModel,
    specs: [productInfo?.color, productInfo && volume(productInfo.loadVolume)],
    volume: productInfo?.loadVolume,
    price: line.productPriceSale ?? 0,
    quantity: line.productItemNum,
  };
}
