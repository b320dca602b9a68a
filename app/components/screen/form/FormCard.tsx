import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Text } from '../../../core/controls/Text';
import { FieldRow } from './FieldRow';
import type { Field } from './fields';

interface Props<V> {
  title?: string;
  /** Beside the title. */
  hint?: ReactNode;
  /** Above the rows: what fills them in. */
  helper?: ReactNode;
  fields?: Field<V>[];
  values: V;
  set: (changes: Partial<V>) => unknown;
  /** To look at only. */
  locked?: boolean;
  children?: ReactNode;
}

/** One part of a form: what it asks, row by row. */
export function FormCard<V>(props: Props<V>) {
  const { title, hint, helper, fields = [], values, set, locked, children } = props;
  const shown = fields.filter(field => !field.shown || field.shown(values));
  return (
    <View style={[s.mt(12), s.mlr(12), s.radiusA(10), s.uof, s.bgColor('#fff')]}>
      {!!title && (
        <View style={[s.udr, s.uac, s.plr(12), s.pt(12), s.pb(4), { gap: 6 }]}>
          <Text
            role="heading"
            style={[s.fSize(15), s.lh(21), s.fWeight('600'), s.color('#262626')]}
          >
            {title}
          </Text>
          {hint}
        </View>
      )}
      {helper}
      {shown.map(field => (
        <FieldRow
          key={`${field.kind} ${field.label ?? field.key}`}
          {...{ field, values, set, locked }}
        />
      ))}
      {children}
    </View>
  );
}
