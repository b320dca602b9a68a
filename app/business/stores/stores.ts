import { MainApiClient as api, ask, pages } from '../../api';
import type { Store } from '../../api/records/stores';
import type { PageOf } from '../../core/frames/usePages';
import { accepts } from '../../core/request';
import { session } from '../../core/store';
import type { Position } from '../../platform/location';
import { gridPosition } from '../roles';

/** Terms for the dealer's own stores, or for those that the maker's staff look after. */
function ownerTerms() {
  const { kdvCode, account } = session();
  return { kdvCode, gridId: gridPosition(account) ? 1 : '' };
}

/** An answer that contains stores is accepted, whatever its code is. */
const ok = (answer: { data?: { content?: Store[] } }) =>
  !!answer.data?.content?.length || accepts(answer);

/** This back end requires every term, even if it is empty. */
const emptyTerms = {
  shopFullName: '',
  distance: '',
  longitude: '',
  latitude: '',
  sortType: '',
  label: '',
  marketModel: '',
  shopLevel: '',
  matkls: [],
  queryParamList: [],
};

interface StoreSearch {
  /** A store's name or code. */
  name?: string;
  size?: number;
}

/** The stores around a position, the nearest first. */
export async function storesAround(
  { longitude, latitude }: Position,
  { name: shopFullName = '', size: pageSize = 20 }: StoreSearch = {},
): Promise<Store[]> {
  const terms = { shopFullName, longitude, latitude, page: 1, pageSize, sortType: '1' };
  const stores = await ask(
    api.custShop_getShopListByCustnd_POST,
    { ...emptyTerms, ...ownerTerms(), ...terms },
    { ok },
  );
  return stores ?? [];
}

type Terms = Omit<Parameters<typeof api.custShop_queryShopListByCustnd_POST>[0], 'page'>;

export const storePage = (terms: Terms, page: number, pageSize = 10): Promise<PageOf<Store>> =>
  pages(
    api.custShop_queryShopListByCustnd_POST,
    {
      ...emptyTerms,
      matkl: '',
      isMine: '',
      isSinkChannel: '',
      isBrandGarden: '',
      isSpecialShop: '',
      isSmartShop: '',
      provinceId: '',
      cityId: '',
      countyId: '',
      sinkChannelLevel: '',
      ...ownerTerms(),
      ...terms,
      page,
      pageSize,
    },
    { ok },
  );
