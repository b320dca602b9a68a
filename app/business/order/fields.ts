import type { Field } from '../../components/screen/form/fields';
import { whileBusy } from '../../core/kit/whileBusy';
import { choose } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';
import { toEndUser, toUser } from './checks';
import type { EndUser } from './endUser';
import { endUserFields } from './endUserFields';
import { changedOrder, type Order } from './order';
import type { OrderChoice } from './spec';

/** When each field is shown. Name and phone always are. */
const shownWhen: { [key in keyof EndUser]?: (order: Order) => unknown } = {
  regions: toUser,
  street: toUser,
  gender: toEndUser,
  subsidy: toEndUser,
  source: toEndUser,
  labels: toEndUser,
};

/** Fields about the receiver. Some orders don't ask for the subsidy. */
export const receiverFields = <O extends Order>({ subsidy = true } = {}): Field<O>[] =>
  endUserFields
    .filter(({ key }) => subsidy || key !== 'subsidy')
    .map(field => ({ ...field, shown: shownWhen[field.key as keyof EndUser] }) as Field<O>);

const destinations = ['warehouse', 'address', 'keeper', 'distributor', 'distributorAddress'];

/** Choices that say where the goods go are shown with the receiver. */
const isDestination = <O extends Order>({ kind }: OrderChoice<O>, { method }: Order) =>
  kind === 'store' || (!method?.toUser && destinations.includes(kind));

/** The card in which a choice is shown. */
export const sectionOf = <O extends Order>(choice: OrderChoice<O>, order: Order) =>
  choice.first ? 'first' : isDestination(choice, order) ? 'receiver' : 'order';

/** The row of a choice. The order changes once everything that depends on the choice is loaded. */
export function choiceField<O extends Order>(
  choice: OrderChoice<O>,
  order: O,
  change: (changes: Partial<O>) => void,
): Field<O> {
  const { kind, title, when, tags, refuse, optional, follow, deselectable = optional } = choice;
  const label = typeof title === 'function' ? title(order) : title;
  const selectedOption = order.chosen[kind];

  async function fromList() {
    const loadedOptions = order.lists[kind];
    const options =
      loadedOptions ?? (choice.loadOptions ? await whileBusy(choice.loadOptions(order)) : []);
    if (!options.length) {
      // Stores the empty list, so that `lacksStores` no longer stops the order.
      if (!loadedOptions && choice.loadOptions)
        change({ lists: { ...order.lists, [kind]: [] } } as Partial<O>);
      throw new ShownError(`暂无可选的${label}`, 'info');
    }
    return choose(label, options, { selected: selectedOption, tags, refuse, search: order.shared });
  }
  async function pick() {
    const option = await (choice.pick ? choice.pick(order) : fromList());
    if (!option) return;
    const isSelected = option.key === selectedOption?.key;
    if (isSelected && !deselectable) {
      // Selecting the same address again removes the town that was added to it, so that it can be
      // corrected.
      if (kind === 'address') change({ addedTown: undefined } as Partial<O>);
      return;
    }
    const chosen = { ...order.chosen, [kind]: isSelected ? undefined : option };
    const next = changedOrder(order, { chosen } as Partial<O>);
    const dependentChanges = follow && (await whileBusy(Promise.resolve(follow(next))));
    change({ chosen, ...dependentChanges } as Partial<O>);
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
