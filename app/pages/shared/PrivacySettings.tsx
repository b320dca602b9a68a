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

const permissionNames = privacyRows.flatMap(row => row.permission ?? []);
const requestPermission = (permission: PermissionName) =>
  Permissions[permission]().then(
    () => true,
    () => false,
  );

/** The granted permissions. Requests those that are still undecided when the page opens. */
function usePermissions() {
  const [grantedPermissions, setGrantedPermissions] = useState<PermissionName[]>([]);
  useEffect(() => {
    async function read(isGranted: (permission: PermissionName) => Promise<boolean>) {
      const allowedPermissions: PermissionName[] = [];
      // One after the other, because phones don't show two dialogs at once.
      for (const permission of permissionNames)
        if (await isGranted(permission)) allowedPermissions.push(permission);
      setGrantedPermissions(allowedPermissions);
    }
    read(requestPermission);
    // Closing a dialog makes the app active, too, so from now on permissions are only read.
    return onAppState(state => {
      if (state === 'active') read(isAllowed);
    });
  }, []);
  return grantedPermissions;
}

const State = ({ isGranted }: { isGranted: boolean }) => (
  <Button style={[s.udr, s.uac, s.h(40), s.mtb(-10)]} onPress={Permissions.openSettings}>
    <Text style={[s.fSize(13), s.color(palette.muted)]}>{isGranted ? '已开启' : '未开启'}</Text>
    <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.idle} />
  </Button>
);

export default function PrivacySettings() {
  const grantedPermissions = usePermissions();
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
            right={permission && <State isGranted={grantedPermissions.includes(permission)} />}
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
