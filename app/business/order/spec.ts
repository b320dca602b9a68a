import type { ReactNode } from 'react';
import type { Option } from '../../api/options';
import type { ProductRebate } from '../../api/records/products';
import type { GoodsBadge } from '../../components/screen/badges';
import type { Check } from '../../components/screen/check';
import type { Field } from '../../components/screen/form/fields';
import type { ProductRowProps } from '../../components/screen/ProductRow';
import type { RouteName, Target } from '../../core/NavigationService';
import type { ChoiceTag } from '../../core/popups/ChoiceSheet';
import type { WayBack } from '../payment/finishOrder';
import type { PasswordQuestion } from '../payment/payPassword';
import type { ArrivalTerms } from './arrival';
import type { FeeTerms } from './fee';
import type { OrderedGoods } from './goods';
import type { ChoiceKind, ChoiceTypes, Loaded, Order } from './order';
import type { Method } from './ways';

/** One of several things that the order names, as a row that opens a sheet. */
export interface ChoiceOf<O extends Order> {
  kind: ChoiceKind;
  title: string | ((order: O) => string);
  /** Shown first, because other choices depend on it; otherwise it stands where its kind belongs. */
  first?: boolean;
  /** Shown only then. */
  when?: (order: O) => unknown;
  tags?: (option: ChoiceTypes[ChoiceKind]) => ChoiceTag[];
  /** Why an option can't be taken: told, and the sheet stays. */
  refuse?: (option: ChoiceTypes[ChoiceKind]) => string | undefined;
  /** A second tap on the chosen option takes it back. */
  returnable?: boolean;
  /** The order can do without it. */
  optional?: boolean;
  /** Loads its options, if they didn't come with the order. */
  ask?: (order: O) => Promise<Option[]>;
  /** Opens a page of its own on which it is chosen. */
  pick?: (order: O) => Promise<Option | undefined>;
  /** What else changes with it. The choice only counts once that is loaded. */
  follow?: (order: O) => Partial<O> | Promise<Partial<O>>;
}

/** How one product of the order looks; its price, quantity and name are the order's. */
export interface LineLook
  extends Pick<ProductRowProps, 'picture' | 'badges' | 'specs' | 'listPrice' | 'notes'> {
  /** The highest and lowest quantity that can be entered; without `most` it isn't entered here. */
  most?: number;
  least?: number;
  /** The quantity was entered before, and can't be changed. */
  fixed?: boolean;
  /** The part of a combination that it belongs to: told above the first of its lines. */
  group?: OrderedGoods['group'];
}

/** What came of an accepted order. */
export interface Placed {
  orderCode: string;
  /** Of the document that charges its delivery. */
  feeCode?: string;
  /** Where it is paid online. */
  payPage?: string;
  /** What the back end wants to be read first. */
  message?: string;
}

/** Everything that one kind of order has of its own. */
export interface OrderSpec<O extends Order> {
  title: string;
  /** At the top of the form: the offer or project under which it is ordered. */
  header?: (order: O) => ReactNode;
  load: () => Promise<Loaded<O>>;
  /** Loads the ways of delivery again: after a refusal, and when `waysBy` changes. */
  methods?: (order: O) => Promise<Method[]>;
  /** What the ways of delivery depend on. */
  waysBy?: (order: O) => unknown;
  /** Explains them. */
  waysHelp?: ReactNode;
  choices: ChoiceOf<O>[];
  /** The fields about the receiver, if they differ from the usual ones. */
  receiver?: Field<O>[];
  /** What else it asks. */
  fields?: Field<O>[];
  /** What its remark is called; `false`: it has none. */
  remark?: string | false;
  line: (line: O['lines'][number], order: O) => LineLook;
  /** Beside the title of its lines: a link to the page on which they are chosen. */
  goods?: (order: O, change: (changes: Partial<O>) => void) => ReactNode;
  /** The form shows a subtotal for goods with each of these badges. */
  series?: GoodsBadge[];
  /** Under a line: what is chosen for it alone. */
  below?: (
    line: O['lines'][number],
    change: (changes: Partial<O['lines'][number]>) => void,
  ) => ReactNode;
  rebate?: (line: O['lines'][number]) => Promise<ProductRebate | undefined>;
  /** More about the lines, in their order, that is only shown: the form doesn't wait for it. */
  aside?: (lines: O['lines']) => Promise<Partial<O['lines'][number]>[]>;
  /** Whether the dealer enters what an end user pays; "fixed": it was agreed before. */
  retail?: (order: O) => boolean | 'fixed';
  /** The end user came with the order, and isn't looked up by phone number. */
  userGiven?: boolean;
  arrival?: ArrivalTerms;
  fee?: FeeTerms<O>;
  /** Loads the goods again before sending: if prices or quantities have changed, nothing is sent. */
  present?: (order: O) => Promise<Partial<O> & Pick<O, 'lines'>>;
  /** In the order in which the user is told. */
  checks: Check<O>[];
  /** On the button. */
  submit?: (order: O) => string;
  /** What stands between the checks and the submission. */
  approval: 'payPassword' | 'confirm' | ((order: O) => 'payPassword' | 'confirm' | 'none');
  /** Of the pay password, where they differ. */
  texts?: PasswordQuestion['texts'];
  send: (order: O) => Promise<Placed>;
  /** The page that lists its orders: its name for users, and its route. */
  list: { name: string; route: RouteName };
  /** Where the result page leads back to, or another page that shows the result. */
  back: WayBack | ((orderCode: string) => Target);
  /** Cards that no other order has. */
  children?: (order: O, change: (changes: Partial<O>) => void) => ReactNode;
}
