import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button, IconSvg, Text } from '../../core/controls';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';

/** Looks like a text field, but opens the search page. */
export const SearchBar = ({ keyword = '请输入关键字' }: { keyword?: string }) => (
  <Button
    accessibilityLabel={`搜索，${keyword}`}
    onPress={() => NavigationService.navigate('Search')}
    style={[s.uf1, s.h(34), s.pl(12), s.pr(3), s.udr, s.uac, s.radiusA(17), s.bgColor('#fff')]}
  >
    <IconSvg type="iconsousuo2" width={16} height={16} />
    <Text numberOfLines={1} style={[s.uf1, s.mlr(6), s.fSize(14), s.color(palette.muted)]}>
      {keyword}
    </Text>
    <View style={[s.h(28), s.plr(14), s.radiusA(14), s.ujc, s.bgColor(palette.accent)]}>
      <Text style={[s.fSize(13), s.color('#fff')]}>搜索</Text>
    </View>
  </Button>
);
