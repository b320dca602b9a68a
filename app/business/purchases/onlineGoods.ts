import type { Id } from '../../api/records/common';
import type { OnlineOrderLine } from '../../api/records/onlineOrders';
import { volume } from '../../components/screen/figures';
import { HostConfig } from '../../core/HostConfig';
import type { OrderedGoods } from '../order/GoodsCard';

const placeholderPicture = () => HostConfig.storedPicture('assets/new/images/product/ZORQ.png');

export const productPicture = (productId?: Id) =>
  productId ? { productId } : placeholderPicture();

export function onlineGoods(line: OnlineOrderLine): OrderedGoods {
  const { productId, productInfo, productModel = '' } = line;
  return {
    picture: productPicture(productId),
    name: productInfo?.productModel ?? productModel,
    specs: [productInfo?.color, productInfo && volume(productInfo.loadVolume)],
    volume: productInfo?.loadVolume,
    price: line.productPriceSale ?? 0,
    quantity: line.productItemNum,
  };
}
