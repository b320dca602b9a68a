/*
 * Draws a row of tabs that scrolls sideways, in white on a coloured background. The component
 * holds no state: the parent passes the chosen key as value, and a press hands the new key to
 * onChange, so the highlight moves only when the parent passes that key back.
 */
import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button, Text } from '../../core/controls';

interface Props<Key> {
  /**
   * Keys must be unique, as they also serve as React keys. Without a badge, only the name is
   * drawn.
   */
  tabs: { key: Key; name: string; badge?: string }[];
  value: Key;
  /**
   * Not called when the chosen tab is pressed again.
   */
  onChange: (key: Key) => void;
}

export const ShopTabs = <Key extends string | number>({ tabs, value, onChange }: Props<Key>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    role="tablist"
    style={[s.h(44), { flexGrow: 0 }]}
    contentContainerStyle={s.plr(6)}
  >
    {tabs.map(({ key, name, badge }) => {
      const isChosen = key === value;
      // The line height of 24 is the same for both font sizes, and the underline is transparent
      // rather than absent, so choosing a tab doesn't shift the labels up or down.
      return (
        <Button
          key={key}
          role="tab"
          aria-selected={isChosen}
          onPress={() => !isChosen && onChange(key)}
          style={[s.plr(12), s.h(44), s.ujc, s.uac]}
        >
          <View style={s.udr}>
            <Text
              style={[
                s.fSize(isChosen ? 17 : 15),
                s.lh(24),
                s.fWeight(isChosen ? '600' : '400'),
                s.color(isChosen ? '#fff' : 'rgba(255,255,255,.85)'),
              ]}
            >
              {name}
            </Text>
            {badge && (
              <View
                style={[
                  s.h(14),
                  s.plr(3),
                  s.ml(2),
                  s.radiusA(7),
                  s.radiusBL(0),
                  s.ujc,
                  s.bgColor('#FF5A4F'),
                ]}
              >
                <Text style={[s.fSize(9), s.lh(12), s.color('#fff')]}>{badge}</Text>
              </View>
            )}
          </View>
          <View
            style={[
              s.w(20),
              s.h(3),
              s.mt(2),
              s.radiusA(2),
              s.bgColor(isChosen ? '#fff' : 'transparent'),
            ]}
          />
        </Button>
      );
    })}
  </ScrollView>
);
