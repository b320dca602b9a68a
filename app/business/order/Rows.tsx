import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FieldRow } from '../../components/screen/form/FieldRow';
import type { Field } from '../../components/screen/form/fields';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';

interface Props<O> {
  title?: string;
  /** Beside the title. */
  hint?: ReactNode;
  /** Above the rows: what fills them in. */
  helper?: ReactNode;
  fields?: Field<O>[];
  order: O;
  change: (changes: Partial<O>) => void;
  children?: ReactNode;
}

/** One part of an order: what it asks, row by row. */
export function Rows<O>(props: Props<O>) {
  const { title, hint, helper, fields = [], order, change, children } = props;
  const shown = fields.filter(field => !field.shown || field.shown(order));
  return (
    <View style={[s.mt(12), s.mlr(12), s.radiusA(10), s.uof, s.bgColor('#fff')]}>
      {!!title && (
        <View style={[s.udr, s.uac, s.plr(12), s.pt(12), s.pb(4), { gap: 6 }]}>
          <Text style={[s.fSize(15), s.lh(21), s.fWeight('600'), s.color('#262626')]}>{title}</Text>
          {hint}
        </View>
      )}
      {helper}
      {shown.map(field => (
        <FieldRow key={field.label} field={field} values={order} set={change} />
      ))}
      {children}
    </View>
  );
}
