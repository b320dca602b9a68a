/*
 * Offers the levels of one dimension as a row of buttons. What is chosen comes in as value and
 * goes out through onChange, so the row changes only when the parent passes a new value. The
 * answer above the row depends on the last tap alone and disappears by itself, while the meanings
 * below it stay as long as the value does.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { aligned, Button, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { answers, type Dimension, meaningOf, type ScoreLevel } from './dimensions';

/** Between the margins of its card, and as wide as its longest text. */
const width = 327;
/**
 * Half of this is taken off the centre of a level to find the left edge of the answer.
 */
const bubble = 148;

/** How long the answer stands. */
const moment = 5000;

/**
 * Levels 3 and 4, and 6 and 7, lie on either side of a change of colour.
 */
const colourOf = (level: number) =>
  level < 4 ? '#F2545B' : level < 7 ? '#FF9626' : palette.accent;

/** What the app says to a level, above that level. */
function Answer({ level }: { level: number }) {
  // The half step leads to the middle of a level instead of its left edge. With eleven levels,
  // level 1 gives 1.5 * 327 / 11, about 44.6.
  const middle = ((level + 0.5) * width) / answers.length;
  // Held between 0 and 327 - 148 = 179. For level 1, 44.6 - 74 is negative, so the left edge is 0,
  // and the arrow moves to 44.6 - 0 - 5 = 39.6 within the bubble to stay under the level's centre.
  const left = Math.min(Math.max(middle - bubble / 2, 0), width - bubble);
  const colour = colourOf(level);
  return (
    <View
      pointerEvents="none"
      style={[s.upa, s.left(left), s.bottom(46), s.w(bubble), s.zindex(9)]}
    >
      <View style={[s.h(32), s.radiusA(8), s.uac, s.ujc, s.bgColor(colour)]}>
        <Text style={[s.fSize(13), s.lh(18), s.color('#fff')]}>{answers[level]}</Text>
      </View>
      <View
        style={[
          s.upa,
          s.left(middle - left - 5),
          s.bottom(-4),
          s.w(10),
          s.h(10),
          s.bgColor(colour),
          { transform: [{ rotate: '45deg' }], zIndex: -1 },
        ]}
      />
    </View>
  );
}

interface Props {
  of: Dimension;
  value: ScoreLevel;
  onChange: (level: number) => void;
}

/** Eleven levels from 0 on, side by side, and what the chosen one means. */
export function Levels({ of, value, onChange }: Props) {
  // Wrapped in an object so that each tap counts as a change, even on the level tapped before.
  const [tapped, setTapped] = useState<{ level: number }>();
  useEffect(() => {
    if (!tapped) return;
    const ending = setTimeout(() => setTapped(undefined), moment);
    // Without this, a timer from an earlier tap would end the answer to a later one.
    return () => clearTimeout(ending);
  }, [tapped]);
  return (
    <View style={s.pt(8)}>
      <Text style={[s.fSize(14), s.lh(20), s.fWeight('500'), s.color(palette.ink)]}>
        {of.name}
        {'  '}
        <Text style={[s.fSize(11), s.fWeight('400'), s.color(palette.muted)]}>{of.hint}</Text>
      </Text>
      <View style={s.mt(8)}>
        {tapped && <Answer level={tapped.level} />}
        <View
          role="radiogroup"
          accessibilityLabel={of.name}
          style={[s.udr, s.radiusA(6), s.uof, { gap: 1 }]}
        >
          {answers.map((answer, level) => {
            // An unset value fills nothing. Without the first test, 0 <= '' would be true and fill
            // level 0.
            const on = value !== '' && level <= value;
            return (
              <Button
                key={answer}
                role="radio"
                aria-checked={level === value}
                accessibilityLabel={`${of.name}${level}分`}
                onPress={() => {
                  // The bubble is set here and not derived from value, so it answers taps only.
                  setTapped({ level });
                  onChange(level);
                }}
                style={[s.uf1, s.h(40), s.uac, s.ujc, s.bgColor(on ? '#E0F5F4' : palette.chip)]}
              >
                <Text style={[s.fSize(14), s.color(on ? palette.accent : palette.muted), aligned]}>
                  {level}
                </Text>
              </Button>
            );
          })}
        </View>
      </View>
      {/* Has its place from the start: what is tapped next doesn't move. */}
      <View style={[s.udr, s.uWrap, s.mt(8), s.minh(23), { gap: 8 }]}>
        {meaningOf(of, value).map(meaning => (
          <View key={meaning} style={[s.plr(8), s.ptb(3), s.radiusA(4), s.bgColor('#E0F5F4')]}>
            <Text style={[s.fSize(12), s.lh(17), s.color(palette.accent)]}>{meaning}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}
