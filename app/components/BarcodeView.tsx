import JsBarcode from 'jsbarcode';
import { useMemo } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Drawing } from '../core/controls/Drawing';
import { Text } from '../core/controls/Text';

interface Props {
  value: string;
  /** Default: CODE128, which encodes letters and digits. */
  format?: string;
  /** The width of the narrowest bar. */
  width?: number;
  height?: number;
  margin?: number;
  fontSize?: number;
}

/** The code as "1" for bars and "0" for spaces. Empty if the text can't be encoded. */
function modulesOf(text: string, format: string): string {
  const code: { encodings?: { data: string }[] } = {};
  try {
    JsBarcode(code, text, { format });
  } catch {
    return '';
  }
  return code.encodings?.[0]?.data ?? '';
}

/** One path for all bars: each run of "1" is a bar. */
const barsOf = (modules: string, width: number, height: number) =>
  Array.from(modules.matchAll(/1+/g), ({ index, 0: run }) => {
    const barWidth = run.length * width;
    return `M${index * width} 0h${barWidth}v${height}h${-barWidth}Z`;
  }).join('');

export function BarcodeView(props: Props) {
  const { value, format = 'CODE128', width = 1, height = 50, margin = 10, fontSize = 20 } = props;
  const modules = useMemo(() => (value ? modulesOf(value, format) : ''), [value, format]);
  if (!modules) return null;
  const length = modules.length * width;
  return (
    <View accessibilityLabel={value} style={[s.bgColor('#fff'), s.uac, { padding: margin }]}>
      <Drawing
        box={`0 0 ${length} ${height}`}
        width={length}
        height={height}
        paths={[{ d: barsOf(modules, width, height), fill: '#000' }]}
      />
      <Text style={[s.color('#000'), { fontSize }]}>{value}</Text>
    </View>
  );
}
