import type { Option } from '../../api';
import { pickedBy, type Terms } from '../../components/screen/list/criteria';
import { ShownError } from '../../core/ShownError';
import { pickGroup, pickStore, type SampleStore } from './submit';

/** Whose models are listed. Both are needed: a store shows those of one material group at a time. */
export interface OfStore {
  store?: SampleStore;
  group?: Option;
}

const whole =
  (term: keyof OfStore) =>
  ([chosen]: Option[] = []): Terms => ({ [term]: chosen });

export const storeAndGroup = [
  pickedBy('门店', 'store', ({ store }: OfStore) => pickStore(store), { write: whole('store') }),
  pickedBy(
    '物料组',
    'group',
    async ({ store, group }: OfStore) => {
      if (!store) throw new ShownError('请先选择门店');
      return pickGroup(store, group);
    },
    { write: whole('group'), after: 'store' },
  ),
];

export const noneYet = '请先选择门店和物料组';
