import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { Text } from '../../../core/controls/Text';
import { Badge } from '../Badge';
import type { Terms } from './criteria';

export interface TabsOf {
  /** The request term that the chosen tab fills. */
  term: string;
  options: { key: unknown; name: string; count?: number }[];
  /** The one that is open at first, where it isn't the first. */
  initial?: unknown;
}

interface Props {
  of: TabsOf;
  value: unknown;
  onChange: (terms: Terms) => void;
}

export const Tabs = ({ of, value, onChange }: Props) => (
  <View accessibilityRole="tablist" style={[s.h(44), s.udr, s.bgColor('#fff')]}>
    {of.options.map(({ key, name, count }) => {
      const on = key === value;
      return (
        <Button
          key={name}
          accessibilityRole="tab"
          aria-selected={on}
          style={[s.uf1, s.uac, s.ujc]}
          onPress={() => onChange({ [of.term]: key })}
        >
          <View style={[s.udr, s.uac]}>
            <Text
              style={[
                s.fSize(15),
                s.fWeight(on ? '600' : '400'),
                s.color(on ? '#00AAA6' : '#4E5969'),
              ]}
            >
              {name}
            </Text>
            {!!count && <Badge count={count} style={s.ml(4)} />}
          </View>
          <View
            style={[
              s.upa,
              s.bottom(0),
              s.w(24),
              s.h(3),
              s.radiusA(2),
              s.bgColor(on ? '#00AAA6' : 'transparent'),
            ]}
          />
        </Button>
      );
    })}
  </View>
);
