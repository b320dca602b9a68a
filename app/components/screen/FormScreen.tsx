import { type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { Detail } from '../../core/frames/Detail';
import { Toast } from '../../core/kit';
import { NavigationService } from '../../core/NavigationService';
import { isIOS } from '../../core/PlatformFlags';
import { confirm, type Wording } from '../../core/popups/dialogs';
import { type Check, check, isBlank } from './check';
import { FieldRow } from './form/FieldRow';
import { cardsOf, changed, type Field } from './form/fields';
import { Page } from './Page';
import { useSubmission } from './useSubmission';

export interface FormProps<V, Answer> {
  fields: Field<V>[];
  /** Beyond what is required, in the order in which the user is told. */
  checks?: Check<V>[];
  send: (values: V) => Promise<Answer>;
  sendLabel?: string;
  /** Told once the back end has accepted it; some say it in their own words. */
  done?: string | ((answer: Answer) => string);
  /** What follows an accepted form; back to the page before without it. */
  then?: (answer: Answer, values: V) => unknown;
  /** Where to see whether it arrived when no answer came. */
  lookAt?: string;
  header?: ReactNode;
  /** Below the fields: what follows from the values. */
  children?: (values: V, set: (changes: Partial<V>) => void) => ReactNode;
}

/** The bottom of a page with its one main action, in reach of the thumb. */
export const MainButton = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <View style={[s.plr(12), s.ptb(8), s.bgColor('#fff')]}>
    <Button style={[s.h(44), s.radiusA(22), s.bgColor('#00AAA6'), s.uac, s.ujc]} onPress={onPress}>
      <Text style={[s.fSize(16), s.fWeight('500'), s.color('#fff')]}>{label}</Text>
    </Button>
  </View>
);

function Form<V extends object, Answer>({
  initial,
  ...form
}: FormProps<V, Answer> & { initial: V }) {
  const { fields, checks = [], send, sendLabel = '提交', done, then, lookAt = '列表' } = form;
  const [values, setValues] = useState(initial);
  const set = (changes: Partial<V>) => setValues(was => changed(fields, was, changes));
  const cards = cardsOf(fields, values);
  const submit = useSubmission(send, { lookAt });

  async function press() {
    const asked = cards.flatMap(card => card.fields);
    const own = asked.flatMap((field): Check<V>[] => [
      [now => field.required && isBlank(now[field.key]), field.required ?? ''],
      ...(field.rules ?? []),
    ]);
    await check(values, [...own, ...checks]);
    const answer = await submit(values);
    if (done) Toast.success(typeof done === 'function' ? done(answer) : done);
    if (then) await then(answer, values);
    else NavigationService.goBack();
  }

  return (
    <KeyboardAvoidingView behavior={isIOS ? 'padding' : undefined} style={s.uf1}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={s.uf1}
        contentContainerStyle={s.pb(16)}
      >
        {form.header}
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
      </ScrollView>
      <MainButton label={sendLabel} onPress={press} />
    </KeyboardAvoidingView>
  );
}

type Props<V, Answer> = FormProps<V, Answer> & {
  title: string;
  /** Asked before the header's arrow leaves the form. */
  leaving?: Wording;
} & ({ initial: V; load?: undefined } | { initial?: undefined; load: () => Promise<V> });

/**
 * A page that asks for something and sends it. What it edits is loaded first: a record that could
 * not be read is a retry, never an empty form.
 */
export function FormScreen<V extends object, Answer>(props: Props<V, Answer>) {
  const { title, leaving, initial, load, ...form } = props;
  const leave = async () => {
    if (leaving && (await confirm(leaving))) NavigationService.goBack();
  };
  return (
    <Page title={title} onBack={leaving ? leave : undefined}>
      {load ? (
        <Detail<V>
          noKeyBoardHeight
          getData={load}
          render={record => <Form {...form} initial={record} />}
        />
      ) : (
        <Form {...form} initial={initial} />
      )}
    </Page>
  );
}
