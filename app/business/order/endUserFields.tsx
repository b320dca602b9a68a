import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import { addressFields } from '../../components/screen/form/addressFields';
import { ChipRow } from '../../components/screen/form/ChipRow';
import type { Field } from '../../components/screen/form/fields';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useStoreState } from '../../core/store';
import { RecognitionAddress } from '../checkout/RecognitionAddress';
import type { RecognizedAddress } from '../checkout/recognised';
import { UserLabels } from '../potential/UserLabels';
import { UserSources } from '../potential/UserSources';
import type { EndUser, Receiver } from './endUser';

const recognisedIn = (found: RecognizedAddress): Partial<Receiver> => ({
  regions: {
    province: found.province,
    city: found.city,
    district: found.country,
    town: found.town,
  },
  street: found.userAddress,
  ...(found.userName && { contact: found.userName }),
  ...(found.phone && { phone: found.phone }),
});

const oneOf = (
  label: string,
  key: 'gender' | 'subsidy',
  names: [string, string][],
  more?: Partial<Field<EndUser>>,
) =>
  ({
    label,
    key,
    kind: 'own',
    draw: (user, set) => (
      <View style={[s.uf1, s.uae]}>
        <ChipRow
          label={label}
          options={names.map(([value, name]) => ({ key: value, name }))}
          chosen={user[key]}
          onPick={option => set({ [key]: option.key })}
        />
      </View>
    ),
    ...more,
  }) as Field<EndUser>;

interface Props {
  user: EndUser;
  set: (changes: Partial<EndUser>) => unknown;
}

const ids = (labels: { id: Id }[]) => labels.map(({ id }) => id).join();

const useDealer = () => useStoreState(state => state.userModel.customer?.id);

/** How somebody became a customer. */
const Source = ({ user, set }: Props) => (
  <UserSources
    isRequired
    id={useDealer()}
    data={user.source}
    onChange={source => set({ source })}
    style={s.pt(8)}
  />
);

/** Of what kind the customer is. */
const Labels = ({ user, set }: Props) => (
  <UserLabels
    isRequired
    id={useDealer()}
    data={user.labels}
    onChange={all => {
      const labels = all.filter(({ select }) => select);
      if (ids(labels) !== ids(user.labels)) set({ labels });
    }}
    style={s.ptb(6)}
  />
);

/** Fills in who receives something, and where, from a text that holds it all. */
export const recognition: Field<Receiver> = {
  key: 'regions',
  kind: 'block',
  draw: (_, set) => <RecognitionAddress callBack={found => set(recognisedIn(found))} />,
};

/** All that is asked of an end user. In which order what lacks is told, each form says by itself. */
export const endUserFields: Field<EndUser>[] = [
  recognition,
  ...addressFields<EndUser>('regions', 'street', { label: '收货地区' }),
  { label: '联系人', key: 'contact', required: true, kind: 'text' },
  { label: '联系方式', key: 'phone', required: true, kind: 'phone' },
  oneOf('性别', 'gender', [
    ['1', '先生'],
    ['2', '女士'],
  ]),
  oneOf(
    '是否国补',
    'subsidy',
    [
      ['1', '是'],
      ['0', '否'],
    ],
    { required: true, note: '如果您需要物流回单照片以核销国补，请选择是。' },
  ),
  {
    section: '用户信息',
    key: 'source',
    kind: 'block',
    draw: (user, set) => <Source user={user} set={set} />,
  },
  { key: 'labels', kind: 'block', draw: (user, set) => <Labels user={user} set={set} /> },
];
