import { createContext, isValidElement, useContext } from 'react';
import { Text as PlatformText, StyleSheet, type TextProps, type TextStyle } from 'react-native';

type Weight = TextStyle['fontWeight'];

/** The weight of the surrounding text, which nested texts inherit. */
const OuterWeight = createContext<Weight>('400');

/**
 * Phones of some makers measure a text with one font and draw it with another, which cuts off its end. This
 * doesn't happen with a named font family. Those are only normal or bold; the weight between them is a
 * family of its own.
 */
function fontOf(weight: Weight): TextStyle {
  if (weight === 'bold' || Number(weight) >= 600)
    return { fontFamily: 'sans-serif', fontWeight: 'bold' };
  const fontFamily = Number(weight) === 500 ? 'sans-serif-medium' : 'sans-serif';
  return { fontFamily, fontWeight: 'normal' };
}

/** Layouts are designed for one text size, so the font scale of the phone doesn't apply. */
export function Text({ style, children, ...props }: TextProps) {
  const outerWeight = useContext(OuterWeight);
  const { fontFamily, fontWeight } = StyleSheet.flatten(style) ?? {};
  const hasOwnFont = fontFamily && Array.isArray(style);
  const hasNestedTexts = [children].flat().some(isValidElement);
  return (
    <PlatformText
      allowFontScaling={false}
      {...props}
      style={hasOwnFont ? style : [style, fontOf(fontWeight ?? outerWeight)]}
    >
      {fontWeight && hasNestedTexts ? (
        <OuterWeight value={fontWeight}>{children}</OuterWeight>
      ) : (
        children
      )}
    </PlatformText>
  );
}
