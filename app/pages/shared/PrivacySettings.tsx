import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import {
  Button,
  Card,
  IconSvg,
  NavigationService,
  Page,
  Permissions,
  palette,
  Text,
} from '../../ComponentLibrary';
import { isAllowed } from '../../components/permission';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { onAppState } from '../../platform/appState';
import type { PermissionName } from '../../platform/permissions';
import { privacyRows } from './privacy';

const asked = privacyRows.flatMap(row => row.permission ?? []);
const granted = (permission: PermissionName) =>
  Permissions[permission]().then(
    () => true,
    () => false,
  );

/** Which permissions the phone has given. Opening the page asks for what is not decided yet. */
function usePermissions() {
  const [held, setHeld] = useState<PermissionName[]>([]);
  useEffect(() => {
    async function read(test: (permission: PermissionName) => Promise<boolean>) {
      const found: PermissionName[] = [];
      // One question at a time: the phone shows no two dialogs at once.
      for (const permission of asked) if (await test(permission)) found.push(permission);
      setHeld(found);
    }
    read(granted);
    // Every closing dialog makes the app active too, so from here on it only looks.
    return onAppState(state => {
      if (state === 'active') read(isAllowed);
    });
  }, []);
  return held;
}

const State = ({ on }: { on: boolean }) => (
  <Button style={[s.udr, s.uac, s.h(40), s.mtb(-10)]} onPress={Permissions.openSettings}>
    <Text style={[s.fSize(13), s.color(palette.muted)]}>{on ? '已开启' : '未开启'}</Text>
    <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.idle} />
  </Button>
);

export default function PrivacySettings() {
  const held = usePermissions();
  return (
    <Page title="隐私设置">
      <ScrollView contentContainerStyle={s.pb(24)}>
        <Text style={[s.mlr(12), s.mt(12), s.fSize(13), s.lh(20), s.color(palette.muted)]}>
          为提供更好的用户体验，岚隼向您取得以下系统权限的授权
        </Text>
        {privacyRows.map(({ name, permission, use, link, title, url }) => (
          <Card
            key={name}
            title={name}
            right={permission && <State on={held.includes(permission)} />}
          >
            <Text style={[s.fSize(13), s.lh(20), s.color(palette.body)]}>
              {use}
              <Text
                role="link"
                style={s.color(palette.accent)}
                onPress={() => NavigationService.navigate('PrivacySettingsWebview', { title, url })}
              >
                {link}
              </Text>
            </Text>
          </Card>
        ))}
      </ScrollView>
    </Page>
  );
}
