import { useRef } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Text } from '../../../core/controls/Text';
import { palette } from '../../../core/palette';
import { useScrollTarget } from '../scrollToFault';
import { Agreement } from './Agreement';
import { controls, isPressed, isTall, wordsOf } from './controls';
import type { Field, LinesField } from './fields';

interface Props<V> {
  field: Exclude<Field<V>, LinesField<V>>;
  values: V;
  set: (changes: Partial<V>) => unknown;
  again?: () => unknown;
  locked?: boolean;
}

/** One question of a form, with the control that its kind asks for. */
export function FieldRow<V>({ field, values, set, again, locked }: Props<V>) {
  const { kind, key } = field;
  const control = useRef<() => void>(null);
  const row = useScrollTarget(kind === 'agreement' ? field.required : field.label, key);
  const give = (value: unknown) => set({ [key]: value } as Partial<V>);
  if (kind === 'block')
    return <View style={[s.plr(12), s.pb(8)]}>{field.draw(values, set, again)}</View>;
  if (kind === 'agreement')
    return (
      <View ref={row}>
        <Agreement
          label={field.label}
          document={field.document}
          on={!!values[key]}
          disabled={locked}
          onChange={give}
        />
      </View>
    );

  const { label, required, note, disabled } = field;
  const Control = controls[kind];
  const above = isTall(field);
  const off = !!locked || !!disabled?.(values);
  const words = locked ? wordsOf(field, values as Record<string, unknown>) : undefined;
  return (
    <View ref={row} style={[s.plr(12), s.bb(0.5), s.bdColor(palette.chip), above && s.ptb(12)]}>
      <View style={above ? undefined : [s.udr, s.uac, s.minh(48)]}>
        <Text
          onPress={isPressed(field) && !off ? () => control.current?.() : undefined}
          style={[
            ...[s.fSize(14), s.lh(20), s.color(palette.ink)],
            // Beside the first line of a value that has several, or of one with offers below it.
            above ? s.mb(8) : [s.pr(12), s.ptb(14), s.uSelfStart],
          ]}
        >
          {label}
          {!!required && !locked && <Text style={s.color(palette.alert)}> *</Text>}
        </Text>
        {words === undefined ? (
          <Control
            field={field}
            values={values}
            value={values[key]}
            disabled={off}
            trigger={control}
            give={give}
            set={set}
          />
        ) : (
          <Text
            selectable
            style={[s.uf1, s.ptb(14), s.fSize(14), s.lh(20), s.utxr, s.color(palette.ink)]}
          >
            {words || '--'}
          </Text>
        )}
      </View>
      {!!note && (
        <Text style={[above ? s.mt(6) : s.pb(10), s.fSize(12), s.color(palette.muted)]}>
          {note}
        </Text>
      )}
    </View>
  );
}
