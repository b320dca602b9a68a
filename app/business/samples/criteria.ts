import type { Option } from '../../api';
import { pickedBy, type Terms } from '../../components/screen/list/criteria';
import { ShownError } from '../../core/ShownError';
import { pickGroup, pickStore, type SampleStore } from './submit';

/** The store and the material group whose models are listed. Both must be chosen. */
export interface StoreTerms {
  store?: SampleStore;
  group?: Option;
}

const writeOption =
  (term: keyof StoreTerms) =>
  ([chosen]: Option[] = []): Terms => ({ [term]: chosen });

export const storeAndGroup = [
  pickedBy('门店', 'store', ({ store }: StoreTerms) => pickStore(store), {
    toTerms: writeOption('store'),
  }),
  pickedBy(
    '物料组',
    'group',
    async ({ store, group }: StoreTerms) => {
      if (!store) throw new ShownError('请先选择门店');
      return pickGroup(store, group);
    },
    { toTerms: writeOption('group'), dependsOn: 'store' },
  ),
];

export const chooseBothHint = '请先选择门店和物料组';
