import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { Text } from '../../../core/controls/Text';
import { palette } from '../../../core/palette';
import { Badge } from '../Badge';
import type { Terms } from './criteria';

export interface TabsOptions {
  /** The request term that gets the key of the selected tab. */
  term: string;
  options: { key: unknown; name: string; count?: number; note?: string }[];
  /** The key of the initial tab. Default: the first. */
  initial?: unknown;
}

interface Props {
  of: TabsOptions;
  value: unknown;
  onChange: (terms: Terms) => void;
}

export function Tabs({ of, value, onChange }: Props) {
  // With many tabs, longer names get more width.
  const hasManyTabs = of.options.length > 4 && of.options.every(({ note }) => note === undefined);
  return (
    <View accessibilityRole="tablist" style={[s.minh(44), s.udr, s.bgColor('#fff')]}>
      {of.options.map(({ key, name, count, note }) => {
        const isSelected = key === value;
        return (
          <Button
            key={name}
            accessibilityRole="tab"
            aria-selected={isSelected}
            style={[
              hasManyTabs ? { flexGrow: 1, flexShrink: 1 } : s.uf1,
              ...[s.uac, s.ujc],
              note !== undefined && [s.plr(6), s.ptb(8)],
            ]}
            onPress={() => onChange({ [of.term]: key })}
          >
            <View style={[s.udr, s.uac]}>
              <Text
                style={[
                  s.fSize(note === undefined ? (hasManyTabs ? 14 : 15) : 12),
                  s.utxc,
                  s.fWeight(isSelected ? '600' : '400'),
                  s.color(isSelected ? palette.accent : palette.body),
                ]}
              >
                {name}
              </Text>
              {!!count && <Badge count={count} style={s.ml(4)} />}
            </View>
            {note !== undefined && (
              <Text style={[s.mt(4), s.fSize(13), s.color(isSelected ? '#F26522' : '#AAAAAA')]}>
                {note}
              </Text>
            )}
            <View
              style={[
                s.upa,
                s.bottom(0),
                s.w(24),
                s.h(3),
                s.radiusA(2),
                s.bgColor(isSelected ? palette.accent : 'transparent'),
              ]}
            />
          </Button>
        );
      })}
    </View>
  );
}
