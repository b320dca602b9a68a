import type { Id } from '../../api/records/common';
import type { Field } from '../../components/screen/form/fields';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useStoreState } from '../../core/store';
import type { EndUser } from '../order/endUser';
import { UserLabels } from './UserLabels';
import { UserSources } from './UserSources';

type WithSource = Pick<EndUser, 'source'>;
type WithLabels = Pick<EndUser, 'labels'>;

interface TagFieldOptions {
  section?: string;
  /** The message if nothing is chosen. `true` if the form checks this itself. */
  required?: string | true;
}

interface Props<V> {
  user: V;
  set: (changes: Partial<V>) => unknown;
  required?: boolean;
  isEdit?: boolean;
}

const useDealerId = () => useStoreState(state => state.userModel.customer?.id);

const Source = ({ user, set, required }: Props<WithSource>) => (
  <UserSources
    isRequired={required}
    id={useDealerId()}
    data={user.source}
    onChange={source => set({ source })}
    style={s.pt(8)}
  />
);

/** Sorted, because the picker returns the labels in its own order. */
const ids = (labels: { id: Id }[]) =>
  labels
    .map(({ id }) => `${id}`)
    .sort()
    .join();

const Labels = ({ user, set, required, isEdit }: Props<WithLabels>) => (
  <UserLabels
    isRequired={required}
    isEdit={isEdit}
    id={useDealerId()}
    data={user.labels}
    onChange={allLabels => {
      const labels = allLabels.filter(({ select }) => select);
      if (ids(labels) !== ids(user.labels)) set({ labels });
    }}
    style={s.ptb(6)}
  />
);

/** A field for how somebody became a customer. */
export const sourceField = <V extends WithSource>({
  section,
  required,
}: TagFieldOptions = {}): Field<V> => ({
  kind: 'block',
  key: 'source',
  section,
  draw: (user, set) => (
    <Source user={user} set={set as Props<WithSource>['set']} required={!!required} />
  ),
  rules: typeof required === 'string' ? [[({ source }) => !source, required]] : undefined,
});

export const labelsField = <V extends WithLabels>({
  section,
  required,
  isEdit,
}: TagFieldOptions & { isEdit?: boolean } = {}): Field<V> => ({
  kind: 'block',
  key: 'labels',
  section,
  draw: (user, set) => (
    <Labels
      user={user}
      set={set as Props<WithLabels>['set']}
      required={!!required}
      isEdit={isEdit}
    />
  ),
  rules: typeof required === 'string' ? [[({ labels }) => !labels.length, required]] : undefined,
});
