/*
 * Draws the whole icon set as a wrapping grid, each icon above its name on one line.
 */
import { View } from 'react-native';
import { IconSvg, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { iconNames } from '../../../core/icons';

/**
 * Names ending in either suffix get a grey tile, since a white shape would vanish on the white
 * sheet.
 */
const onDark = /_white$|Danchuangguanbi$/;

export const Icons = () => (
  <View style={[s.udr, s.uWrap, s.bgColor('#fff')]}>
    {iconNames.map(name => (
      <View key={name} style={[s.wRatio(25), s.h(76), s.uac, s.ujc]}>
        <View style={[s.pa(4), onDark.test(name) && s.bgColor('#999')]}>
          <IconSvg type={name} width={32} height={32} />
        </View>
        <Text numberOfLines={1} style={[s.mt(4), s.fSize(9), s.color(palette.muted)]}>
          {name}
        </Text>
      </View>
    ))}
  </View>
);
