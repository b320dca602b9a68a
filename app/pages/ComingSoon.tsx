import { View } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Text } from '../core/controls/Text';

/** Stands in for a page that other pages already lead to. */
export default function ComingSoon() {
  return (
    <View style={[s.uf1, s.uac, s.ujc, s.pa(24)]}>
      <Text style={[s.fSize(16), s.fWeight('600'), s.color('#1D2129')]}>此功能尚未开放</Text>
      <Text style={[s.mt(8), s.fSize(13), s.color('#86909C')]}>
        页面正在建设中，请先使用其他功能
      </Text>
    </View>
  );
}
