import { MainApiClient as api, ask } from '../../api';
import type { Product } from '../../api/records/products';
import { requestPrices } from '../../business/catalogue/supplierData';
import { productKey, useSupplierData } from '../../business/catalogue/useSupplierData';
import { CommodityItem, ListScreen } from '../../ComponentLibrary';

/** What the dealer keeps an eye on, at today's prices. */
export default function Favorites() {
  const { supplierDataOf, loadSupplierData } = useSupplierData({ request: requestPrices });

  async function load() {
    const kept: Product[] | undefined = await ask(api.oftenProduct_showOftenProductListnd_POST, {
      catalogId: '',
      groupId: '',
      type: '',
      _loading: true,
    });
    // A favourite has an id of its own; what is bought has the product's.
    const list = (kept ?? []).map(product => ({ ...product, id: product.productCode }));
    loadSupplierData(list);
    // They come all at once, whatever number the answer tells.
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
