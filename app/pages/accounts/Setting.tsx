import { ScrollView, View } from 'react-native';
import {
  Button,
  confirm,
  IconSvg,
  NavigationService,
  Page,
  palette,
  ShownError,
  AtomicStyles as s,
  Text,
  useAppUpdate,
} from '../../ComponentLibrary';
import type { Params, RouteName } from '../../core/NavigationService';
import { session } from '../../core/store';
import { signOut } from './signOut';

const pages: [label: string, route: RouteName, params?: Params][] = [
  ['隐私协议', 'Agreement'],
  ['隐私设置', 'PrivacySettings'],
  ['个人信息清单', 'AgreeMent', { title: '个人信息清单', type: 1 }],
  ['第三方信息共享清单', 'AgreeMent', { title: '第三方信息共享清单', type: 2 }],
  ['账号注销', 'Unsubscribe'],
  ['澜岳商城账号', 'ShopAccount'],
];

const cardStyle = [s.mlr(12), s.mt(12), s.radiusA(10), s.uof, s.bgColor('#fff')];

const Row = ({ label, onPress }: { label: string; onPress: () => unknown }) => (
  <Button onPress={onPress} style={[s.udr, s.uac, s.minh(50), s.plr(14)]}>
    <Text style={[s.uf1, s.fSize(15), s.color(palette.ink)]}>{label}</Text>
    <IconSvg type="iconjinru1" width={16} height={16} />
  </Button>
);

async function confirmSignOut() {
  if (!session().ssoLoginToken) throw new ShownError('请先登录');
  if (!(await confirm({ content: '请确定退出登录吗？', maskClosable: true }))) return;
  signOut();
  NavigationService.replace('Login');
}

/** Legal texts, settings of the account, the app's version, and the button to sign out. */
export default function Setting() {
  const { version, check } = useAppUpdate();
  return (
    <Page title="设置">
      <ScrollView contentContainerStyle={s.pb(24)}>
        <View style={cardStyle}>
          {pages.map(([label, route, params]) => (
            <Row
              key={label}
              label={label}
              onPress={() => NavigationService.navigate(route, params)}
            />
          ))}
          <Row label={`检测更新 [当前版本${version}]`} onPress={() => check({ byUser: true })} />
        </View>
        <Button onPress={confirmSignOut} style={[cardStyle, s.h(50), s.uac, s.ujc]}>
          <Text style={[s.fSize(15), s.color(palette.alert)]}>退出登录</Text>
        </Button>
      </ScrollView>
    </Page>
  );
}
