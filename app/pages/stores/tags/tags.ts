import { MainApiClient as api, ask, options } from '../../../api';
import type { TaggedProduct } from '../../../api/records/priceTags';
import { choice, type Terms } from '../../../ComponentLibrary';
import { session } from '../../../core/store';

export const saveTags = (items: (TaggedProduct & Record<string, unknown>)[]) =>
  ask(api.productPriceTag_savend_POST, { custProductPriceTagVos: items });

/** Puts a product among those whose tags are to be made, or takes it away. */
export const tagListChange = ({ id, productId }: TaggedProduct, addTag: '0' | '1') => ({
  id,
  productId,
  addTag,
});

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
