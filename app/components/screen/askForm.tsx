import { type RefObject, useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Mask } from '../../core/popups/Mask';
import { open, type Reply } from '../../core/popups/open';
import { PopupHeader } from '../../core/popups/PopupHeader';
import { type AcceptOptions, useAccept } from '../../core/popups/useAccept';
import { type Check, check } from './check';
import { checksOf } from './form/checks';
import { FieldRow } from './form/FieldRow';
import { cardsOf, type Field } from './form/fields';
import { useValues } from './form/useValues';
import { Pill } from './Pill';

interface Question<V> extends AcceptOptions<V> {
  fields: Field<V>[];
  /** The initial values. A ref also stores what is entered, for the next time. */
  initial: V | RefObject<V>;
  checks?: Check<V>[];
  /** A hint below the fields. */
  note?: string;
  /** The text of the button. Default: "确定". */
  ok?: string;
}

interface Props<V> extends Question<V> {
  title: string;
  answer: Reply<V>;
}

function FormSheet<V extends object>({ title, answer, ...question }: Props<V>) {
  const { fields, initial, checks, accept, send, note, ok = '确定' } = question;
  const draft = 'current' in initial ? initial : undefined;
  const [values, set] = useValues(fields, draft?.current ?? (initial as V));
  const { close, finish } = useAccept(answer, { accept, send });
  const cards = cardsOf(fields, values);

  useEffect(() => {
    if (draft) draft.current = values;
  }, [draft, values]);

  return (
    <Mask visible popup title={title} onClose={close}>
      <PopupHeader title={title} onClose={close} />
      <ScrollView style={[s.maxh(420), { flexGrow: 0 }]} keyboardShouldPersistTaps="handled">
        {cards
          .flatMap(card => card.fields)
          .map(
            // A sheet is too small for fields with lines.
            field =>
              field.kind !== 'lines' && (
                <FieldRow key={field.key} field={field} values={values} set={set} />
              ),
          )}
        {!!note && (
          <Text style={[s.plr(12), s.pt(10), s.fSize(12), s.lh(18), s.color(palette.muted)]}>
            {note}
          </Text>
        )}
      </ScrollView>
      <View style={[s.udr, s.plr(12), s.pt(12), s.pb(20), { gap: 12 }]}>
        <Pill plain label="取消" onPress={close} style={s.uf1} />
        <Pill
          label={ok}
          onPress={() => finish(check(values, checksOf(cards, checks)))}
          style={s.uf1}
        />
      </View>
    </Mask>
  );
}

/** Opens a short form in a sheet. Returns the entered values, or undefined if the user closes it. */
export const askForm = <V extends object>(
  title: string,
  question: Question<V>,
): Promise<V | undefined> =>
  open<V>(answer => <FormSheet {...question} title={title} answer={answer} />);
