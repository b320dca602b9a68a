import { View } from 'react-native';
import { addressFields } from '../../components/screen/form/addressFields';
import { ChipRow } from '../../components/screen/form/ChipRow';
import type { Field } from '../../components/screen/form/fields';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { RecognitionAddress } from '../checkout/RecognitionAddress';
import type { RecognizedAddress } from '../checkout/recognizedAddress';
import { labelsField, sourceField } from '../potential/tagFields';
import type { EndUser, Receiver } from './endUser';

const toReceiver = (address: RecognizedAddress): Partial<Receiver> => ({
  regions: {
    province: address.province,
    city: address.city,
    district: address.country,
    town: address.town,
  },
  street: address.userAddress,
  ...(address.userName && { contact: address.userName }),
  ...(address.phone && { phone: address.phone }),
});

const chipField = (
  label: string,
  key: 'gender' | 'subsidy',
  names: [string, string][],
  more?: Partial<Field<EndUser>>,
) =>
  ({
    label,
    key,
    kind: 'custom',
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

/** Fills in name, phone and address from a pasted text. */
export const recognitionField: Field<Receiver> = {
  key: 'regions',
  kind: 'block',
  draw: (_, set) => <RecognitionAddress callBack={address => set(toReceiver(address))} />,
};

/** All fields about an end user. Each form checks them itself, in its own order. */
export const endUserFields: Field<EndUser>[] = [
  recognitionField,
  ...addressFields<EndUser>('regions', 'street', { label: '收货地区' }),
  { label: '联系人', key: 'contact', required: true, kind: 'text' },
  { label: '联系方式', key: 'phone', required: true, kind: 'phone' },
  chipField('性别', 'gender', [
    ['1', '先生'],
    ['2', '女士'],
  ]),
  chipField(
    '是否国补',
    'subsidy',
    [
      ['1', '是'],
      ['0', '否'],
    ],
    { required: true, note: '如果您需要物流回单照片以核销国补，请选择是。' },
  ),
  sourceField({ section: '用户信息', required: true }),
  labelsField({ required: true }),
];
