import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';

interface Props {
  /** Number of dashes. */
  len: number;
  isColumn?: boolean;
  width?: number;
  /** Only used without a width. */
  height?: number;
  backgroundColor?: string;
  itemStyle?: StyleProp<ViewStyle>;
}

export function DashSecondLine(props: Props) {
  const { len, isColumn, width, height, backgroundColor, itemStyle } = props;
  const size = width === undefined ? { height } : { width };
  const dash = isColumn ? s.w_(1) : s.h_(1);
  const gap = isColumn ? s.mb_(2) : s.mr_(2);
  return (
    <View aria-hidden style={[isColumn ? s.udc : s.udr, size]}>
      {Array.from({ length: len }, (_, index) => (
        <View
          key={index}
          style={[s.uf1, dash, index < len - 1 && gap, { backgroundColor }, itemStyle]}
        />
      ))}
    </View>
  );
}
