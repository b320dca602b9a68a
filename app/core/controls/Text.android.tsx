import { createContext, isValidElement, useContext } from 'react';
import { Text as PlatformText, StyleSheet, type TextProps, type TextStyle } from 'react-native';

type Weight = TextStyle['fontWeight'];

/** A nested text is as bold as the one around it, unless it has a weight of its own. */
const Around = createContext<Weight>('400');

/**
 * Where no family is named, some makers' phones draw another font than they have measured, and cut off
 * the text's end. A named one comes normal and bold; what lies between is a family of its own.
 */
function fontOf(weight: Weight): TextStyle {
  if (weight === 'bold' || Number(weight) >= 600)
    return { fontFamily: 'sans-serif', fontWeight: 'bold' };
  const fontFamily = Number(weight) === 500 ? 'sans-serif-medium' : 'sans-serif';
  return { fontFamily, fontWeight: 'normal' };
}

/** Layouts are drawn for one text size, so the phone's font scale doesn't apply. */
export function Text({ style, children, ...props }: TextProps) {
  const around = useContext(Around);
  const { fontFamily, fontWeight } = StyleSheet.flatten(style) ?? {};
  const ownFont = fontFamily && Array.isArray(style);
  const holdsTexts = [children].flat().some(isValidElement);
  return (
    <PlatformText
      allowFontScaling={false}
      {...props}
      style={ownFont ? style : [style, fontOf(fontWeight ?? around)]}
    >
      {fontWeight && holdsTexts ? <Around value={fontWeight}>{children}</Around> : children}
    </PlatformText>
  );
}
