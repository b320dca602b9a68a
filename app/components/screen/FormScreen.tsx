import { type ReactNode, useRef } from 'react';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Detail, type DetailRef } from '../../core/frames/Detail';
import { whileBusy } from '../../core/kit/whileBusy';
import { UnknownResult } from '../../core/outcome';
import { BottomBar } from './BottomBar';
import { type Check, check } from './check';
import { Cards } from './form/Cards';
import { checksOf } from './form/checks';
import { cardsOf, type Field } from './form/fields';
import { AskToLeave, isChanged, type Leaving } from './form/leaving';
import { useScrollToNew } from './form/useScrollToNew';
import { type ListOfSent, type Sending, useSending } from './form/useSending';
import { useValues } from './form/useValues';
import { KeyboardScroll } from './KeyboardScroll';
import { mustExist } from './mustExist';
import { Page } from './Page';
import { Pill } from './Pill';

/** Leads on in place of sending anything, as often as it is pressed. */
interface Led<V> {
  next: (values: V) => unknown;
}

interface Look<V> {
  fields: Field<V>[];
  /** Above the fields. */
  header?: ReactNode | ((values: V) => ReactNode);
  /** Below them: what follows from the values. */
  children?: (values: V, set: (changes: Partial<V>) => unknown) => ReactNode;
  /** Beside the button: what it all comes to. */
  summary?: (values: V) => ReactNode;
  /** To look at only; what was handed in says so itself. */
  locked?: boolean | ((values: V) => boolean);
  /** Beyond what the fields ask for, in the order in which the user is told. */
  checks?: Check<V>[];
  sendLabel?: string;
  /**
   * Replaces the button, for records that are first read and then filled in. `submit` does what the
   * button would.
   */
  bar?: (values: V, set: (changes: Partial<V>) => unknown, submit: () => unknown) => ReactNode;
  /** The button is pale and does nothing yet. */
  dimmed?: (values: V) => unknown;
  /** Another way out, beside the button: "暂存", "驳回". It has checks of its own alone. */
  secondButton?: (Sending<V> | Led<V>) & { label: string; when?: (values: V) => boolean };
  /** Loads what may have changed when sending is refused, for instance the stock of its lines. */
  afterRefusal?: (values: V) => Promise<Partial<V>>;
  /** Where to see whether it arrived when no answer came; a changed record can simply be sent again. */
  lookAt?: ListOfSent | ((values: V) => ListOfSent);
  /** Never sent again from here when no answer came: it would cost twice. */
  neverResend?: boolean;
  /** The record that it is for, where a form that is opened anew can't show what became of the last. */
  recordKey?: string;
  /**
   * Always asked before it is left. Without it a question comes only once something was entered; with
   * `false` none does, for what was entered stays.
   */
  leaving?: Leaving<V> | false;
}

type FormProps<V, Answer> = Look<V> & (Sending<V, Answer> | Led<V>);

/** The bottom of a page with its one main action, in reach of the thumb. */
export const MainButton = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <BottomBar>
    <Pill label={label} onPress={onPress} style={s.uf1} />
  </BottomBar>
);

interface Begun<V> {
  initial: V;
  startOver?: () => unknown;
  onFailure: () => unknown;
}

function Form<V extends object, Answer>(props: FormProps<V, Answer> & Begun<V>) {
  const {
    fields,
    header,
    children,
    summary,
    dimmed,
    secondButton,
    sendLabel = '提交',
    leaving,
  } = props;
  const [values, set] = useValues(fields, props.initial);
  const doubtful = useRef(false);
  const cards = cardsOf(fields, values);
  const locked = typeof props.locked === 'function' ? props.locked(values) : props.locked;
  const lookAt = typeof props.lookAt === 'function' ? props.lookAt(values) : props.lookAt;
  async function look(failure: Error) {
    props.onFailure();
    // After a lost answer, goods that were sent may be gone, and the form must still show them.
    if (props.afterRefusal && !(failure instanceof UnknownResult))
      set(await whileBusy(props.afterRefusal(values)));
  }
  const send = useSending<V>({
    ...props,
    lookAt,
    doubtful,
    onFailure: failure => void look(failure).catch(() => {}),
  });
  const page = useScrollToNew(cards.length > 0);

  async function press() {
    if (dimmed?.(values)) return;
    const checks = checksOf(cards, props.checks);
    if (!('next' in props)) return send({ ...props, checks }, values);
    return props.next(await whileBusy(check(values, checks)));
  }

  const width = summary ? s.minw(96) : s.uf1;
  const bar = props.bar ? (
    props.bar(values, set, press)
  ) : locked ? undefined : (
    <BottomBar>
      {summary?.(values)}
      {secondButton && (secondButton.when?.(values) ?? true) && (
        <Pill
          plain
          waitsForUploads={'send' in secondButton}
          label={secondButton.label}
          onPress={() =>
            'next' in secondButton ? secondButton.next(values) : send(secondButton, values)
          }
          style={width}
        />
      )}
      <Pill label={sendLabel} dimmed={!!dimmed?.(values)} onPress={press} style={width} />
    </BottomBar>
  );
  return (
    <KeyboardScroll ref={page} contentContainerStyle={s.pb(16)} footer={bar}>
      {typeof header === 'function' ? header(values) : header}
      <Cards cards={cards} values={values} set={set} locked={locked} />
      {children?.(values, set)}
      {leaving !== false && !locked && (leaving || isChanged(fields, values, props.initial)) && (
        <AskToLeave {...{ leaving, values, doubtful }} neverResend={props.neverResend} />
      )}
    </KeyboardScroll>
  );
}

type Start<V, Answer> =
  | (Sending<V, Answer> & { initial: V; load?: undefined; lookAt: NonNullable<Look<V>['lookAt']> })
  | (Led<V> & { initial: V; load?: undefined })
  | ((Sending<V, Answer> | Led<V>) & { initial?: undefined; load: () => Promise<V> });

type Props<V, Answer> = Look<V> &
  Start<V, Answer> & {
    /** Without it the form is a part of another page: one of its tabs. */
    title?: string;
    /** Once sent it begins anew, with what the back end says then, in place of leaving the page. */
    startsOver?: boolean;
  };

/**
 * A page that asks for something and sends it. What it edits is loaded first: a record that could
 * not be read is a retry, never an empty form.
 */
export function FormScreen<V extends object, Answer = unknown>(props: Props<V, Answer>) {
  const { title, initial, load, startsOver, ...form } = props;
  const detail = useRef<DetailRef<V>>(null);
  const loads = useRef(0);

  async function begin() {
    const record = mustExist(await load?.());
    loads.current += 1;
    return record;
  }

  /** A record that can't be changed any more is shown as it is now. Otherwise, what was entered stays. */
  async function look() {
    const { locked } = form;
    if (!load || typeof locked !== 'function') return;
    const now = await load().catch(() => undefined);
    if (now && locked(now)) await detail.current?.reload();
  }
  const begun = { ...(form as FormProps<V, Answer>), onFailure: look };
  const drawn = load ? (
    <Detail<V>
      ref={detail}
      getData={begin}
      render={record => (
        <Form
          key={loads.current}
          {...begun}
          initial={record}
          startOver={startsOver ? detail.current?.reload : undefined}
        />
      )}
    />
  ) : (
    <Form {...begun} initial={initial} />
  );
  return title === undefined ? drawn : <Page title={title}>{drawn}</Page>;
}
