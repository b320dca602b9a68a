import { use, useRef } from 'react';
import { ScrollView, type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { ActivityIndicator } from '../../core/kit';
import { palette } from '../../core/palette';
import { RevealContext } from '../screen/scrollToFault';

interface Props<Row> {
  rows: Row[];
  searching: boolean;
  /** The row's texts: the first one large, the others small below it. */
  lines: (row: Row) => (string | undefined)[];
  onPick: (row: Row) => unknown;
  /** Usually the panel's top. */
  style?: StyleProp<ViewStyle>;
}

/** The panel moves what is below it down instead of floating, because cards would clip it. */
export const inLayout = [{ position: 'relative', width: '100%' } as const, s.top(0), s.left_(0)];

/** A panel with suggestions, which floats below the field. */
export function SuggestPanel<Row>({ rows, searching, lines, onPick, style }: Props<Row>) {
  const panel = useRef<ViewInstance>(null);
  const reveal = use(RevealContext);
  return (
    <View
      ref={panel}
      onLayout={() => reveal(panel.current)}
      style={[
        s.upa,
        s.top(114),
        s.left_('25.87%'),
        s.wRatio(71),
        s.maxh(250),
        s.zindex(999),
        s.bgColor('#fff'),
        s.ba_(0.5),
        s.bdColor('#DDD'),
        s.radiusA(8),
        { boxShadow: '0 8px 16px rgba(0, 0, 0, .08)' },
        style,
      ]}
    >
      {searching ? (
        <View style={[s.pa(20), s.uac]}>
          <ActivityIndicator size="large" />
          <Text style={[s.mt(8), s.fSize(13), s.color('#AAA')]}>搜索中....</Text>
        </View>
      ) : rows.length ? (
        <ScrollView
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={s.ptb(4)}
        >
          {rows.map((row, index) => {
            const [name, ...otherTexts] = lines(row);
            return (
              <Button
                key={index}
                style={[s.minh(40), s.ptb(8), s.plr(16), s.ujc]}
                onPress={() => onPick(row)}
              >
                <Text style={[s.fSize(14), s.lh(20), s.color(palette.ink)]}>{name}</Text>
                {otherTexts.filter(Boolean).map(text => (
                  <Text key={text} style={[s.mt(2), s.fSize(12), s.color('#AAA')]}>
                    {text}
                  </Text>
                ))}
              </Button>
            );
          })}
        </ScrollView>
      ) : (
        <View style={[s.pa(16), s.uac]}>
          <IconSvg type="iconkongbaiyesousuo" width={80} height={80} />
          <Text style={[s.mt(8), s.fSize(13), s.color('#AAA')]}>暂无查询数据</Text>
        </View>
      )}
    </View>
  );
}
