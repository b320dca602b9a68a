/*
 * Draws a row of levels for one dimension of a product's rating. The chosen value belongs to the
 * parent: a tap reports the level through onChange, and the fill and the descriptions follow once
 * the new value comes back. The bubble is separate, local state, set by the same tap and cleared
 * by a timer, so a stored score doesn't bring up a bubble.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Button, palette, AtomicStyles as s, Text, tabularDigits } from '../../../ComponentLibrary';
import { type Dimension, meaningOf, reactions, type ScoreLevel } from './dimensions';

/** Inner width of the card, and width of a bubble with the longest text. */
const width = 327;
/**
 * Must stay below the row's width, or the clamping in Reaction has no valid range.
 */
const bubbleWidth = 148;

/** Milliseconds. */
const bubbleDuration = 5000;

/**
 * Three bands: 0 to 3, 4 to 6, and 7 upwards.
 */
const colourOf = (level: number) =>
  level < 4 ? '#F2545B' : level < 7 ? '#FF9626' : palette.accent;

/** Bubble with the app's reaction, above the chosen level. */
function Reaction({ level }: { level: number }) {
  // Centre of the level's cell, the cells being equally wide. With 11 levels in 327, level 5 gives
  // 5.5 * 327 / 11 = 163.5.
  const middle = ((level + 0.5) * width) / reactions.length;
  // Centres the bubble on the cell but keeps it within the row. Level 5 gives 163.5 - 74 = 89.5.
  // Level 10 has its centre near 312, which would give 238, so it is held at 327 - 148 = 179. The
  // arrow is placed from the unclamped centre and still points at the cell.
  const left = Math.min(Math.max(middle - bubbleWidth / 2, 0), width - bubbleWidth);
  const colour = colourOf(level);
  return (
    <View
      pointerEvents="none"
      style={[s.upa, s.left(left), s.bottom(46), s.w(bubbleWidth), s.zindex(9)]}
    >
      <View style={[s.h(32), s.radiusA(8), s.uac, s.ujc, s.bgColor(colour)]}>
        <Text style={[s.fSize(13), s.lh(18), s.color('#fff')]}>{reactions[level]}</Text>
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
  dimension: Dimension;
  value: ScoreLevel;
  onChange: (level: number) => void;
}

/** Lets the user choose a level from 0 to 10, and describes it. */
export function LevelPicker({ dimension, value, onChange }: Props) {
  // An object and not a bare number: tapping the same level again makes a new object, so the
  // effect runs again and the bubble gets its full time.
  const [tapped, setTapped] = useState<{ level: number }>();
  useEffect(() => {
    if (!tapped) return;
    const timer = setTimeout(() => setTapped(undefined), bubbleDuration);
    // Stops the former timer on a new tap, which would otherwise hide the new bubble too early,
    // and on unmounting.
    return () => clearTimeout(timer);
  }, [tapped]);
  return (
    <View style={s.pt(8)}>
      <Text style={[s.fSize(14), s.lh(20), s.fWeight('500'), s.color(palette.ink)]}>
        {dimension.name}
        {'  '}
        <Text style={[s.fSize(11), s.fWeight('400'), s.color(palette.muted)]}>
          {dimension.hint}
        </Text>
      </Text>
      <View style={s.mt(8)}>
        {tapped && <Reaction level={tapped.level} />}
        <View
          role="radiogroup"
          accessibilityLabel={dimension.name}
          style={[s.udr, s.radiusA(6), s.uof, { gap: 1 }]}
        >
          {reactions.map((reaction, level) => {
            // The empty string needs its own test, because a comparison turns it into 0 and level
            // 0 would look chosen. A value of 3 fills levels 0 to 3, though only 3 is marked as
            // checked.
            const isFilled = value !== '' && level <= value;
            return (
              <Button
                key={reaction}
                role="radio"
                aria-checked={level === value}
                accessibilityLabel={`${dimension.name}${level}分`}
                onPress={() => {
                  setTapped({ level });
                  onChange(level);
                }}
                style={[
                  s.uf1,
                  s.h(40),
                  s.uac,
                  s.ujc,
                  s.bgColor(isFilled ? '#E0F5F4' : palette.chip),
                ]}
              >
                <Text
                  style={[
                    s.fSize(14),
                    s.color(isFilled ? palette.accent : palette.muted),
                    tabularDigits,
                  ]}
                >
                  {level}
                </Text>
              </Button>
            );
          })}
        </View>
      </View>
      {/* Its space is reserved, so that nothing below moves when it appears. */}
      <View style={[s.udr, s.uWrap, s.mt(8), s.minh(23), { gap: 8 }]}>
        {meaningOf(dimension, value).map(meaning => (
          <View key={meaning} style={[s.plr(8), s.ptb(3), s.radiusA(4), s.bgColor('#E0F5F4')]}>
            <Text style={[s.fSize(12), s.lh(17), s.color(palette.accent)]}>{meaning}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}
