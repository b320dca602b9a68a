import { daysAgo, stamp } from '../dates';
import { addToWorld } from './';
import { gatewayProduct } from './products';

/** An end user's order at one of the dealer's online shops, with the field names of their back end. */
export interface OnlineOrder {
  orderCode: string;
  /** The code of its status. */
  state: string;
  orderCreateTime: string;
  matklId: number;
  delivery: Partial<
    Record<'serviceCompanyCode' | 'deliveryCompanyName' | 'deliveryExpressNbr', string>
  >;
  quorinOrder: number;
  products: {
    productId: number;
    productModel: string;
    productPriceSale: number;
    productItemNum: number;
    productInfo: { loadVolume: number };
  }[];
}

declare module './' {
  interface World {
    onlineOrders: OnlineOrder[];
  }
}

export const onlineStates: Record<string, string> = {
  10: '待发货',
  20: '已发货',
  30: '已签收',
  90: '已取消',
};

/** Some are delivered by a service provider, some by express, some haven't left yet. */
const deliveries: OnlineOrder['delivery'][] = [
  {},
  { serviceCompanyCode: 'FW8001' },
  { deliveryCompanyName: '远山快递', deliveryExpressNbr: 'YS20260001,YS20260002' },
];

addToWorld('onlineOrders', world =>
  Array.from({ length: 12 }, (_, index) => {
    const product = world.products[index * 3];
    const state = Object.keys(onlineStates)[index % 3] ?? '10';
    return {
      orderCode: `ZQ2026${1000 + index}`,
      state,
      orderCreateTime: stamp(daysAgo(index * 2)),
      matklId: product?.group.id ?? 0,
      delivery: deliveries[index % 3] ?? {},
      quorinOrder: state === '30' ? 1 : 0,
      products: product
        ? [
            {
              productId: product.id,
              productModel: product.model,
              productPriceSale: product.retailPrice,
              productItemNum: 1 + (index % 2),
              productInfo: {
                ...gatewayProduct(product),
                productModel: product.model,
                color: product.colour,
                loadVolume: product.loadVolume,
              },
            },
          ]
        : [],
    };
  }),
);
