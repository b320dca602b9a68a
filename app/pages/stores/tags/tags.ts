import { MainApiClient as api, ask, options } from '../../../api';
import type { TaggedProduct } from '../../../api/records/priceTags';
import { choice, type Terms } from '../../../ComponentLibrary';
import { session } from '../../../core/store';

export const saveTags = (items: (TaggedProduct & Record<string, unknown>)[]) =>
  ask(api.productPriceTag_savend_POST, { custProductPriceTagVos: items });

/** Adds a product to those whose tags will be created ("1"), or removes it ("0"). */
export const tagListChange = ({ id, productId }: TaggedProduct, addTag: '0' | '1') => ({
  id,
  productId,
  addTag,
});

/** Filters by product category, and by the material groups in it. */
export const categoryCriteria = [
  choice('全部品类', 'catalogId', async () =>
    session().basePartInfo.map(({ id, name }) => ({ key: id, name })),
  ),
  choice(
    '物料组',
    'matklCode',
    ({ catalogId }: Terms) =>
      options(api.comm_queryMatklCodend_GET, { catalogId: `${catalogId ?? ''}` }),
    { dependsOn: 'catalogId' },
  ),
];
