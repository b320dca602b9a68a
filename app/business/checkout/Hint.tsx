import type { StyleProp, ViewStyle } from 'react-native';
import { HelpIcon } from '../../components/screen/HelpIcon';
import { showSheet } from '../../core/popups/Sheet';

const title = '物流费用规则';
const rule = '起运量标准：单电视商家5台，白电及全品类商家3立方米';

/** Explains from which quantity an order is delivered. */
export const Hint = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <HelpIcon
    type="iconwenti1"
    label={title}
    iconStyle={style}
    onPress={() => showSheet(title, rule)}
  />
);
