import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { type MallShopAccount, ShopMallSession } from '../../api';
import { askShopLogin, noShop } from '../../business/mall/enterMall';
import { mayEnter } from '../../business/mall/shops';
import {
  Button,
  DetailScreen,
  IconSvg,
  momentOf,
  notice,
  palette,
  AtomicStyles as s,
  Text,
  Toast,
  useLeave,
  useReload,
} from '../../ComponentLibrary';
import { rememberPage } from '../../core/inFront';
import { whileBusy } from '../../core/kit/whileBusy';
import { session } from '../../core/store';

const customerId = () => session().customer?.id ?? '';

/** Signs in to the mall for one shop. Resolves with false if the user cancels. */
async function enter(shop: MallShopAccount) {
  if (!mayEnter(shop, session().account)) return !!(await askShopLogin(shop));
  await whileBusy(ShopMallSession.adminLoginShop(shop, '切换账号失败'));
  Toast.success('切换成功');
  return true;
}

const whiteText = s.color('#fff');

function ShopCard({ shop }: { shop: MallShopAccount }) {
  const reload = useReload();
  const { name, outerId, updatedAt, lastLogin } = shop;
  return (
    <Button
      onPress={async () => {
        if (await enter(shop)) await reload();
      }}
      style={[s.mlr(12), s.mt(12), s.radiusA(12)]}
    >
      <LinearGradient
        colors={['#23BDB4', '#008F8C']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={[s.udr, s.uac, s.pa(16)]}
      >
        <View style={[s.w(44), s.h(44), s.radiusA(22), s.uac, s.ujc, s.bgColor('#fff')]}>
          <IconSvg type="iconmendian" width={24} height={24} newfill={palette.accent} />
        </View>
        <View style={[s.uf1, s.ml(12)]}>
          <Text numberOfLines={1} style={[s.fSize(16), s.lh(24), s.fWeight('600'), whiteText]}>
            {name}
          </Text>
          <View style={[s.udr, s.ujb, s.mt(2)]}>
            <Text style={[s.fSize(12), s.lh(18), whiteText]}>{outerId}</Text>
            {!!updatedAt && (
              <Text style={[s.fSize(11), s.lh(18), s.color('#FFFFFFCC')]}>
                上次登录:{momentOf(updatedAt)}
              </Text>
            )}
          </View>
        </View>
        {String(lastLogin) === '1' && (
          <Text
            style={[
              s.upa,
              s.top(0),
              s.right(0),
              s.plr(8),
              s.radiusBL(10),
              s.uof,
              s.fSize(11),
              s.lh(20),
              s.color(palette.accent),
              s.bgColor('#fff'),
            ]}
          >
            当前登录
          </Text>
        )}
      </LinearGradient>
    </Button>
  );
}

/** The dealer's shops in the maker's online mall. Tapping one signs in for it. */
export default function ShopAccount() {
  const leave = useLeave();

  async function loadShops() {
    const ifStillHere = rememberPage();
    const { data } = await ShopMallSession.queryCustShopAccountList(customerId());
    if (!data.length) ifStillHere(() => notice(noShop).then(leave));
    return data;
  }

  return (
    <DetailScreen title="" load={loadShops}>
      {shops => (
        <>
          <Text style={[s.mlr(16), s.mt(16), s.fSize(22), s.fWeight('600'), s.color(palette.ink)]}>
            切换商城账户登录
          </Text>
          <Text style={[s.mlr(16), s.mt(4), s.fSize(13), s.color(palette.muted)]}>
            轻触账户以登录
          </Text>
          {shops.map(shop => (
            <ShopCard key={shop.id} shop={shop} />
          ))}
        </>
      )}
    </DetailScreen>
  );
}
