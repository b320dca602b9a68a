import { useRef } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Text } from '../../../core/controls/Text';
import { palette } from '../../../core/palette';
import { useScrollTarget } from '../scrollToFault';
import { Agreement } from './Agreement';
import { controls, isPressable, isTall, valueTextOf } from './controls';
import type { Field, LinesField } from './fields';

interface Props<V> {
  field: Exclude<Field<V>, LinesField<V>>;
  values: V;
  set: (changes: Partial<V>) => unknown;
  pickAgain?: () => unknown;
  locked?: boolean;
}

/** A field of a form: its label, and the control for its kind. */
export function FieldRow<V>({ field, values, set, pickAgain, locked }: Props<V>) {
  const { kind, key } = field;
  const pressControl = useRef<() => void>(null);
  const rowRef = useScrollTarget(kind === 'agreement' ? field.required : field.label, key);
  const setValue = (value: unknown) => set({ [key]: value } as Partial<V>);
  if (kind === 'block')
    return (
      <View ref={rowRef} style={[s.plr(12), s.pb(8)]}>
        {field.draw(values, set, pickAgain)}
      </View>
    );
  if (kind === 'agreement')
    return (
      <View ref={rowRef}>
        <Agreement
          label={field.label}
          document={field.document}
          on={!!values[key]}
          disabled={locked}
          onChange={setValue}
        />
      </View>
    );

  const { label, required, note, disabled } = field;
  const Control = controls[kind];
  const isLabelAbove = isTall(field);
  const isDisabled = !!locked || !!disabled?.(values);
  const valueText = locked ? valueTextOf(field, values as Record<string, unknown>) : undefined;
  return (
    <View
      ref={rowRef}
      style={[s.plr(12), s.bb(0.5), s.bdColor(palette.chip), isLabelAbove && s.ptb(12)]}
    >
      <View style={isLabelAbove ? undefined : [s.udr, s.uac, s.minh(48)]}>
        <Text
          onPress={isPressable(field) && !isDisabled ? () => pressControl.current?.() : undefined}
          style={[
            ...[s.fSize(14), s.lh(20), s.color(palette.ink)],
            // Aligned with the first line of the value, which may have more lines, or suggestions below it.
            isLabelAbove ? s.mb(8) : [s.pr(12), s.ptb(14), s.uSelfStart],
          ]}
        >
          {label}
          {!!required && !locked && <Text style={s.color(palette.alert)}> *</Text>}
        </Text>
        {valueText === undefined ? (
          <Control
            field={field}
            values={values}
            value={values[key]}
            disabled={isDisabled}
            trigger={pressControl}
            setValue={setValue}
            set={set}
          />
        ) : (
          <Text
            selectable
            style={[s.uf1, s.ptb(14), s.fSize(14), s.lh(20), s.utxr, s.color(palette.ink)]}
          >
            {valueText || '--'}
          </Text>
        )}
      </View>
      {!!note && (
        <Text style={[isLabelAbove ? s.mt(6) : s.pb(10), s.fSize(12), s.color(palette.muted)]}>
          {note}
        </Text>
      )}
    </View>
  );
}
