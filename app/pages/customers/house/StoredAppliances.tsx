import { View } from 'react-native';
import type { Appliance } from '../../../api/records/potentialUsers';
import {
  Button,
  IconSvg,
  Image,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { rowKeys } from '../../../core/frames/rowKeys';
import { categoryIcon } from '../icon';

interface Props {
  machines: Appliance[];
  onChange: (machines: Appliance[]) => unknown;
}

export const StoredAppliances = ({ machines, onChange }: Props) => (
  <View style={[s.udr, s.uWrap, s.mlr(-4)]}>
    {machines.map((machine, index) => {
      const { spartName, productAge } = machine;
      return (
        <View key={rowKeys(machines)[index]} style={[s.w_('33.3%'), s.pa(4)]}>
          <View style={[s.h(76), s.pa(8), s.radiusA(8), s.bgColor(palette.panel)]}>
            <Text numberOfLines={1} style={[s.mr(24), s.fSize(13), s.lh(18), s.color(palette.ink)]}>
              {spartName}
            </Text>
            <Text style={[s.fSize(12), s.lh(17), s.color(palette.muted)]}>
              {productAge ? `${productAge}年` : ''}
            </Text>
            <Image
              source={{ uri: categoryIcon(spartName) }}
              style={[s.upa, s.right(8), s.bottom(8), s.w(28), s.h(28)]}
            />
            <Button
              accessibilityLabel={`删除${spartName ?? ''}`}
              onPress={() => onChange(machines.filter(item => item !== machine))}
              style={[s.upa, s.right(0), s.top(0), s.w(40), s.h(40), s.uac, s.ujc]}
            >
              <IconSvg type="iconqingchu" width={16} height={16} newfill={palette.idle} />
            </Button>
          </View>
        </View>
      );
    })}
  </View>
);
