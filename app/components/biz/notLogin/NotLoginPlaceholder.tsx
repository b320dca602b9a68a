import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { Image } from '../../../core/controls/Image';
import { Text } from '../../../core/controls/Text';
import closedShop from './notLoginBG.png';

const round = [s.h(44), s.minw(160), s.mt(12), s.radiusA(22), s.uac, s.ujc];

interface Props {
  /** "去登录" */
  onPress?: () => unknown;
  /** "申请入驻" */
  onPress1?: () => unknown;
}

/** Fills a page that only shows something to those who are signed in. */
export const NotLoginPlaceholder = ({ onPress, onPress1 }: Props) => (
  <View style={[s.uf1, s.uac, s.ujc, s.bgColor('#fff')]}>
    <Image source={closedShop} style={[s.w(250), s.h(149)]} />
    <Text style={[s.mt(16), s.mb(20), s.fSize(14), s.color('#86909C')]}>暂无权限，请先登录</Text>
    <Button onPress={onPress1} style={[round, s.ba(1), s.bdColor('#00AAA6')]}>
      <Text style={[s.fSize(16), s.color('#00AAA6')]}>申请入驻</Text>
    </Button>
    <Button onPress={onPress} style={[round, s.bgColor('#00AAA6')]}>
      <Text style={[s.fSize(16), s.color('#fff')]}>去登录</Text>
    </Button>
  </View>
);
