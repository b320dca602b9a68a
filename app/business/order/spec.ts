import type { ReactNode } from 'react';
import type { Option } from '../../api/options';
import type { ProductRebate } from '../../api/records/products';
import type { GoodsBadge } from '../../components/screen/badges';
import type { Check } from '../../components/screen/check';
import type { Field } from '../../components/screen/form/fields';
import type { ProductRowProps } from '../../components/screen/ProductRow';
import type { RouteName, Target } from '../../core/NavigationService';
import type { ChoiceTag } from '../../core/popups/ChoiceSheet';
import type { ReturnButton } from '../payment/finishOrder';
import type { PasswordOptions } from '../payment/payPassword';
import type { ArrivalTerms } from './arrival';
import type { FeeTerms } from './deliveryFee';
import type { DeliveryMethod } from './deliveryMethods';
import type { OrderedGoods } from './GoodsCard';
import type { ChoiceKind, ChoiceTypes, LoadedOrder, Order } from './order';

/** Something that the user selects for an order: a row that opens a list. */
export interface OrderChoice<O extends Order> {
  kind: ChoiceKind;
  title: string | ((order: O) => string);
  /** Shown in the first card, because other choices depend on it. */
  first?: boolean;
  /** Whether the row is shown. Default: always. */
  when?: (order: O) => unknown;
  tags?: (option: ChoiceTypes[ChoiceKind]) => ChoiceTag[];
  /** Returns a message if an option can't be selected; the list then stays open. */
  refuse?: (option: ChoiceTypes[ChoiceKind]) => string | undefined;
  /** A second tap on the selected option deselects it. Default: `optional`. */
  deselectable?: boolean;
  /** The order can be sent without it. */
  optional?: boolean;
  /** Loads the options if they didn't come with the order. */
  loadOptions?: (order: O) => Promise<Option[]>;
  /** Opens a page on which the user selects an option, instead of a list. */
  pick?: (order: O) => Promise<Option | undefined>;
  /** Returns what else changes with the selected option. The choice takes effect once that is loaded. */
  follow?: (order: O) => Partial<O> | Promise<Partial<O>>;
}

/** How a line is displayed, in addition to its name, price and quantity. */
export interface LineLook
  extends Pick<ProductRowProps, 'picture' | 'badges' | 'specs' | 'listPrice' | 'notes'> {
  /** Limits of the quantity. Without `maxQuantity` it can't be changed in this form. */
  maxQuantity?: number;
  minQuantity?: number;
  /** The quantity was agreed before: its control is shown, but disabled. */
  fixed?: boolean;
  /** The group of a combination that the line belongs to; shown above the group's first line. */
  group?: OrderedGoods['group'];
}

export interface PlacedOrder {
  orderCode: string;
  /** Code of the document that charges the delivery fee. */
  feeCode?: string;
  /** URL of the page for online payment. */
  payPage?: string;
  /** A message from the back end, shown before the result. */
  message?: string;
}

/** Everything that is special about one kind of order. */
export interface OrderSpec<O extends Order> {
  title: string;
  /** Shown at the top of the form, for instance the offer that is used. */
  header?: (order: O) => ReactNode;
  load: () => Promise<LoadedOrder<O>>;
  /** Loads the delivery methods again: after a failure, and when `methodsDependOn` changes. */
  loadMethods?: (order: O) => Promise<DeliveryMethod[]>;
  /** The part of the order that the delivery methods depend on. */
  methodsDependOn?: (order: O) => unknown;
  /** Replaces the usual help about delivery methods. */
  methodsHelp?: ReactNode;
  choices: OrderChoice<O>[];
  /** Fields about the receiver. Default: `receiverFields()`. */
  receiver?: Field<O>[];
  /** Additional fields. */
  fields?: Field<O>[];
  /** Label of the remark; `false` if the order has none. */
  remark?: string | false;
  line: (line: O['lines'][number], order: O) => LineLook;
  /** Shown beside the title of the product list: a link to the page on which products are selected. */
  goodsLink?: (order: O, change: (changes: Partial<O>) => void) => ReactNode;
  /** The form shows a subtotal for goods with each of these badges. */
  series?: GoodsBadge[];
  /** Shown below a line, for choices that concern only this line. */
  belowLine?: (
    line: O['lines'][number],
    change: (changes: Partial<O['lines'][number]>) => void,
  ) => ReactNode;
  rebate?: (line: O['lines'][number]) => Promise<ProductRebate | undefined>;
  /** Loads more details of the lines, in the same order. The form doesn't wait for them. */
  loadLineInfo?: (lines: O['lines']) => Promise<Partial<O['lines'][number]>[]>;
  /** Whether the dealer enters retail prices. "fixed": they were agreed before. */
  retail?: (order: O) => boolean | 'fixed';
  /** The end user comes with the order, and isn't looked up by phone number. */
  userGiven?: boolean;
  arrival?: ArrivalTerms;
  fee?: FeeTerms<O>;
  /** Loads the goods again before sending. If prices or quantities have changed, nothing is sent. */
  loadCurrent?: (order: O) => Promise<Partial<O> & Pick<O, 'lines'>>;
  /** If several fail, the message of the first one is shown. */
  checks: Check<O>[];
  submitLabel?: (order: O) => string;
  /** How the user approves the order after its checks. */
  approval: 'payPassword' | 'confirm' | ((order: O) => 'payPassword' | 'confirm' | 'none');
  /** Texts of the pay password dialog, if they differ from the usual ones. */
  passwordTexts?: PasswordOptions['texts'];
  send: (order: O) => Promise<PlacedOrder>;
  /** The page that lists these orders: its name for users, and its route. */
  list: { name: string; route: RouteName };
  /** The button of the result page, or another page that shows the result instead. */
  back: ReturnButton | ((orderCode: string) => Target);
  /** Additional cards at the end of the form. */
  children?: (order: O, change: (changes: Partial<O>) => void) => ReactNode;
}
