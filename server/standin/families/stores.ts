import { main, page } from '../kit';

/** The stores that dealers sell in, and the maker's staff visit. */
export const storeFamily = main({
  'POST /custShop/getShopListByCust.nd': ({ world, account, fields }) => {
    const { longitude, latitude, shopFullName = '' } = fields;
    const rows = world.stores
      .filter(({ customerId }) => fields.gridId || customerId === account.customerId)
      .filter(({ name, kdvCode }) => `${name} ${kdvCode}`.includes(shopFullName))
      .map(store => ({
        ...store,
        ...{ shopId: store.id, shopKdvCode: store.kdvCode, shopFullName: store.name },
        ...{ fullName: store.name, shAddress: store.address },
        isSpecialShop: `${store.isExclusiveShop}`,
        // A degree is about 100 km here.
        distance: 100 * Math.hypot(store.longitude - longitude, store.latitude - latitude),
      }))
      .sort((one, other) => one.distance - other.distance);
    const { list, totalPage } = page(rows, fields);
    return { data: { content: list, totalPages: totalPage, totalRows: rows.length } };
  },
});
