import { Dimensions, Platform, StyleSheet, type TextStyle } from 'react-native';
import { type Shadow, shadow } from './shadow';

const DESIGN_WIDTH = 375;
/** The maximum width of the app in a wide browser window. */
const MAX_WIDTH = 480;

const window = Dimensions.get('window');
const winw = Platform.OS === 'web' ? Math.min(window.width, MAX_WIDTH) : window.width;
const winh = window.height;
const scaledSize = (size: number) => (size * winw) / DESIGN_WIDTH;

/** Pages use the same few styles thousands of times. If more are cached than this, the cache is cleared. */
const MAX_CACHED = 1000;

function withCache<V, R extends object>(make: (value: V) => R): (value: V) => Readonly<R> {
  const records = new Map<V, Readonly<R>>();
  return value => {
    let record = records.get(value);
    if (!record) {
      if (records.size >= MAX_CACHED) records.clear();
      // On the web, registered styles become class names instead of inline styles.
      record = Object.freeze(StyleSheet.create({ made: make(value) as object }).made as R);
      records.set(value, record);
    }
    return record;
  };
}

const styleOf = <K extends string, V>(keys: K[], value: V) =>
  Object.fromEntries(keys.map(key => [key, value])) as Record<K, V>;

/** Points of the design, scaled to the width of the window. */
const scaled = <K extends keyof TextStyle>(...keys: K[]) =>
  withCache((value: number) => styleOf(keys, scaledSize(value)));

/** The value as it is: points, or a text such as "25%". */
const plain = <K extends keyof TextStyle>(...keys: K[]) =>
  withCache((value: NonNullable<TextStyle[K]>) => styleOf(keys, value));

const percent = <K extends keyof TextStyle>(key: K) =>
  withCache((value: number) => styleOf([key], `${value}%` as const));

const shaded = <K extends Exclude<keyof Shadow, 'shadowOffset'>>(key: K) =>
  withCache((value: NonNullable<Shadow[K]>) => shadow(styleOf([key], value)));

const offsets = withCache((size: `${number} ${number}`) => {
  const [width = 0, height = 0] = size.split(' ').map(Number);
  return shadow({ shadowOffset: { width: scaledSize(width), height: scaledSize(height) } });
});

const fixed = StyleSheet.create({
  h100: { height: '100%' },
  w100: { width: '100%' },
  uWrap: { flexWrap: 'wrap' },
  uNoWrap: { flexWrap: 'nowrap' },
  udr: { flexDirection: 'row' },
  udrr: { flexDirection: 'row-reverse' },
  udc: { flexDirection: 'column' },
  udcr: { flexDirection: 'column-reverse' },
  uf1: { flex: 1 },
  uas: { alignItems: 'flex-start' },
  uac: { alignItems: 'center' },
  uae: { alignItems: 'flex-end' },
  ujs: { justifyContent: 'flex-start' },
  ujc: { justifyContent: 'center' },
  uje: { justifyContent: 'flex-end' },
  uja: { justifyContent: 'space-around' },
  ujb: { justifyContent: 'space-between' },
  uSelfAuto: { alignSelf: 'auto' },
  uSelfStart: { alignSelf: 'flex-start' },
  uSelfEnd: { alignSelf: 'flex-end' },
  uSelfCenter: { alignSelf: 'center' },
  uSelfStretch: { alignSelf: 'stretch' },
  upa: { position: 'absolute' },
  upr: { position: 'relative' },
  uof: { overflow: 'hidden' },
  utxc: { textAlign: 'center' },
  utxr: { textAlign: 'right' },
  utxl: { textAlign: 'left' },
  utxvt: { textAlignVertical: 'top' },
  utxdu: { textDecorationLine: 'underline' },
  utxdt: { textDecorationLine: 'line-through' },
  utxdut: { textDecorationLine: 'underline line-through' },
});

/**
 * The styles of the app: short functions whose results are combined in a list. Sizes are points of a design
 * that is 375 wide. Names with a trailing underscore take unscaled values.
 */
export const AtomicStyles = Object.freeze({
  ...fixed,
  winw,
  winh,

  h: scaled('height'),
  h_: plain('height'),
  minh: scaled('minHeight'),
  minh_: plain('minHeight'),
  maxh: scaled('maxHeight'),
  maxh_: plain('maxHeight'),
  w: scaled('width'),
  w_: plain('width'),
  minw: scaled('minWidth'),
  maxw: scaled('maxWidth'),
  wRatio: percent('width'),
  hRatio: percent('height'),

  pt: scaled('paddingTop'),
  pt_: plain('paddingTop'),
  pb: scaled('paddingBottom'),
  pb_: plain('paddingBottom'),
  pr: scaled('paddingRight'),
  pl: scaled('paddingLeft'),
  ptb: scaled('paddingTop', 'paddingBottom'),
  ptb_: plain('paddingTop', 'paddingBottom'),
  plr: scaled('paddingLeft', 'paddingRight'),
  plr_: plain('paddingLeft', 'paddingRight'),
  pa: scaled('padding'),

  mt: scaled('marginTop'),
  mt_: plain('marginTop'),
  mb: scaled('marginBottom'),
  mb_: plain('marginBottom'),
  ml: scaled('marginLeft'),
  ml_: plain('marginLeft'),
  mr: scaled('marginRight'),
  mr_: plain('marginRight'),
  mlr: scaled('marginLeft', 'marginRight'),
  mtb: scaled('marginTop', 'marginBottom'),
  ma: scaled('margin'),

  bt: plain('borderTopWidth'),
  bb: plain('borderBottomWidth'),
  bl: plain('borderLeftWidth'),
  br: plain('borderRightWidth'),
  blr: plain('borderLeftWidth', 'borderRightWidth'),
  btb: plain('borderTopWidth', 'borderBottomWidth'),
  ba: plain('borderWidth'),
  ba_: plain('borderWidth'),

  radiusA: scaled('borderRadius'),
  radiusA_: plain('borderRadius'),
  radiusTL: scaled('borderTopLeftRadius'),
  radiusTR: scaled('borderTopRightRadius'),
  radiusBL: scaled('borderBottomLeftRadius'),
  radiusBR: scaled('borderBottomRightRadius'),

  top: scaled('top'),
  top_: plain('top'),
  bottom: scaled('bottom'),
  bottom_: plain('bottom'),
  left: scaled('left'),
  left_: plain('left'),
  right: scaled('right'),
  right_: plain('right'),

  fSize: scaled('fontSize'),
  lh: scaled('lineHeight'),
  lh_: plain('lineHeight'),
  fWeight: plain('fontWeight'),

  shadowOffset: (width: number, height: number) => offsets(`${width} ${height}`),
  shadowColor: shaded('shadowColor'),
  shadowOpacity: shaded('shadowOpacity'),
  shadowRadius: shaded('shadowRadius'),
  elevation: plain('elevation'),

  color: plain('color'),
  bgColor: plain('backgroundColor'),
  bdColor: plain('borderColor'),
  opacity: plain('opacity'),
  zindex: plain('zIndex'),
  uf: plain('flex'),
});
