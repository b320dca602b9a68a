import type { StyleProp, ViewStyle } from 'react-native';
import { badgesOf } from '../../components/screen/badges';
import { copyText } from '../../components/screen/copyText';
import { BadgeTag } from '../../components/screen/ProductRow';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  name: string;
  productLabel?: string;
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/**
 * A product's badges and its model; a long press copies the model. It gets a line of its own if
 * there isn't enough space, because people look for it.
 */
export const ModelName = ({ name, productLabel, onPress, style }: Props) => (
  <Button
    onPress={onPress}
    onLongPress={() => copyText(name, '型号已复制')}
    style={[s.udr, s.uac, s.uWrap, style]}
  >
    {badgesOf(productLabel, ['免运费', '翎澈']).map(badge => (
      <BadgeTag key={badge} badge={badge} />
    ))}
    <Text
      numberOfLines={1}
      style={[{ maxWidth: '100%' }, s.fSize(15), s.lh(21), s.fWeight('600'), s.color(palette.ink)]}
    >
      {name}
    </Text>
  </Button>
);
