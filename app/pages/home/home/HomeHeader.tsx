import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ActivityIndicator,
  Badge,
  Button,
  IconSvg,
  Image,
  menuEntry,
  menuTarget,
  NavigationService,
  palette,
  ShownError,
  Swiper,
  AtomicStyles as s,
  Text,
  Thumb,
} from '../../../ComponentLibrary';
import { menuSections } from '../../../core/CommonUtils';
import { HostConfig } from '../../../core/HostConfig';
import { settings } from '../../../core/settings';
import { session, useStoreState } from '../../../core/store';
import cart from '../../../images/home/cart.png';
import type { ShownPicture, usePictures } from './usePictures';

function search() {
  if (!session().ssoLoginToken) return NavigationService.open('Login');
  if (!menuEntry(menuSections(), '采购中心', '搜索框')) throw new ShownError('暂无权限');
  return NavigationService.open('Search');
}

const Tools = () => {
  const cartNum = useStoreState(({ userModel }) => userModel.cartNum);
  return (
    <View style={[s.upa, s.top(46), s.left(0), s.right(0), s.udr, s.uac, s.h(44), s.pl(12)]}>
      <Button
        accessibilityRole="search"
        onPress={search}
        style={[
          s.uf1,
          s.udr,
          s.uac,
          s.h(36),
          s.plr(14),
          s.radiusA(18),
          s.bgColor('rgba(255,255,255,.94)'),
        ]}
      >
        <IconSvg type="iconsousuo2" width={16} height={16} newfill={palette.muted} />
        <Text style={[s.ml(8), s.fSize(14), s.color(palette.muted)]}>请输入产品型号</Text>
      </Button>
      <Button
        accessibilityLabel={`购物车，${cartNum}件`}
        onPress={() => NavigationService.open('cart')}
        style={[s.w(56), s.h(44), s.uac, s.ujc]}
      >
        <Image source={cart} style={[s.w(24), s.h(24)]} />
        <Badge showsZero count={cartNum} style={[s.upa, s.top(4), s.left(30)]} />
      </Button>
    </View>
  );
};

function open({ url }: ShownPicture) {
  const target = menuTarget(url);
  if (target) NavigationService.open(target.route, target.params);
}

const Pictures = ({ pictures }: { pictures: ShownPicture[] }) => {
  const [shownIndex, setShownIndex] = useState(0);
  const lastIndex = pictures.length - 1;
  return (
    <>
      <Swiper
        data={pictures}
        onChange={setShownIndex}
        style={[s.h(240), s.w100]}
        renderItem={picture => (
          <Button
            accessibilityLabel="活动海报"
            activeOpacity={1}
            onPress={() => open(picture)}
            style={[s.w100, s.h100]}
          >
            <Image
              source={{ uri: `${HostConfig.imagehost}/gallery/${picture.imgName}` }}
              resizeMode="stretch"
              style={[s.w100, s.h100]}
            />
          </Button>
        )}
      />
      {lastIndex > 0 && (
        <Thumb
          light
          position={shownIndex / lastIndex}
          style={[s.upa, s.bottom(24), s.uSelfCenter]}
        />
      )}
    </>
  );
};

/** Shown until the pictures are loaded. After a failure, pressing it loads them again. */
const Placeholder = ({ loading, failure, reload }: Omit<Props, 'value'>) => (
  <Button
    disabled={!failure}
    onPress={reload}
    style={[s.upa, s.w100, s.h100, s.uac, s.ujc, s.pt(60)]}
  >
    <LinearGradient
      colors={['#00A5A1', '#35C9BE']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={StyleSheet.absoluteFill}
    />
    {loading ? (
      <>
        <ActivityIndicator size="large" color="#fff" />
        <Text style={[s.mt(10), s.fSize(13), s.color('#fff')]}>正在玩命加载中...</Text>
      </>
    ) : (
      <Text style={[s.fSize(24), s.fWeight('600'), s.color('#fff')]}>{settings.appName}</Text>
    )}
    {failure && <Text style={[s.mt(10), s.fSize(13), s.color('#fff')]}>点击重试</Text>}
  </Button>
);

type Props = ReturnType<typeof usePictures>;

/** The maker's pictures, below the search field and the cart. */
export const HomeHeader = ({ value: pictures = [], ...request }: Props) => (
  <View style={s.h(240)}>
    <Placeholder {...request} />
    {pictures.length > 0 && <Pictures pictures={pictures} />}
    {/* Keeps the search field and the cart readable on any picture. */}
    <LinearGradient
      pointerEvents="none"
      colors={['rgba(0,0,0,.28)', 'rgba(0,0,0,0)']}
      style={[s.upa, s.top(0), s.left(0), s.right(0), s.h(110)]}
    />
    <Tools />
  </View>
);
