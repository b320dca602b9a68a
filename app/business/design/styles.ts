import type { DimensionValue, TextStyle } from 'react-native';
import { getIntFilterPX } from '../../core/CommonUtils';
import type { DesignBlock } from './types';

/** The styles that designers can set. They suit boxes, pictures and texts alike. */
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
  flexGrow?: number;
}

/** Our style names by those of the design. */
const styleNames: Record<string, keyof Styled> = {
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
const textValues = new Set(['color', 'backgroundColor', 'textAlign', 'borderBottomColor']);

/** Phones can only draw lengths in points or percent, and "auto". */
const isUsable = (key: string, value: unknown) =>
  textValues.has(key) || typeof value === 'number' || /^(\d+(\.\d+)?%|auto)$/.test(String(value));

/**
 * The styles of some of a block's groups. Later groups override earlier ones. Without any style the
 * block fills the free space.
 */
export function getStyles(block: DesignBlock, names: string[]): Styled[] {
  const entries = names.flatMap(
    name => block.style?.find(group => group.key === name)?.items ?? [],
  );
  const styles = entries.flatMap(({ key, value }) => {
    const styleName = Object.hasOwn(styleNames, key) ? styleNames[key] : undefined;
    const parsed = getIntFilterPX(value);
    return styleName && isUsable(key, parsed) ? [{ [styleName]: parsed } as Styled] : [];
  });
  return styles.length ? styles : [{ flexGrow: 1 }];
}

/** The first value that the styles have for a key. */
export const firstStyle = <Key extends keyof Styled>(styles: Styled[], key: Key) =>
  styles.find(style => style[key] !== undefined)?.[key];
