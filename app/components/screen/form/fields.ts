import type { ComponentType, ReactNode } from 'react';
import type { Option } from '../../../api/options';
import { narrowNumber } from '../../../core/CommonUtils';
import type { ChoiceTag } from '../../../core/popups/ChoiceSheet';
import type { DateInput, Unit } from '../../calendar/dates';
import type { PurchaseLimits } from '../../stepper/typedQuantity';
import type { UploaderProps } from '../../upload/Uploader';
import type { Check, CheckMessage } from '../check';
import { isSame } from '../isSame';

interface Basics<V> {
  key: keyof V & string;
  /** Begins a new card, under this title. */
  section?: string;
  /** What must not be so, told before the fields below it are looked at. */
  rules?: Check<V>[];
  shown?: (values: V) => unknown;
  /** A change here empties these, because they were chosen for the former value. */
  clears?: (keyof V & string)[];
  /** What is told at once when a change here can't stay as it is: the user mends it when they like. */
  warn?: (values: V) => string | false | undefined;
  /** What a change here brings with it: a store its address. */
  fills?: (values: V, before: V) => Partial<V>;
  /**
   * The same from the back end. The choice counts once it has come, and not at all when it doesn't:
   * nothing that was chosen for the former one stays beside it.
   */
  lookUp?: (values: V) => Promise<Partial<V>>;
}

interface LabelledField<V> extends Basics<V> {
  label: string;
  /**
   * Marked with a star; the text is told when nothing was entered. `true`: the form's own checks tell
   * it, in their order.
   */
  required?: CheckMessage<V> | true;
  placeholder?: string;
  disabled?: (values: V) => unknown;
  /** A line below the control. */
  note?: string;
  /** Options depend on this other field: nothing to choose from before it is answered. */
  dependsOn?: keyof V & string;
}

type OptionsFor<V> = Option[] | ((values: V) => Option[] | Promise<Option[]>);

/** It may follow from what was entered elsewhere. */
type Bound<V, T> = T | ((values: V) => T);

export const boundIn = <V, T>(bound: Bound<V, T>, values: V) =>
  typeof bound === 'function' ? (bound as (values: V) => T)(values) : bound;

/** `again` picks the line anew, where lines are picked on another page. */
type Draw<V> = (
  values: V,
  set: (changes: Partial<V>) => unknown,
  again?: () => unknown,
) => ReactNode;

/** One line that is typed. */
interface Line<V> {
  /** Stands behind it. */
  unit?: Bound<V, string | undefined>;
  max?: number;
  /** Puts the text right once the field is left. */
  tidy?: (text: string) => string;
  /**
   * Asked once the text is as long as it can be, or else once the field is left. What it brings
   * counts while the text stands; a refusal is told.
   */
  verify?: (values: V) => Promise<Partial<V>>;
}

type Control<V> =
  | (Line<V> & { kind: 'digits' | 'phone' })
  /** With two decimals, or as many as it says: leaflets cost less than a cent. */
  | (Line<V> & { kind: 'amount'; places?: number })
  | (Line<V> & {
      kind: 'text';
      /** What fits the text is offered while it is typed. */
      suggest?: (text: string) => Promise<string[]>;
      /** Few texts are usual: all of them are offered as soon as the field is entered. */
      suggestOnFocus?: boolean;
      /** The text can be scanned: what a code stands for. */
      scan?: (code: string) => string;
      /** A mark at its end empties it. */
      clearable?: boolean;
    })
  | {
      kind: 'long';
      max?: number;
      /** What stays of a text that is longer; it simply ends there without it. */
      onTooLong?: (text: string, before: string) => string;
      /** The keyboard is there at once. */
      autoFocus?: boolean;
    }
  | {
      kind: 'quantity';
      min?: Bound<V, number>;
      max?: Bound<V, number>;
      /** What may be bought at most, over all lines. */
      limits?: Bound<V, PurchaseLimits | undefined>;
    }
  /** Held as it is written: "2024-05-17", "2024-05", "2024". */
  | { kind: 'date'; unit?: Unit; min?: Bound<V, DateInput>; max?: Bound<V, DateInput> }
  /** A sheet to choose from. */
  | {
      kind: 'choice' | 'choices';
      options: OptionsFor<V>;
      search?: boolean;
      /** What kind of thing an option is. */
      tags?: (option: Option) => ChoiceTag[];
    }
  /** All options in sight, for when they are few. */
  | {
      kind: 'chips';
      options: OptionsFor<V>;
      multiple?: boolean;
      /** A second tap gives the choice back. */
      toggle?: boolean;
      /** So few and short that they stand beside their label. */
      inline?: boolean;
    }
  /** Chosen from what fits the text typed so far. Typing on gives the choice up, and keeps the text. */
  | { kind: 'find'; find: (text: string, values: V) => Promise<Option[]> }
  | { kind: 'photos'; uploader: ComponentType<UploaderProps>; max: number }
  /** From 1 to 5. */
  | { kind: 'stars' }
  | { kind: 'switch' }
  /** Whatever no other form has; a sheet or page that hands back a value. */
  | { kind: 'pick'; pick: (values: V) => Promise<unknown>; text: (values: V) => string }
  | { kind: 'custom'; draw: Draw<V> };

/** Drawn over the whole width of its card. */
interface Block<V> extends Basics<V> {
  kind: 'block';
  label?: undefined;
  draw: Draw<V>;
}

/** Ticked below a form before it can be sent; without it nothing else is looked at. */
interface Agreement<V> extends Basics<V> {
  kind: 'agreement';
  label: string;
  /** What is agreed to; where it is opened with an answer of yes or no, the tick takes that. */
  document?: { name: string; open: () => unknown };
  /** Told when it isn't ticked. */
  required: string;
}

/**
 * Several of the same kind, each on a card with fields of its own. Where the form says neither how a
 * new one begins nor how it is picked, they are those of the record.
 */
// biome-ignore lint/suspicious/noExplicitAny: a form may hold lines of any kind
export interface LinesField<V, Line extends object = any> extends Basics<V> {
  kind: 'lines';
  /** What one of them is called: "商品". */
  label: string;
  /** Of a card where none can be added; what they are called without it. */
  title?: (line: Line) => string;
  /**
   * Their checks are given the line and its place; the user is told what is wrong with each. Written
   * as a `Field<Line>[]` of their own, for in place their keys aren't checked.
   */
  fields: Field<Line>[] | ((values: V, line: Line) => Field<Line>[]);
  /**
   * All that these read of the form, where they do: then a letter in one line doesn't draw hundreds of
   * others.
   */
  reads?: (keyof V)[];
  /** A new line, to be filled in. */
  newLine?: (values: V) => Line;
  /**
   * Lines that come from another page: all of them with the new one, or with one in place of
   * `instead`; nothing when the user leaves it without a choice.
   */
  pick?: (values: V, instead?: Line) => Promise<Line[] | undefined>;
  /** On the button that adds one: "添加商品" without it; may be another for the first. */
  add?: string | [first: string, next: string];
  /** On the link that picks another in place of one: "修改" without it. */
  edit?: string | ((line: Line) => string);
  max?: Bound<V, number>;
  /** Asked before one goes. */
  confirmRemoval?: string;
  /**
   * Told when the last one is to go; nothing is where it may. With it, those can go, too, to which
   * none can be added.
   */
  keepOne?: string;
  /** In place of the last one that goes stands a new one. */
  replacesLast?: boolean;
  /** At the bottom of each card: what the line comes to. */
  footer?: (line: Line) => ReactNode;
}

/** One question of a form. */
export type Field<V> = (LabelledField<V> & Control<V>) | Block<V> | Agreement<V> | LinesField<V>;

/** What is asked of one line. */
export const lineFields = <V, Line extends object>(
  { fields }: LinesField<V, Line>,
  values: V,
  line: Line,
) => (typeof fields === 'function' ? fields(values, line) : fields);

/** The values after a change, with what it brings and without what was chosen for the former one. */
export function changedValues<V extends object>(
  fields: Field<V>[],
  values: V,
  changes: Partial<V>,
): V {
  const after = { ...values, ...changes };
  const given = new Set(Object.keys(changes));
  const queue = [...given].filter(key => !isSame(changes[key as keyof V], values[key as keyof V]));
  for (const key of queue) {
    const brought = fields
      .filter(field => field.key === key)
      .map(({ clears = [], fills }) => ({
        ...Object.fromEntries(clears.map(other => [other, undefined])),
        ...fills?.(after, values),
      }));
    for (const [other, value] of Object.entries(Object.assign({}, ...brought))) {
      if (given.has(other)) continue;
      given.add(other);
      queue.push(other);
      Object.assign(after, { [other]: value });
    }
  }
  return after;
}

export interface CardOf<V> {
  /** Stays the same whatever is shown on it. */
  key: number;
  title?: string;
  fields: Field<V>[];
}

/** The form's cards, each with the fields that are asked now. Lines have cards of their own. */
export function cardsOf<V>(fields: Field<V>[], values: V): CardOf<V>[] {
  const cards: CardOf<V>[] = [];
  let before: string | undefined = 'lines';
  for (const [key, field] of fields.entries()) {
    const begins = field.section !== undefined || [before, field.kind].includes('lines');
    if (begins) cards.push({ key, title: field.section, fields: [] });
    if (!field.shown || field.shown(values)) cards.at(-1)?.fields.push(field);
    before = field.kind;
  }
  return cards.filter(card => card.fields.length);
}

/** What is left of typed text in a field of this kind. */
export function cleaned(kind: string, text: string, places = 2): string {
  const number = narrowNumber(text);
  if (kind === 'digits' || kind === 'phone') return number.replace(/\D/g, '');
  if (kind !== 'amount') return text;
  const [whole = '', ...rest] = number.replace(/[^\d.]/g, '').split('.');
  return rest.length ? `${whole}.${rest.join('').slice(0, places)}` : whole;
}
