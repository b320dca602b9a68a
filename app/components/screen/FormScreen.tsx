import { type ReactNode, useRef, useState } from 'react';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Detail, type DetailRef } from '../../core/frames/Detail';
import { blockImpatientTap, isImpatientTap } from '../../core/kit/SecondTap';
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

/** Opens the next step instead of sending. Can be pressed repeatedly. */
interface NextStep<V> {
  next: (values: V) => unknown;
}

interface FormOptions<V> {
  fields: Field<V>[];
  /** Above the fields. */
  header?: ReactNode | ((values: V) => ReactNode);
  /** Below the fields. `fill` sets values that users haven't entered, for instance those of a look-up. */
  children?: (values: V, fill: (changes: Partial<V>) => unknown) => ReactNode;
  /** Beside the button, for instance the total. */
  summary?: (values: V) => ReactNode;
  /** Only shows the values, for instance of a submitted record. */
  locked?: boolean | ((values: V) => boolean);
  /** Checks that run after those of the fields. The first fault is shown. */
  checks?: Check<V>[];
  sendLabel?: string;
  /**
   * Replaces the bar with the button, for records that are read before they are filled in. `submit` does
   * what the button would do.
   */
  bar?: (values: V, set: (changes: Partial<V>) => unknown, submit: () => unknown) => ReactNode;
  /** Dims the button. A press does nothing then. */
  dimmed?: (values: V) => unknown;
  /** A second button, for instance "暂存". It only runs its own checks. */
  secondButton?: (Sending<V> | NextStep<V>) & { label: string; when?: (values: V) => boolean };
  /**
   * Loads values again after a refusal, because they may have changed, for instance the stock of the lines.
   */
  afterRefusal?: (values: V) => Promise<Partial<V>>;
  /**
   * The list that shows whether a request without an answer arrived. Not needed if sending twice does no
   * harm.
   */
  lookAt?: ListOfSent | ((values: V) => ListOfSent);
  /** Identifies the record, so that a new form for the same record also asks after an unknown result. */
  recordKey?: string;
  /**
   * The question before the form is left, if something was entered. `false`: never, because the values are
   * kept elsewhere.
   */
  leaving?: Leaving<V> | false;
}

interface Resending {
  /** The form can't be sent again after an unknown result, because that could cost money twice. */
  neverResend?: boolean;
}

type FormProps<V, Answer> = FormOptions<V> & Resending & (Sending<V, Answer> | NextStep<V>);

/** A bar with one button at the bottom of a page. */
export const MainButton = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <BottomBar>
    <Pill label={label} onPress={() => isImpatientTap() || onPress()} style={s.uf1} />
  </BottomBar>
);

interface StartState<V> {
  initial: V;
  startOver?: () => unknown;
  onFailure: () => unknown;
}

function Form<V extends object, Answer>(props: FormProps<V, Answer> & StartState<V>) {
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
  const [initial, setInitial] = useState(props.initial);
  const [values, set] = useValues(fields, initial);
  function fill(changes: Partial<V>) {
    setInitial(previous => ({ ...previous, ...changes }));
    return set(changes);
  }
  const doubtful = useRef(false);
  const cards = cardsOf(fields, values);
  const locked = typeof props.locked === 'function' ? props.locked(values) : props.locked;
  const lookAt = typeof props.lookAt === 'function' ? props.lookAt(values) : props.lookAt;
  async function handleFailure(failure: Error) {
    props.onFailure();
    // After an unknown result, the form must still show the goods that were sent.
    if (props.afterRefusal && !(failure instanceof UnknownResult))
      set(await whileBusy(props.afterRefusal(values)));
  }
  const send = useSending<V>({
    ...props,
    lookAt,
    doubtful,
    onFailure: failure => void handleFailure(failure).catch(() => {}),
  });
  const scrollView = useScrollToNew(cards.length > 0);

  async function press() {
    if (dimmed?.(values)) return;
    const checks = checksOf(cards, props.checks);
    if (!('next' in props)) return send({ ...props, checks }, values);
    const checkedValues = await whileBusy(check(values, checks));
    // The next step may be in the same page, with its own button at this place.
    blockImpatientTap();
    return props.next(checkedValues);
  }

  const buttonWidth = summary ? s.minw(96) : s.uf1;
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
          style={buttonWidth}
        />
      )}
      <Pill label={sendLabel} dimmed={!!dimmed?.(values)} onPress={press} style={buttonWidth} />
    </BottomBar>
  );
  return (
    <KeyboardScroll ref={scrollView} contentContainerStyle={s.pb(16)} footer={bar}>
      {typeof header === 'function' ? header(values) : header}
      <Cards cards={cards} values={values} set={set} locked={locked} />
      {children?.(values, fill)}
      {leaving !== false && !locked && isChanged(fields, values, initial) && (
        <AskToLeave {...{ leaving, values, doubtful }} neverResend={props.neverResend} />
      )}
    </KeyboardScroll>
  );
}

type Source<V, Answer> =
  | (Sending<V, Answer> & {
      initial: V;
      load?: undefined;
      lookAt: NonNullable<FormOptions<V>['lookAt']>;
    })
  | (NextStep<V> & { initial: V; load?: undefined })
  | ((Sending<V, Answer> | NextStep<V>) & { initial?: undefined; load: () => Promise<V> });

type Props<V, Answer> = FormOptions<V> &
  Source<V, Answer> & {
    /** Omit it if the form is a part of another page. */
    title?: string;
    /** After success, the form is loaded again instead of left. */
    startsOver?: boolean;
  };

/** Both kinds of pages with a form: `FormScreen` and `CostlyForm`. */
export function FormPage<V extends object, Answer = unknown>(props: Props<V, Answer> & Resending) {
  const { title, initial, load, startsOver, ...form } = props;
  const detail = useRef<DetailRef<V>>(null);
  const loads = useRef(0);

  async function loadRecord() {
    const record = mustExist(await load?.());
    loads.current += 1;
    return record;
  }

  /** Shows the current record if it can't be changed any more. Otherwise the entered values stay. */
  async function reloadIfLocked() {
    const { locked } = form;
    if (!load || typeof locked !== 'function') return;
    const current = await load().catch(() => undefined);
    if (current && locked(current)) await detail.current?.reload();
  }
  const formProps = { ...(form as FormProps<V, Answer>), onFailure: reloadIfLocked };
  const content = load ? (
    <Detail<V>
      ref={detail}
      getData={loadRecord}
      render={record => (
        <Form
          key={loads.current}
          {...formProps}
          initial={record}
          startOver={startsOver ? detail.current?.reload : undefined}
        />
      )}
    />
  ) : (
    <Form {...formProps} initial={initial} />
  );
  return title === undefined ? content : <Page title={title}>{content}</Page>;
}

/**
 * A page with a form. With `load`, the record is loaded first. If that fails, there is a retry, and never
 * an empty form.
 */
export const FormScreen = <V extends object, Answer = unknown>(props: Props<V, Answer>) => (
  <FormPage {...props} />
);
