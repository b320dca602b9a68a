import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MenuIcon } from '../../business/menus/MenuIcon';
import { Visitor } from '../../business/notLogin/Gate';
import {
  Badge,
  Button,
  Card,
  FocusAwareStatusBar,
  IconSvg,
  NavigationService,
  palette,
  AtomicStyles as s,
  scan,
  Text,
} from '../../ComponentLibrary';
import { useMenuSections } from '../../core/CommonUtils';
import { useAnswer } from '../../core/frames/useAnswer';
import { setUserInfo, useStoreState } from '../../core/store';
import { loadTaskCounts, loadUnread, type Unread } from './mine/counts';
import { type MenuGroup, menuGroups } from './mine/groups';
import { openEntry } from './mine/openEntry';

async function scanCampaign() {
  const code = await scan({ isYearScan: true });
  if (!code) return;
  setUserInfo({ yearScanResult: code });
  NavigationService.open('yearScanResult');
}

interface HeaderButtonProps {
  label: string;
  icon: string;
  onPress: () => unknown;
}

const HeaderButton = ({ label, icon, onPress }: HeaderButtonProps) => (
  <Button accessibilityLabel={label} onPress={onPress} style={[s.w(44), s.h(44), s.uac, s.ujc]}>
    <IconSvg type={icon} width={22} height={22} newfill="#fff" />
  </Button>
);

function Header() {
  const { top } = useSafeAreaInsets();
  const account = useStoreState(state => state.userModel.account);
  return (
    <LinearGradient
      colors={['#0FC0B4', '#00A09D']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[s.pt_(top), s.pb(56)]}
    >
      <View style={[s.udr, s.uje, s.plr(8), s.pt(4)]}>
        <HeaderButton label="扫一扫" icon="saoyisao" onPress={scanCampaign} />
        <HeaderButton
          label="设置"
          icon="mySetting"
          onPress={() => NavigationService.open('Setting')}
        />
      </View>
      <View style={[s.udr, s.uac, s.plr(20)]}>
        <View style={[s.w(56), s.h(56), s.radiusA(28), s.uac, s.ujc, s.bgColor('#FFFFFF33')]}>
          <IconSvg type="iconmendian" width={28} height={28} newfill="#fff" />
        </View>
        <View style={[s.uf1, s.ml(14)]}>
          <Text
            numberOfLines={1}
            style={[s.fSize(20), s.lh(28), s.fWeight('600'), s.color('#fff')]}
          >
            {account?.userName || '未设置账户名称'}
          </Text>
          {!!account?.account && (
            <Text style={[s.fSize(13), s.lh(20), s.color('#FFFFFFCC')]}>{account.account}</Text>
          )}
        </View>
      </View>
    </LinearGradient>
  );
}

const shortcuts = [
  {
    label: '公告',
    icon: 'myAnnouncement',
    count: 'announcements',
    open: () => NavigationService.open('AnnouncementlistNew'),
  },
  {
    label: '待办',
    icon: 'myTodo',
    count: 'todos',
    open: () => NavigationService.navigate('InHandList'),
  },
  {
    label: '通知',
    icon: 'myNotice',
    count: 'notices',
    open: () => NavigationService.navigate('Notification'),
  },
] as const;

const Shortcuts = ({ counts }: { counts: Unread }) => (
  <Card style={[s.udr, s.mt(-40), s.plr(0)]}>
    {shortcuts.map(({ label, icon, count, open }) => (
      <Button key={label} onPress={open} style={[s.uf1, s.uac, s.ptb(4)]}>
        <IconSvg type={icon} width={28} height={28} />
        <Text style={[s.mt(6), s.fSize(13), s.color(palette.ink)]}>{label}</Text>
        <Badge count={counts[count]} style={[s.upa, s.top(0), s.left(68)]} />
      </Button>
    ))}
  </Card>
);

const Entries = ({ group }: { group: MenuGroup }) => (
  <Card title={group.name} style={s.pb(4)}>
    <View style={[s.udr, s.uWrap]}>
      {group.entries.map(entry => (
        <Button
          key={entry.id}
          onPress={() => openEntry(entry)}
          style={[s.wRatio(25), s.uac, s.ptb(8)]}
        >
          <MenuIcon {...entry} size={28} />
          <Text numberOfLines={1} style={[s.mt(6), s.fSize(12), s.lh(17), s.color(palette.body)]}>
            {entry.sourceName}
          </Text>
        </Button>
      ))}
    </View>
  </Card>
);

/** The signed-in user's page, with the account, unread messages and the menu. */
function Mine({ token }: { token: string }) {
  const { account } = useStoreState(state => state.userModel);
  const sections = useMenuSections();
  const lastCounts = useRef<Unread>({});
  const loadCounts = async () => {
    // Kinds that the answer lacks keep their previous count.
    lastCounts.current = { ...lastCounts.current, ...(await loadUnread()) };
    return lastCounts.current;
  };
  const { value: counts = {} } = useAnswer(token, loadCounts, { reloadOnShow: true });
  useAnswer(!!account && token, loadTaskCounts, { reloadOnShow: true });
  return (
    <View style={[s.uf1, s.bgColor(palette.page)]}>
      <FocusAwareStatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      <ScrollView contentContainerStyle={s.pb(16)}>
        <Header />
        <Shortcuts counts={counts} />
        {menuGroups(sections).map(group => (
          <Entries key={group.name} group={group} />
        ))}
      </ScrollView>
    </View>
  );
}

export default function MineTab() {
  const token = useStoreState(state => state.userModel.ssoLoginToken);
  if (token) return <Mine token={token} />;
  return (
    <>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      <Visitor />
    </>
  );
}
