import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Text } from '../core/controls/Text';
import { palette } from '../core/palette';

const filler = 'qzmrtkvxhdwplbnjcfgysaeouiqhwnrbtkzxpvmdlcjfgyaseuoixrtkqh';

/**
 * A placeholder for an analysis that doesn't exist yet.
 * @deprecated Use `Overview`.
 */
export const BusinessAnalysis = () => (
  <View style={[s.h(350), s.pa(16), s.ba(1), s.bdColor(palette.line)]}>
    <View style={[s.pa(12), s.radiusA(10), s.bgColor('#fff')]}>
      <Text style={[s.fSize(16), s.fWeight('700'), s.color('#333')]}>经营分析</Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={s.mt(8)}>
        <Text style={[s.fSize(13), s.color('#777')]}>{filler}</Text>
      </ScrollView>
    </View>
  </View>
);
