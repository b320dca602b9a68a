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

interface Asking<V> {
  values: V;
  set: (changes: Partial<V>) => unknown;
  /** Picks this line anew. */
  again?: () => unknown;
  /** To look at only. */
  locked?: boolean;
}

interface CardProps<V> extends Asking<V> {
  title?: string;
  /** Beside the title. */
  hint?: ReactNode;
  /** Above the rows: what fills them in. */
  helper?: ReactNode;
  fields?: Field<V>[];
  /** It is drawn inside another card. */
  inside?: boolean;
  children?: ReactNode;
}

/** One part of a form: what it asks, row by row. */
export function FormCard<V>(props: CardProps<V>) {
  const { title, hint, helper, fields = [], inside, children, ...asking } = props;
  const shown = fields.filter(field => !field.shown || field.shown(asking.values));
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
      {shown.map(field => {
        const key = `${field.kind} ${field.label ?? field.key}`;
        return field.kind === 'lines' ? (
          <LineCards key={key} field={field} {...asking} inside />
        ) : (
          <FieldRow key={key} field={field} {...asking} />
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
  place: number;
  on: FormLineActions;
  /** The whole form, where the line's fields may read it. */
  form: unknown;
}

/** A form may have hundreds of lines: a typed letter draws only those that show something else now. */
const LineCard = memo(({ field, line, place, on, form, inside, locked }: LineProps) => {
  const { label, title, newLine, pick, edit = '修改', keepOne, footer } = field;
  const given = !newLine && !pick && keepOne === undefined;
  const choose = () => on.choose(line);
  return (
    <FormCard
      inside={inside}
      title={given ? (title?.(line) ?? label) : undefined}
      fields={lineFields(field, form, line)}
      values={line}
      set={changes => on.change(line, changes)}
      again={pick && choose}
      locked={locked}
      helper={
        !given && (
          <View style={[s.udr, s.uac, s.plr(12), s.h(36)]}>
            <Text style={[s.uf1, s.fSize(13), s.color(palette.muted)]}>
              {label}
              {place}
            </Text>
            {!locked && pick && (
              <Link label={typeof edit === 'function' ? edit(line) : edit} onPress={choose} />
            )}
            {!locked && <Link label="删除" onPress={() => on.remove(line)} />}
          </View>
        )
      }
    >
      {footer?.(line)}
    </FormCard>
  );
});

interface LinesProps<V> extends Asking<V>, CardState {
  field: LinesField<V>;
}

/** A card for each line, and what adds one. */
function LineCards<V>({ field, inside, values, set, locked }: LinesProps<V>) {
  const { label, add = `添加${label}`, fields, reads } = field;
  const { lines, keyOf, on, more } = useLines(field, values, set);
  const [first, next] = [add].flat();
  const read = reads ? reads.map(key => values[key]) : [values];
  // biome-ignore lint/correctness/useExhaustiveDependencies: a line is drawn anew only for the answers that it reads
  const form = useMemo(() => typeof fields === 'function' && values, [fields, ...read]);
  return (
    <>
      <Lines of={lines}>
        {(line, at) => (
          <LineCard
            key={keyOf(line)}
            field={field as LinesField<unknown>}
            line={line}
            place={at + 1}
            on={on}
            form={form}
            inside={inside}
            locked={locked}
          />
        )}
      </Lines>
      {!locked && more && (
        <Button
          onPress={more}
          style={[
            inside ? s.mb(4) : [s.mt(12), s.bgColor('#fff')],
            ...[s.mlr(12), s.h(44), s.radiusA(10), s.uac, s.ujc],
          ]}
        >
          <Text style={[s.fSize(14), s.color(palette.accent)]}>
            + {lines.length ? (next ?? first) : first}
          </Text>
        </Button>
      )}
    </>
  );
}

/** All that a form asks. */
export const Cards = <V extends object>({ cards, ...asking }: Asking<V> & { cards: CardOf<V>[] }) =>
  cards.map(({ key, title, fields }) => {
    const [first] = fields;
    return first?.kind === 'lines' ? (
      <Fragment key={key}>
        {!!title && <SectionTitle>{title}</SectionTitle>}
        <LineCards field={first} {...asking} />
      </Fragment>
    ) : (
      <FormCard key={key} title={title} fields={fields} {...asking} />
    );
  });
