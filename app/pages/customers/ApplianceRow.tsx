import { View } from 'react-native';
import { type Fact, Facts, Image, palette, AtomicStyles as s, Text } from '../../ComponentLibrary';

interface Props {
  name?: string;
  /** URL of the category's picture. */
  icon: string;
  rows: Fact[];
}

/** An appliance that a customer has or may buy. */
export const ApplianceRow = ({ name, icon, rows }: Props) => (
  <View style={[s.udr, s.uac, s.mt(8), s.pa(10), s.radiusA(8), s.bgColor(palette.panel)]}>
    <View style={s.uf1}>
      {!!name && (
        <Text style={[s.fSize(14), s.lh(20), s.fWeight('500'), s.color(palette.ink)]}>{name}</Text>
      )}
      <Facts small rows={rows} />
    </View>
    <Image source={{ uri: icon }} style={[s.w(36), s.h(36), s.ml(10), s.radiusA(6)]} />
  </View>
);

/** Replaces missing values, which still have to be entered. */
export const notEntered = { fallback: '待录入' };
