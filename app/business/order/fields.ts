import type { Field } from '../../components/screen/form/fields';
import { whileBusy } from '../../core/kit/whileBusy';
import { choose } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';
import { toEndUser, toUser } from './checks';
import type { EndUser } from './endUser';
import { endUserFields } from './endUserFields';
import { changedOrder, type Order } from './order';
import type { ChoiceOf } from './spec';

/** A warehouse needs no more than somebody who takes the goods. */
const asked: { [key in keyof EndUser]?: (order: Order) => unknown } = {
  regions: toUser,
  street: toUser,
  gender: toEndUser,
  subsidy: toEndUser,
  source: toEndUser,
  labels: toEndUser,
};

/** To whom and where the goods go; some orders know no subsidy. */
export const receiverFields = <O extends Order>({ subsidy = true } = {}): Field<O>[] =>
  endUserFields
    .filter(({ key }) => subsidy || key !== 'subsidy')
    .map(field => ({ ...field, shown: asked[field.key as keyof EndUser] }) as Field<O>);

const destinations = ['warehouse', 'address', 'keeper', 'distributor', 'distributorAddress'];

/** Choices that say where the goods go stand with whoever takes them. */
const isDestination = <O extends Order>({ kind }: ChoiceOf<O>, { method }: Order) =>
  kind === 'store' || (!method?.toUser && destinations.includes(kind));

/** Where a choice has its row. */
export const placeOf = <O extends Order>(choice: ChoiceOf<O>, order: Order) =>
  choice.first ? 'first' : isDestination(choice, order) ? 'receiver' : 'order';

/** A choice as a row: what follows from it is known before it counts. */
export function choiceField<O extends Order>(
  choice: ChoiceOf<O>,
  order: O,
  change: (changes: Partial<O>) => void,
): Field<O> {
  const { kind, title, when, tags, refuse, optional, follow, returnable = optional } = choice;
  const label = typeof title === 'function' ? title(order) : title;
  const before = order.chosen[kind];

  async function fromList() {
    const known = order.lists[kind];
    const options = known ?? (choice.ask ? await whileBusy(choice.ask(order)) : []);
    if (!options.length) {
      // From now on nothing waits for any.
      if (!known && choice.ask) change({ lists: { ...order.lists, [kind]: [] } } as Partial<O>);
      throw new ShownError(`暂无可选的${label}`, 'info');
    }
    return choose(label, options, { selected: before, tags, refuse, search: order.shared });
  }
  async function pick() {
    const picked = await (choice.pick ? choice.pick(order) : fromList());
    if (!picked) return;
    const again = picked.key === before?.key;
    if (again && !returnable) {
      // Only the town that was told for an address may be meant to change.
      if (kind === 'address') change({ mended: undefined } as Partial<O>);
      return;
    }
    const chosen = { ...order.chosen, [kind]: again ? undefined : picked };
    const next = changedOrder(order, { chosen } as Partial<O>);
    const more = follow && (await whileBusy(Promise.resolve(follow(next))));
    change({ chosen, ...more } as Partial<O>);
  }
  return {
    label,
    key: 'chosen',
    required: !optional || undefined,
    kind: 'pick',
    shown: when,
    text: ({ chosen }) => chosen[kind]?.name ?? '',
    pick,
  };
}
