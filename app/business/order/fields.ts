import type { Field } from '../../components/screen/form/fields';
import { whileBusy } from '../../core/kit/whileBusy';
import { choose } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';
import { toEndUser, toUser } from './checks';
import type { EndUser } from './endUser';
import { endUserFields } from './endUserFields';
import { changedOrder, type Order } from './order';
import type { ChoiceOf } from './spec';

/** When each field is asked; name and phone always are, and for a warehouse nothing else. */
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

/** Choices that say where the goods go are shown with the receiver. */
const isDestination = <O extends Order>({ kind }: ChoiceOf<O>, { method }: Order) =>
  kind === 'store' || (!method?.toUser && destinations.includes(kind));

/** Where a choice has its row. */
export const placeOf = <O extends Order>(choice: ChoiceOf<O>, order: Order) =>
  choice.first ? 'first' : isDestination(choice, order) ? 'receiver' : 'order';

/** A choice as a row. It changes the order once all that follows from it is loaded. */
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
      // From now on the order isn't held up by this choice.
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
      // The same address again: the user may want to correct the town that was added to it.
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
