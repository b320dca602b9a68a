import { MainApiClient as api, ask, pages } from '../../api';
import type { Store } from '../../api/records/stores';
import type { PageOf } from '../../core/frames/usePages';
import { accepts } from '../../core/request';
import { session } from '../../core/store';
import type { Position } from '../../platform/location';
import { gridPosition } from '../roles';

/** Whose stores: the dealer's, or for staff of the maker those that they look after. */
function whose() {
  const { kdvCode, account } = session();
  return { kdvCode, gridId: gridPosition(account) ? 1 : '' };
}

/** Stores that came count, whatever the code beside them says. */
const ok = (answer: { data?: { content?: Store[] } }) =>
  !!answer.data?.content?.length || accepts(answer);

/** This back end wants every term, whether or not anything narrows the list. */
const unasked = {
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

/** The stores around a place, the nearest first. */
export async function storesAround(
  { longitude, latitude }: Position,
  { name: shopFullName = '', size: pageSize = 20 }: StoreSearch = {},
): Promise<Store[]> {
  const terms = { shopFullName, longitude, latitude, page: 1, pageSize, sortType: '1' };
  const stores = await ask(
    api.custShop_getShopListByCustnd_POST,
    { ...unasked, ...whose(), ...terms },
    { ok },
  );
  return stores ?? [];
}

type Terms = Omit<Parameters<typeof api.custShop_queryShopListByCustnd_POST>[0], 'page'>;

/** A page of the stores that the terms leave. */
export const storePage = (terms: Terms, page: number, pageSize = 10): Promise<PageOf<Store>> =>
  pages(
    api.custShop_queryShopListByCustnd_POST,
    {
      ...unasked,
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
      ...whose(),
      ...terms,
      page,
      pageSize,
    },
    { ok },
  );
