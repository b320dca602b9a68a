import { View } from 'react-native';
import { openAcademy } from '../business/menus/academy';
import { MenuIcon } from '../business/menus/MenuIcon';
import { tiles } from '../business/menus/zones';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { menuSections } from '../core/CommonUtils';
import { Button } from '../core/controls/Button';
import { Text } from '../core/controls/Text';
import { NavigationService } from '../core/NavigationService';
import { palette } from '../core/palette';
import { ShownError } from '../core/ShownError';
import { session } from '../core/store';

function open({ isAllowed, target }: (typeof tiles)[number]) {
  if (!session().ssoLoginToken) return NavigationService.open('Login');
  if (!isAllowed(menuSections())) throw new ShownError('暂无权限');
  if (!target) return openAcademy('zones');
  return NavigationService.open(target.route, target.params);
}

/**
 * The zones and other entries of the purchase tab, four per row.
 * @deprecated Use `NavigatRegNew`.
 */
export const NavigatReg = () => (
  <View style={[s.udr, s.uWrap, s.ptb(8)]}>
    {tiles.map(tile => (
      <Button key={tile.name} onPress={() => open(tile)} style={[s.wRatio(25), s.uac, s.ptb(8)]}>
        <MenuIcon menuCode={tile.icon} size={50} />
        <Text numberOfLines={1} style={[s.mt(6), s.fSize(14), s.color(palette.ink)]}>
          {tile.name}
        </Text>
      </Button>
    ))}
  </View>
);
