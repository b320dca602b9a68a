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
  /** Starts a new card with this title. */
  section?: string;
  /** Checks of this field. They run before those of the fields below it. */
  rules?: Check<V>[];
  /** Whether the field is shown. Default: always. */
  shown?: (values: V) => unknown;
  /** Fields that a change of this one empties. */
  clears?: (keyof V & string)[];
  /** Returns a message that is shown right after a change, if the value can't stay as it is. */
  warn?: (values: V) => string | false | undefined;
  /** Returns a question that is asked before another option is selected, if that removes entered values. */
  question?: (next: V, previous: V) => string | undefined;
  /** Values that follow from a change, for instance the address of a store. */
  fills?: (values: V, previous: V) => Partial<V>;
  /**
   * Like `fills`, but loads the values from the back end. The change is applied together with them, or not
   * at all if loading fails.
   */
  lookUp?: (values: V) => Promise<Partial<V>>;
}

interface LabelledField<V> extends Basics<V> {
  label: string;
  /**
   * Marks the field with a star. The message is shown if the field is empty; with `true`, the form's own
   * checks must cover that.
   */
  required?: CheckMessage<V> | true;
  placeholder?: string;
  disabled?: (values: V) => unknown;
  /** A line below the control. */
  note?: string;
  /** The field that the options depend on. They are loaded when it has a value. */
  dependsOn?: keyof V & string;
}

type OptionsFor<V> = Option[] | ((values: V) => Option[] | Promise<Option[]>);

/** A fixed value, or one that depends on the values of the form. */
type Bound<V, T> = T | ((values: V) => T);

export const resolveBound = <V, T>(bound: Bound<V, T>, values: V) =>
  typeof bound === 'function' ? (bound as (values: V) => T)(values) : bound;

/** `pickAgain` replaces the line, if lines are picked on another page. */
type Draw<V> = (
  values: V,
  set: (changes: Partial<V>) => unknown,
  pickAgain?: () => unknown,
) => ReactNode;

interface TextLineOptions<V> {
  unit?: Bound<V, string | undefined>;
  /** The maximum length. */
  max?: number;
  /** Corrects the text when the field loses the focus. */
  tidy?: (text: string) => string;
  /**
   * Runs when the text has its maximum length or, without `max`, when the field loses the focus. Returns
   * values for this and other fields, which are dropped if the text has changed meanwhile. Errors are
   * shown.
   */
  verify?: (values: V) => Promise<Partial<V>>;
}

type Control<V> =
  | (TextLineOptions<V> & { kind: 'digits' | 'phone' })
  /** `places`: the number of decimals, 2 by default. Leaflets cost less than a cent. */
  | (TextLineOptions<V> & { kind: 'amount'; places?: number })
  | (TextLineOptions<V> & {
      kind: 'text';
      suggest?: (text: string) => Promise<string[]>;
      /** Shows all suggestions on focus, for short lists. */
      suggestOnFocus?: boolean;
      /** Adds a scan button. Converts the content of the code to the text. */
      scan?: (code: string) => string;
      /** Adds a button that clears the text. */
      clearable?: boolean;
    })
  | {
      kind: 'long';
      max?: number;
      /** Longer texts can be typed, too. A rule must refuse them. */
      mayExceed?: boolean;
      autoFocus?: boolean;
    }
  | {
      kind: 'quantity';
      min?: Bound<V, number>;
      max?: Bound<V, number>;
      /** Purchase limits for all lines together. */
      limits?: Bound<V, PurchaseLimits | undefined>;
    }
  /** The value is a text: "2024-05-17", "2024-05" or "2024". */
  | { kind: 'date'; unit?: Unit; min?: Bound<V, DateInput>; max?: Bound<V, DateInput> }
  /** Chosen in a sheet. */
  | {
      kind: 'choice' | 'choices';
      options: OptionsFor<V>;
      search?: boolean;
      /** Labels before the name of an option. */
      tags?: (option: Option) => ChoiceTag[];
    }
  /** All options side by side, for short lists. */
  | {
      kind: 'chips';
      options: OptionsFor<V>;
      multiple?: boolean;
      /** A second tap on a chip clears the choice. */
      toggle?: boolean;
      /** Beside the label instead of below it. */
      inline?: boolean;
    }
  /** Chosen from suggestions for the typed text. Typing more clears the choice, but not the text. */
  | { kind: 'find'; find: (text: string, values: V) => Promise<Option[]> }
  | { kind: 'photos'; uploader: ComponentType<UploaderProps>; max: number }
  /** From 1 to 5. */
  | { kind: 'stars' }
  | { kind: 'switch' }
  /** Chosen in any sheet or page. `text` shows the value. */
  | { kind: 'pick'; pick: (values: V) => Promise<unknown>; text: (values: V) => string }
  /** Any other control. */
  | { kind: 'custom'; draw: Draw<V> };

/** Any content, over the whole width of the card. */
interface Block<V> extends Basics<V> {
  kind: 'block';
  label?: undefined;
  draw: Draw<V>;
}

/** A tick without which the form is not sent. It is checked before everything else. */
interface Agreement<V> extends Basics<V> {
  kind: 'agreement';
  label: string;
  /** The document to agree to. If `open` returns a boolean, the tick is set to it. */
  document?: { name: string; open: () => unknown };
  /** The message if it is not ticked. */
  required: string;
}

/**
 * A list, for instance of products. Each line is a card with its own fields. Without `newLine` and `pick`,
 * no lines can be added.
 */
// biome-ignore lint/suspicious/noExplicitAny: a form may hold lines of any kind
export interface LinesField<V, Line extends object = any> extends Basics<V> {
  kind: 'lines';
  /** What one line is called, for instance "商品". */
  label: string;
  /** The title of a card if no lines can be added or removed. Default: `label`. */
  title?: (line: Line) => string;
  /**
   * The fields of one line. Their checks also get the number of the line, and the faults of all lines are
   * shown together. Declare them in a variable of type `Field<Line>[]`, because the compiler doesn't check
   * the keys of fields that are written here directly.
   */
  fields: Field<Line>[] | ((values: V, line: Line) => Field<Line>[]);
  /**
   * The values of the form that these fields depend on, if `fields` is a function. Other changes then don't
   * render hundreds of lines again.
   */
  reads?: (keyof V)[];
  newLine?: (values: V) => Line;
  /**
   * Picks a line on another page, maybe to replace one. Returns all lines, or undefined if the user
   * cancels.
   */
  pick?: (values: V, replaced?: Line) => Promise<Line[] | undefined>;
  /** The text of the add button. Default: "添加" and `label`. A pair has another text for the first line. */
  add?: string | [first: string, next: string];
  /** The text of the link that replaces a line. Default: "修改". */
  edit?: string | ((line: Line) => string);
  /** The maximum number of lines. */
  max?: Bound<V, number>;
  confirmRemoval?: string;
  /**
   * The message if the user tries to remove the last line; '' allows it. Lines to which none can be added
   * can only be removed if this is set.
   */
  keepOne?: string;
  /** Removing the last line adds an empty one. */
  replacesLast?: boolean;
  /** At the bottom of each card, for instance the amount of the line. */
  footer?: (line: Line) => ReactNode;
}

export type Field<V> = (LabelledField<V> & Control<V>) | Block<V> | Agreement<V> | LinesField<V>;

export const lineFields = <V, Line extends object>(
  { fields }: LinesField<V, Line>,
  values: V,
  line: Line,
) => (typeof fields === 'function' ? fields(values, line) : fields);

/** The values after a change, including what `clears` and `fills` of the changed fields do. */
export function changedValues<V extends object>(
  fields: Field<V>[],
  values: V,
  changes: Partial<V>,
): V {
  const next = { ...values, ...changes };
  const handled = new Set(Object.keys(changes));
  const queue = [...handled].filter(
    key => !isSame(changes[key as keyof V], values[key as keyof V]),
  );
  for (const key of queue) {
    const effects = fields
      .filter(field => field.key === key)
      .map(({ clears = [], fills }) => ({
        ...Object.fromEntries(clears.map(other => [other, undefined])),
        ...fills?.(next, values),
      }));
    for (const [other, value] of Object.entries(Object.assign({}, ...effects))) {
      if (handled.has(other)) continue;
      handled.add(other);
      queue.push(other);
      Object.assign(next, { [other]: value });
    }
  }
  return next;
}

export interface CardOf<V> {
  /** Doesn't depend on which fields are shown. */
  key: number;
  title?: string;
  fields: Field<V>[];
}

/** The cards of a form with the fields that are shown now. Each list of lines has its own card. */
export function cardsOf<V>(fields: Field<V>[], values: V): CardOf<V>[] {
  const cards: CardOf<V>[] = [];
  let previousKind: string | undefined = 'lines';
  for (const [key, field] of fields.entries()) {
    const startsCard = field.section !== undefined || [previousKind, field.kind].includes('lines');
    if (startsCard) cards.push({ key, title: field.section, fields: [] });
    if (!field.shown || field.shown(values)) cards.at(-1)?.fields.push(field);
    previousKind = field.kind;
  }
  return cards.filter(card => card.fields.length);
}

/** Removes what a field of this kind doesn't accept from typed text. */
export function cleanInput(kind: string, text: string, places = 2): string {
  const number = narrowNumber(text);
  // Numbers that are copied from a phone's contacts begin with "+86".
  if (kind === 'phone') return number.replace(/\D/g, '').replace(/^86(?=1\d{10}$)/, '');
  // Whole numbers keep their point for a check to refuse. Without it, 2.5 would become 25.
  if (kind !== 'amount' && kind !== 'digits') return text;
  const [integer = '', ...decimals] = number.replace(/[^\d.]/g, '').split('.');
  return decimals.length ? `${integer}.${decimals.join('').slice(0, places)}` : integer;
}
