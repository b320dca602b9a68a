import { View } from 'react-native';
import { addressFields } from '../../components/screen/form/addressFields';
import { ChipRow } from '../../components/screen/form/ChipRow';
import type { Field } from '../../components/screen/form/fields';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { whileBusy } from '../../core/kit/whileBusy';
import { choose } from '../../core/popups/dialogs';
import { Refused } from '../../core/Refused';
import { toUser } from './checks';
import { changed, type Order } from './order';
import type { ChoiceOf } from './spec';

const must = { required: '必填' };

const eitherOr = (
  label: string,
  key: 'gender' | 'subsidy',
  options: { key: string; name: string }[],
  more?: Partial<Field<Order>>,
) =>
  ({
    label,
    key,
    kind: 'own',
    shown: toUser,
    draw: (order, set) => (
      <View style={[s.uf1, s.uae]}>
        <ChipRow
          label={label}
          options={options}
          chosen={order[key]}
          onPick={option => set({ [key]: option.key })}
        />
      </View>
    ),
    ...more,
  }) as Field<Order>;

/** To whom and where the goods go. */
export const receiverFields: Field<Order>[] = [
  ...addressFields<Order>('regions', 'street', {
    label: '收货地区',
    missing: ['必填', '必填'],
    shown: toUser,
  }),
  { ...must, label: '联系人', key: 'contact', kind: 'text' },
  { ...must, label: '联系方式', key: 'phone', kind: 'phone' },
  eitherOr('性别', 'gender', [
    { key: '1', name: '先生' },
    { key: '2', name: '女士' },
  ]),
  eitherOr(
    '是否国补',
    'subsidy',
    [
      { key: '1', name: '是' },
      { key: '0', name: '否' },
    ],
    { ...must, note: '如果您需要物流回单照片以核销国补，请选择是。' },
  ),
];

export const remarkField: Field<Order> = { label: '订单备注', key: 'remark', kind: 'text' };

/** A choice as a row: what follows from it is known before it counts. */
export function choiceField<O extends Order>(
  { kind, title, when, tags, follow }: ChoiceOf<O>,
  order: O,
  change: (changes: Partial<O>) => void,
): Field<O> {
  const label = typeof title === 'function' ? title(order) : title;
  async function pick() {
    const options = order.lists[kind] ?? [];
    if (!options.length) throw new Refused(`暂无可选的${label}`, 'info');
    const picked = await choose(label, options, { selected: order.chosen[kind], tags });
    if (!picked) return;
    if (picked.key === order.chosen[kind]?.key) {
      // Only the town that was told for an address may be meant to change.
      if (kind === 'address') change({ mended: undefined } as Partial<O>);
      return;
    }
    const chosen = { ...order.chosen, [kind]: picked };
    const next = changed(order, { chosen } as Partial<O>);
    const more = follow && (await whileBusy(Promise.resolve(follow(next))));
    change({ chosen, ...more } as Partial<O>);
  }
  return {
    ...must,
    label,
    key: 'chosen',
    kind: 'pick',
    shown: when,
    text: ({ chosen }) => chosen[kind]?.name ?? '',
    pick,
  };
}
