import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { type MallShopAccount, mall, ShopMallSession } from '../../api';
import type { Id } from '../../api/records/common';
import {
  Badge,
  Button,
  choose,
  enterShop,
  IconSvg,
  joined,
  loadMallStatus,
  NavigationService,
  Page,
  palette,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { isSameKey } from '../../core/CommonUtils';
import { showFailure } from '../../core/controls/Button';
import { useAnswer } from '../../core/frames/useAnswer';
import { useLatest } from '../../core/frames/useLatest';
import { useStoreState } from '../../core/store';
import { MallTiles } from './center/MallTiles';
import { useShopAnswer } from './center/useShopAnswer';
import { Wallet } from './center/Wallet';

const Bell = ({ count }: { count?: number }) => (
  <Button
    accessibilityLabel="总部通知"
    onPress={() => NavigationService.navigate('O2OCenterNotification')}
    style={[s.w(48), s.h100, s.uac, s.ujc]}
  >
    <IconSvg type="bell" width={22} height={22} />
    <Badge count={count} style={[s.upa, s.top(4), s.right(4)]} />
  </Button>
);

const hasId = (kdvId: Id) => (shop: MallShopAccount) => isSameKey(shop.kdvId, kdvId);

/**
 * The dealer's shop in the maker's online mall. Always shows the shop for which the app is signed in,
 * because it's that shop's money that can be withdrawn.
 */
export default function O2OCenter() {
  const { kdvId = '' } = useParams<'O2OCenter'>();
  const { customer, shopKdvId, shopUserId } = useStoreState(({ userModel }) => userModel);
  const shops = useAnswer(
    customer?.id,
    () => ShopMallSession.queryCustShopAccountList(customer?.id ?? '').then(({ data }) => data),
    // Loaded on every visit, because the data that a shop needs before it opens is entered on other pages.
    { reloadOnShow: true },
  );
  const shop = shops.value?.find(hasId(shopKdvId));
  // A user who didn't come from the mall's sign-in is signed in now, for the given shop or the last one.
  // After a refusal they can choose another shop.
  const [initialShopId] = useState(kdvId && shopKdvId ? '' : kdvId || shopKdvId);
  const initialShop = useLatest(shops.value?.find(hasId(initialShopId)));
  const hasInitialShop = !!initialShop.current;
  useEffect(() => {
    if (hasInitialShop && initialShop.current) enterShop(initialShop.current).catch(showFailure);
  }, [hasInitialShop, initialShop]);
  const raw = { isNewRequest: false };
  const status = useShopAnswer('status', loadMallStatus);
  const unread = useShopAnswer('unread', () =>
    mall('velmoraApiArticleCountUnread', { extra: { menuId: 135 } }),
  );
  // The answer isn't used, but the mall has always received this request.
  useShopAnswer('user', () => mall('velmoraApiUser', { ...raw, restful: `/${shopUserId}` }));

  async function change() {
    if (shops.failure) await shops.reload();
    const shopOptions = ((await shops.settled()) ?? []).map(account => ({
      shop: account,
      key: account.kdvId,
      name: joined('-', account.name, account.kdvCode),
    }));
    const selectedOption = shopOptions.find(({ key }) => `${key}` === shopKdvId);
    const newOption = await choose('选择门店', shopOptions, {
      selected: selectedOption,
      search: ({ name, shop }) => `${name} ${shop.username}`,
      placeholder: '请输入门店名称或门店编码',
    });
    if (newOption && newOption !== selectedOption) await enterShop(newOption.shop);
  }

  return (
    <Page title="O2O中心" right={<Bell count={unread.value?.data} />}>
      <Button onPress={change} style={[s.udr, s.uac, s.h(44), s.plr(16), s.bgColor('#fff')]}>
        <IconSvg type="iconmendian" width={18} height={18} newfill={palette.accent} />
        <Text
          numberOfLines={1}
          style={[s.mlr(6), s.fSize(15), s.fWeight('500'), s.color(palette.ink), { flexShrink: 1 }]}
        >
          {shop?.name ?? '请选择门店'}
        </Text>
        <IconSvg type="xiala" width={10} height={10} newfill={palette.muted} />
      </Button>
      <ScrollView contentContainerStyle={s.pb(16)}>
        <Wallet status={status.value} />
        <MallTiles shop={shop} status={status.value} />
      </ScrollView>
    </Page>
  );
}
