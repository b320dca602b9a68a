import { PixelRatio, StyleSheet, type ViewStyle } from 'react-native';
import { AtomicStyles } from './AtomicStyles';
import { isWeb } from './PlatformFlags';
import { getTheme, type Theme } from './theme';

const { winw, winh } = AtomicStyles;
const designWidth = 375;

export const getWindowWidth = () => winw;
export const getWindowHeight = () => winh;
export const getBaseWindowWidth = () => designWidth;
export const getBaseWindowHeight = () => 812;
export const getScale = () => winw / designWidth;
export const scaleFactor = designWidth;
export const getScaleFactor = () => scaleFactor;

type Value = number | string;
type Styles = Record<string, unknown>;

/** Whether a value can't be scaled: "50%", an animated value, nothing. */
const isText = (value: unknown) =>
  typeof value !== 'number' && (typeof value !== 'string' || Number.isNaN(Number(value)));

/**
 * Converts a size of the design to points of this window. Sizes between 0 and 1 become a thin line, and
 * `Number.MAX_SAFE_INTEGER` the height of the window.
 */
export function toRem<V extends Value>(value: V): V | number {
  const size = Number(value);
  if (isText(value)) return value;
  if (size === Number.MAX_SAFE_INTEGER) return winh;
  if (size > 0 && size < 1) return (PixelRatio.get() === 3 ? 2 : 1) / PixelRatio.get();
  return Math.round((winw * size) / scaleFactor);
}

export const toIntRem = <V extends Value>(value: V) =>
  isText(value) ? value : toRem(Math.ceil(Number(value)));

export const toPixel = (text: string) => Number.parseFloat(text);

/** The width of a border in physical pixels. */
export function toRemBorder<V extends Value>(value: V): V | number {
  if (isWeb) return Number(value) * StyleSheet.hairlineWidth;
  return isText(value) ? value : Number(value) / PixelRatio.get();
}

const sides = ['', 'Top', 'Right', 'Bottom', 'Left'];
const spaces = [...sides, 'Horizontal', 'Vertical'];
const scaled = [
  ...['textShadowRadius', 'shadowRadius', 'fontSize', 'lineHeight'],
  ...['', 'TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'].map(
    corner => `border${corner}Radius`,
  ),
  ...['maxHeight', 'minHeight', 'height', 'maxWidth', 'minWidth', 'width'],
  ...['bottom', 'left', 'right', 'top'],
  ...spaces.flatMap(side => [`margin${side}`, `padding${side}`]),
];

export const RemScaleTable: Record<string, typeof toRem> = Object.fromEntries([
  ...scaled.map(property => [property, toRem]),
  ...sides.map(side => [`border${side}Width`, toRemBorder]),
]);

/** Colours, flex, transforms and the like stay as they are. */
export const scaleStyleProp = (property: string, value: unknown) =>
  Object.hasOwn(RemScaleTable, property) ? RemScaleTable[property]?.(value as Value) : value;

/** Adds the styles of `extra` to those of `base`, which win if both have the same name. */
export function conversion(base: Styles, extra: Styles): Styles {
  const merged = { ...base };
  for (const [name, style] of Object.entries(extra)) {
    const flat = StyleSheet.flatten(style as ViewStyle);
    if (flat) merged[name] = { ...flat, ...StyleSheet.flatten(base[name] as ViewStyle) };
    else delete merged[name];
  }
  return merged;
}

/** Scales all sizes in an object of styles, on all levels. */
export function createStyles<S extends object>(styles: S, extra?: Styles): S {
  const start = extra ? conversion(styles as Styles, extra) : styles;
  const entries = Object.entries(start).map(([key, value]) => [
    key,
    value instanceof Object && Object.keys(value).length
      ? createStyles(value)
      : scaleStyleProp(key, value),
  ]);
  return (
    Array.isArray(start) ? entries.map(([, value]) => value) : Object.fromEntries(entries)
  ) as S;
}

export const createStylesWithTheme = <R>(
  make: (theme: Theme, create: typeof createStyles) => R,
  theme = getTheme(),
): R => make(theme, createStyles);

const lineColour = getTheme().colors.border;

export function getBorderStyle(
  side: string | string[] = 'bottom',
  borderColor = lineColour,
  width = 1,
): ViewStyle {
  const widths = [side]
    .flat()
    .map(side => [`border${side.charAt(0).toUpperCase()}${side.slice(1)}Width`, width]);
  return { borderStyle: 'solid', borderColor, ...Object.fromEntries(widths) };
}

export const fixStyleArr = <S>(style: S | S[]): S[] => (Array.isArray(style) ? style : [style]);
