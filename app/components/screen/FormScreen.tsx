import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { Detail } from '../../core/frames/Detail';
import { Toast } from '../../core/kit';
import { confirm, type Question, type Wording } from '../../core/popups/dialogs';
import { BottomBar } from './BottomBar';
import { type Check, check } from './check';
import { FieldRow } from './form/FieldRow';
import { cardsOf, changed, checksOf, type Field } from './form/fields';
import { found } from './found';
import { KeyboardScroll } from './KeyboardScroll';
import { Page } from './Page';
import { Pill } from './Pill';
import { useLeave } from './useLeave';
import { untilRead, useSubmission } from './useSubmission';

interface FormProps<V, Answer> {
  fields: Field<V>[];
  /** Beyond what is required, in the order in which the user is told. */
  checks?: Check<V>[];
  /** Asked one after the other before it is sent; any "no" leads back to the form. */
  confirm?: (values: V) => (Question | false)[];
  send: (values: V) => Promise<Answer>;
  sendLabel?: string;
  /** Told once the back end has accepted it; some say it in their own words. */
  done?: string | ((answer: Answer) => string);
  /** What follows an accepted form; back to the page before without it. */
  then?: (answer: Answer, values: V) => unknown;
  /** Where to see whether it arrived when no answer came; a changed record can simply be sent again. */
  lookAt?: string;
  /** Above the fields: what the form is about. */
  header?: ReactNode | ((values: V) => ReactNode);
  /** Below the fields: what follows from the values. */
  children?: (values: V, set: (changes: Partial<V>) => void) => ReactNode;
}

/** The bottom of a page with its one main action, in reach of the thumb. */
export const MainButton = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <BottomBar>
    <Pill label={label} onPress={onPress} style={s.uf1} />
  </BottomBar>
);

function Form<V extends object, Answer>({
  initial,
  ...form
}: FormProps<V, Answer> & { initial: V }) {
  const { fields, checks, send, sendLabel = '提交', done, then, lookAt, header } = form;
  const [values, setValues] = useState(initial);
  const set = (changes: Partial<V>) => setValues(was => changed(fields, was, changes));
  const cards = cardsOf(fields, values);
  const submit = useSubmission(send, { lookAt });
  const leave = useLeave();

  async function press() {
    await check(values, checksOf(cards, checks));
    for (const question of form.confirm?.(values) ?? [])
      if (question && !(await confirm(question))) return;
    const answer = await submit(values).catch(untilRead);
    if (done) Toast.success(typeof done === 'function' ? done(answer) : done);
    if (then) await then(answer, values);
    else leave();
  }

  return (
    <KeyboardScroll
      contentContainerStyle={s.pb(16)}
      footer={<MainButton label={sendLabel} onPress={press} />}
    >
      {typeof header === 'function' ? header(values) : header}
      {cards.map(card => (
        <View
          key={`${card.title}`}
          style={[s.mt(12), s.mlr(12), s.radiusA(10), s.uof, s.bgColor('#fff')]}
        >
          {!!card.title && (
            <Text
              role="heading"
              style={[s.plr(12), s.pt(12), s.fSize(15), s.fWeight('600'), s.color('#262626')]}
            >
              {card.title}
            </Text>
          )}
          {card.fields.map(field => (
            <FieldRow key={field.key} field={field} values={values} set={set} />
          ))}
        </View>
      ))}
      {form.children?.(values, set)}
    </KeyboardScroll>
  );
}

type Props<V, Answer> = FormProps<V, Answer> & {
  title: string;
  /** Asked before the header's arrow leaves the form. */
  leaving?: Wording;
} & (
    | { initial: V; load?: undefined; lookAt: string }
    | { initial?: undefined; load: () => Promise<V> }
  );

/**
 * A page that asks for something and sends it. What it edits is loaded first: a record that could
 * not be read is a retry, never an empty form.
 */
export function FormScreen<V extends object, Answer>(props: Props<V, Answer>) {
  const { title, leaving, initial, load, ...form } = props;
  const leave = useLeave();
  const ask = async () => {
    if (leaving && (await confirm(leaving))) leave();
  };
  return (
    <Page title={title} onBack={leaving ? ask : undefined}>
      {load ? (
        <Detail<V>
          noKeyBoardHeight
          getData={async () => found(await load())}
          render={record => <Form {...form} initial={record} />}
        />
      ) : (
        <Form {...form} initial={initial} />
      )}
    </Page>
  );
}
