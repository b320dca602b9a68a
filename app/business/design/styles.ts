import type { DimensionValue, TextStyle } from 'react-native';
import { getIntFilterPX } from '../../core/CommonUtils';
import type { DesignBlock } from './types';

/** What designers may style, fit for boxes, pictures and texts alike. */
interface Styled {
  color?: string;
  backgroundColor?: string;
  textAlign?: TextStyle['textAlign'];
  borderColor?: string;
  fontSize?: number;
  lineHeight?: number;
  borderRadius?: number;
  borderBottomWidth?: number;
  marginTop?: DimensionValue;
  marginBottom?: DimensionValue;
  marginLeft?: DimensionValue;
  marginRight?: DimensionValue;
  height?: DimensionValue;
  width?: DimensionValue;
  paddingLeft?: DimensionValue;
  paddingRight?: DimensionValue;
  flex?: number;
}

/** The designer's words, and ours. */
const words: Record<string, keyof Styled> = {
  color: 'color',
  backgroundColor: 'backgroundColor',
  textAlign: 'textAlign',
  borderBottomColor: 'borderColor',
  fontSize: 'fontSize',
  lineHeight: 'lineHeight',
  borderRadius: 'borderRadius',
  borderBottomWidth: 'borderBottomWidth',
  marginTop: 'marginTop',
  marginBottom: 'marginBottom',
  marginLeft: 'marginLeft',
  marginRight: 'marginRight',
  height: 'height',
  width: 'width',
  paddingLeft: 'paddingLeft',
  paddingRight: 'paddingRight',
};
const texts = new Set(['color', 'backgroundColor', 'textAlign', 'borderBottomColor']);

/** Phones refuse to draw a length that is neither points nor a share. */
const usable = (key: string, value: unknown) =>
  texts.has(key) || typeof value === 'number' || /^(\d+(\.\d+)?%|auto)$/.test(String(value));

/** The styles of some of a block's groups, the later over the earlier; free space without any. */
export function getStyles(block: DesignBlock, names: string[]): Styled[] {
  const entries = names.flatMap(
    name => block.style?.find(group => group.key === name)?.items ?? [],
  );
  const styles = entries.flatMap(({ key, value }) => {
    const word = Object.hasOwn(words, key) ? words[key] : undefined;
    const given = getIntFilterPX(value);
    return word && usable(key, given) ? [{ [word]: given } as Styled] : [];
  });
  return styles.length ? styles : [{ flex: 1 }];
}

/** The first value that the groups have for one word. */
export const firstStyle = <Key extends keyof Styled>(styles: Styled[], key: Key) =>
  styles.find(style => style[key] !== undefined)?.[key];
