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
  /** Above everything that hangs on it; without it where its kind belongs. */
  first?: boolean;
  /** Shown only then. */
  when?: (order: O) => unknown;
  tags?: (option: ChoiceTypes[ChoiceKind]) => ChoiceTag[];
  /** Why an option can't be taken: told, and the sheet stays. */
  refuse?: (option: ChoiceTypes[ChoiceKind]) => string | undefined;
  /** Taken again, it is given back. */
  returnable?: boolean;
  /** The order can do without it. */
  optional?: boolean;
  /** Asks for what it offers, where that didn't come with the order. */
  ask?: (order: O) => Promise<Option[]>;
  /** Where it is chosen on a page of its own. */
  pick?: (order: O) => Promise<Option | undefined>;
  /** What else changes with it. The choice counts once that is known. */
  follow?: (order: O) => Partial<O> | Promise<Partial<O>>;
}

/** How one product of the order looks; its price, quantity and name are the order's. */
export interface LineLook
  extends Pick<ProductRowProps, 'picture' | 'badges' | 'specs' | 'listPrice' | 'notes'> {
  /** Its quantity is entered here: at most so many, and at least so many. */
  most?: number;
  least?: number;
  /** It was entered before. */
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
  /** On top of the form: under what it is ordered. */
  header?: (order: O) => ReactNode;
  load: () => Promise<Loaded<O>>;
  /** Asks anew for the ways of delivery, where it was loaded without any and they come by themselves. */
  methods?: (order: O) => Promise<Method[]>;
  /** What they hang on: whenever that changes, they are asked for anew, too. */
  waysBy?: (order: O) => unknown;
  /** Explains them. */
  waysHelp?: ReactNode;
  choices: ChoiceOf<O>[];
  /** Who takes the goods, where something else is asked than usual. */
  receiver?: Field<O>[];
  /** What else it asks. */
  fields?: Field<O>[];
  /** What its remark is called; `false`: it has none. */
  remark?: string | false;
  line: (line: O['lines'][number], order: O) => LineLook;
  /** Beside the title of its lines: leads to where they are chosen. */
  goods?: (order: O, change: (changes: Partial<O>) => void) => ReactNode;
  /** Of these badges the form tells what their goods come to. */
  series?: GoodsBadge[];
  /** Under a line: what is chosen for it alone. */
  below?: (
    line: O['lines'][number],
    change: (changes: Partial<O['lines'][number]>) => void,
  ) => ReactNode;
  rebate?: (line: O['lines'][number]) => Promise<ProductRebate | undefined>;
  /** What is only shown of the lines, in their order: the form stands before it is known. */
  aside?: (lines: O['lines']) => Promise<Partial<O['lines'][number]>[]>;
  /** Whether the dealer enters what an end user pays; "fixed": it was agreed before. */
  retail?: (order: O) => boolean | 'fixed';
  /** The end user was handed over with the order, and is looked up nowhere. */
  userGiven?: boolean;
  arrival?: ArrivalTerms;
  fee?: FeeTerms<O>;
  /** Its goods as the back end has them by now: asked once, right before it is sent. */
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
  /** Where its orders are listed, as the user knows the page and as the app does. */
  list: { name: string; route: RouteName };
  /** Where the result leads back to, or the page that tells it in its own way. */
  back: WayBack | ((orderCode: string) => Target);
  /** Cards that no other order has. */
  children?: (order: O, change: (changes: Partial<O>) => void) => ReactNode;
}
