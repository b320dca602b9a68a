import { Fragment, memo, type ReactNode, useMemo } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { Text } from '../../../core/controls/Text';
import { palette } from '../../../core/palette';
import { Lines } from '../Lines';
import { SectionTitle } from '../SectionTitle';
import { useScrollTarget } from '../scrollToFault';
import { FieldRow } from './FieldRow';
import { type CardOf, type Field, type LinesField, lineFields } from './fields';
import { type FormLineActions, useLines } from './useLines';

interface FormState<V> {
  values: V;
  set: (changes: Partial<V>) => unknown;
  /** Replaces the line, if lines are picked on another page. */
  pickAgain?: () => unknown;
  /** Only shows the values. */
  locked?: boolean;
}

interface CardProps<V> extends FormState<V> {
  title?: string;
  /** Beside the title. */
  hint?: ReactNode;
  /** Above the rows, for instance a button that fills them in. */
  helper?: ReactNode;
  fields?: Field<V>[];
  inside?: boolean;
  children?: ReactNode;
}

export function FormCard<V>(props: CardProps<V>) {
  const { title, hint, helper, fields = [], inside, children, ...formState } = props;
  const shownFields = fields.filter(field => !field.shown || field.shown(formState.values));
  return (
    <View
      ref={useScrollTarget(title)}
      style={[
        inside ? [s.mb(8), s.bgColor(palette.panel)] : [s.mt(12), s.bgColor('#fff')],
        ...[s.mlr(12), s.radiusA(10), s.uof],
      ]}
    >
      {!!title && (
        <View style={[s.udr, s.uac, s.plr(12), s.pt(12), s.pb(4), { gap: 6 }]}>
          <Text
            role="heading"
            style={[s.fSize(15), s.lh(21), s.fWeight('600'), s.color(palette.ink)]}
          >
            {title}
          </Text>
          {hint}
        </View>
      )}
      {helper}
      {shownFields.map(field => {
        const key = `${field.kind} ${field.label ?? field.key}`;
        return field.kind === 'lines' ? (
          <LineCards key={key} field={field} {...formState} inside />
        ) : (
          <FieldRow key={key} field={field} {...formState} />
        );
      })}
      {children}
    </View>
  );
}

const Link = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <Button onPress={onPress} style={[s.h(36), s.pl(16), s.ujc]}>
    <Text style={[s.fSize(13), s.color(palette.accent)]}>{label}</Text>
  </Button>
);

interface CardState {
  inside?: boolean;
  locked?: boolean;
}

interface LineProps extends CardState {
  field: LinesField<unknown>;
  line: object;
  lineNumber: number;
  actions: FormLineActions;
  /** The values of the whole form, if the fields of the line depend on them. */
  form: unknown;
}

/** Memoised, because a form may have hundreds of lines. Typing only renders those that change. */
const LineCard = memo(({ field, line, lineNumber, actions, form, inside, locked }: LineProps) => {
  const { label, title, newLine, pick, edit = '修改', keepOne, footer } = field;
  const isFixed = !newLine && !pick && keepOne === undefined;
  const pickAgain = () => actions.pick(line);
  return (
    <FormCard
      inside={inside}
      title={isFixed ? (title?.(line) ?? label) : undefined}
      fields={lineFields(field, form, line)}
      values={line}
      set={changes => actions.change(line, changes)}
      pickAgain={pick && pickAgain}
      locked={locked}
      helper={
        !isFixed && (
          <View style={[s.udr, s.uac, s.plr(12), s.h(36)]}>
            <Text style={[s.uf1, s.fSize(13), s.color(palette.muted)]}>
              {label}
              {lineNumber}
            </Text>
            {!locked && pick && (
              <Link label={typeof edit === 'function' ? edit(line) : edit} onPress={pickAgain} />
            )}
            {!locked && <Link label="删除" onPress={() => actions.remove(line)} />}
          </View>
        )
      }
    >
      {footer?.(line)}
    </FormCard>
  );
});

interface LinesProps<V> extends FormState<V>, CardState {
  field: LinesField<V>;
}

/** A card for each line, and a button that adds one. */
function LineCards<V>({ field, inside, values, set, locked }: LinesProps<V>) {
  const { label, add = `添加${label}`, fields, reads } = field;
  const { lines, keyOf, actions, addLine } = useLines(field, values, set);
  const [firstText, nextText] = [add].flat();
  const dependencies = reads ? reads.map(key => values[key]) : [values];
  // biome-ignore lint/correctness/useExhaustiveDependencies: lines only render again if a value that they depend on has changed
  const form = useMemo(() => typeof fields === 'function' && values, [fields, ...dependencies]);
  return (
    <>
      <Lines of={lines}>
        {(line, index) => (
          <LineCard
            key={keyOf(line)}
            field={field as LinesField<unknown>}
            line={line}
            lineNumber={index + 1}
            actions={actions}
            form={form}
            inside={inside}
            locked={locked}
          />
        )}
      </Lines>
      {!locked && addLine && (
        <Button
          onPress={addLine}
          style={[
            inside ? s.mb(4) : [s.mt(12), s.bgColor('#fff')],
            ...[s.mlr(12), s.h(44), s.radiusA(10), s.uac, s.ujc],
          ]}
        >
          <Text style={[s.fSize(14), s.color(palette.accent)]}>
            + {lines.length ? (nextText ?? firstText) : firstText}
          </Text>
        </Button>
      )}
    </>
  );
}

/** All fields of a form, in cards. */
export const Cards = <V extends object>({
  cards,
  ...formState
}: FormState<V> & { cards: CardOf<V>[] }) =>
  cards.map(({ key, title, fields }) => {
    const [first] = fields;
    return first?.kind === 'lines' ? (
      <Fragment key={key}>
        {!!title && <SectionTitle>{title}</SectionTitle>}
        <LineCards field={first} {...formState} />
      </Fragment>
    ) : (
      <FormCard key={key} title={title} fields={fields} {...formState} />
    );
  });
