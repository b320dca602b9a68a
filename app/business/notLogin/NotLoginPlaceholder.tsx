import { View } from 'react-native';
import { Pill } from '../../components/screen/Pill';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import closedShop from './notLoginBG.png';

const buttonStyle = [s.minw(160), s.mt(12)];

interface Props {
  /** "去登录" */
  onPress?: () => unknown;
  /** "申请入驻" */
  onPress1?: () => unknown;
}

/** Fills a page whose content needs a login. */
export const NotLoginPlaceholder = ({ onPress, onPress1 }: Props) => (
  <View style={[s.uf1, s.uac, s.ujc, s.bgColor('#fff')]}>
    <Image source={closedShop} style={[s.w(250), s.h(149)]} />
    <Text style={[s.mt(16), s.mb(20), s.fSize(14), s.color(palette.muted)]}>
      暂无权限，请先登录
    </Text>
    <Pill plain label="申请入驻" onPress={onPress1} style={buttonStyle} />
    <Pill label="去登录" onPress={onPress} style={buttonStyle} />
  </View>
);
