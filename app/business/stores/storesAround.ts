import { MainApiClient as api, ask } from '../../api';
import type { Store } from '../../api/records/stores';
import { session } from '../../core/store';
import type { Position } from '../../platform/location';
import { gridPosition } from '../roles';

interface How {
  /** A store's name or code. */
  name?: string;
  size?: number;
}

/** The dealer's stores, the nearest first; staff of the maker see those that they look after. */
export async function storesAround(
  { longitude, latitude }: Position,
  { name: shopFullName = '', size: pageSize = 20 }: How = {},
): Promise<Store[]> {
  const { kdvCode, account } = session();
  const stores = await ask(
    api.custShop_getShopListByCustnd_POST,
    {
      ...{ kdvCode, shopFullName, longitude, latitude, page: 1, pageSize, sortType: '1' },
      gridId: gridPosition(account) ? 1 : '',
      ...{ distance: '', label: '', marketModel: '', shopLevel: '', matkls: [] },
      queryParamList: [],
    },
    // Whatever else its code says, the stores count.
    { ok: ({ code, message }) => code !== 1 || !message, pick: 'data.content' },
  );
  return stores ?? [];
}
