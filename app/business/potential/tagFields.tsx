import type { Id } from '../../api/records/common';
import type { Field } from '../../components/screen/form/fields';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useStoreState } from '../../core/store';
import type { EndUser } from '../order/endUser';
import { UserLabels } from './UserLabels';
import { UserSources } from './UserSources';

type Sourced = Pick<EndUser, 'source'>;
type Labelled = Pick<EndUser, 'labels'>;

interface TagFieldOptions {
  section?: string;
  /** Told when nothing is chosen; `true`: the form's own checks tell it. */
  required?: string | true;
}

interface Props<V> {
  user: V;
  set: (changes: Partial<V>) => unknown;
  required?: boolean;
  isEdit?: boolean;
}

const useDealer = () => useStoreState(state => state.userModel.customer?.id);

const Source = ({ user, set, required }: Props<Sourced>) => (
  <UserSources
    isRequired={required}
    id={useDealer()}
    data={user.source}
    onChange={source => set({ source })}
    style={s.pt(8)}
  />
);

const ids = (labels: { id: Id }[]) => labels.map(({ id }) => id).join();

const Labels = ({ user, set, required, isEdit }: Props<Labelled>) => (
  <UserLabels
    isRequired={required}
    isEdit={isEdit}
    id={useDealer()}
    data={user.labels}
    onChange={all => {
      const labels = all.filter(({ select }) => select);
      if (ids(labels) !== ids(user.labels)) set({ labels });
    }}
    style={s.ptb(6)}
  />
);

/** How somebody became a customer. */
export const sourceField = <V extends Sourced>({
  section,
  required,
}: TagFieldOptions = {}): Field<V> => ({
  kind: 'block',
  key: 'source',
  section,
  draw: (user, set) => (
    <Source user={user} set={set as Props<Sourced>['set']} required={!!required} />
  ),
  rules: typeof required === 'string' ? [[({ source }) => !source, required]] : undefined,
});

/** Of what kind the customer is. */
export const labelsField = <V extends Labelled>({
  section,
  required,
  isEdit,
}: TagFieldOptions & { isEdit?: boolean } = {}): Field<V> => ({
  kind: 'block',
  key: 'labels',
  section,
  draw: (user, set) => (
    <Labels user={user} set={set as Props<Labelled>['set']} required={!!required} isEdit={isEdit} />
  ),
  rules: typeof required === 'string' ? [[({ labels }) => !labels.length, required]] : undefined,
});
