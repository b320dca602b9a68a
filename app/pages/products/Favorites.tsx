import { MainApiClient as api, ask } from '../../api';
import type { Product } from '../../api/records/products';
import { requestPrices } from '../../business/catalogue/supplierData';
import { productKey, useSupplierData } from '../../business/catalogue/useSupplierData';
import { CommodityItem, ListScreen } from '../../ComponentLibrary';

/** The dealer's favourite products, with current prices. */
export default function Favorites() {
  const { supplierDataOf, loadSupplierData } = useSupplierData({ request: requestPrices });

  async function load() {
    const favourites: Product[] | undefined = await ask(
      api.oftenProduct_showOftenProductListnd_POST,
      {
        catalogId: '',
        groupId: '',
        type: '',
        _loading: true,
      },
    );
    // `id` is the favourite's own id. Prices and the cart need the product's.
    const list = (favourites ?? []).map(product => ({ ...product, id: product.productCode }));
    loadSupplierData(list);
    // The back end returns all favourites at once, whatever number of pages its answer states.
    return { list, totalPage: 1 };
  }

  return (
    <ListScreen<Product>
      title="收藏夹"
      load={load}
      reloadOn="focus"
      keyOf={productKey}
      row={product => (
        <CommodityItem {...product} {...supplierDataOf(product)} onRetry={loadSupplierData} />
      )}
      empty="空白页收藏"
    />
  );
}
