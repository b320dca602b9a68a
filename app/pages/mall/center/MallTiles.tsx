import { useState } from 'react';
import { View } from 'react-native';
import type { MallShopAccount } from '../../../api';
import type { MallAccountStatus } from '../../../api/records/mall';
import { MenuIcon } from '../../../business/menus/MenuIcon';
import {
  Button,
  Card,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { settings } from '../../../core/settings';
import { getOtherMenu, getShopMenu, type MallTile } from './menu';
import { chooseRecycling } from './recycling';

interface Props {
  shop?: MallShopAccount;
  status?: MallAccountStatus;
}

const isOffered = ({ actionType }: MallTile) => actionType === 'url' || !!settings.mallRecycling;

/** Links to the mall's pages for shops, four in a row. */
export function MallTiles({ shop, status }: Props) {
  const [groups] = useState(getShopMenu);

  function open({ title, actionType, actionPath }: MallTile) {
    if (actionType === 'alert') return chooseRecycling(shop);
    const pages: Record<string, string> = {
      店铺信息管理: shop ? `${actionPath}&shopId=${shop.id}` : actionPath,
      绑定银行卡: getOtherMenu('BankCardList', status?.businessType).actionPath,
    };
    return NavigationService.navigate('O2OWebview', { uri: pages[title] ?? actionPath, title });
  }

  return groups.map(({ name, template }) => (
    <Card key={name} title={name}>
      <View style={[s.udr, s.uWrap]}>
        {template.filter(isOffered).map(tile => (
          <Button
            key={tile.title}
            onPress={() => open(tile)}
            style={[s.wRatio(25), s.uac, s.ptb(8)]}
          >
            <MenuIcon menuCode={tile.Icon} size={40} />
            <Text numberOfLines={1} style={[s.mt(6), s.fSize(12), s.lh(18), s.color(palette.ink)]}>
              {tile.title}
            </Text>
          </Button>
        ))}
      </View>
    </Card>
  ));
}
