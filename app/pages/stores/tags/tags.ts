import { MainApiClient as api, ask, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import { choice, type Terms } from '../../../ComponentLibrary';
import { session } from '../../../core/store';

/** What any change of a product's tag names it by. */
export interface Tagged {
  id: Id;
  productId: Id;
}

export const saveTags = (items: (Tagged & Record<string, unknown>)[]) =>
  ask(api.productPriceTag_savend_POST, { custProductPriceTagVos: items }, { pick: '' });

/** Puts a product among those whose tags are to be made, or takes it away. */
export const listed = ({ id, productId }: Tagged, addTag: '0' | '1') => ({ id, productId, addTag });

/** The dealer's product groups, and the material groups of each. */
export const categories = [
  choice('全部品类', 'catalogId', async () =>
    session().basePartInfo.map(({ id, name }) => ({ key: id, name })),
  ),
  choice(
    '物料组',
    'matklCode',
    ({ catalogId }: Terms) =>
      options(api.comm_queryMatklCodend_GET, { catalogId: `${catalogId ?? ''}` }),
    { after: 'catalogId' },
  ),
];
