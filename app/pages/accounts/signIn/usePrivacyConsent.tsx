import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { Mask, palette, RenderHtml, AtomicStyles as s, Text } from '../../../ComponentLibrary';
import { AppStorage } from '../../../core/AppStorage';
import { isIOS } from '../../../core/PlatformFlags';
import { DialogBox } from '../../../core/popups/DialogBox';
import { open } from '../../../core/popups/open';
import { session, setUserInfo } from '../../../core/store';
import { Bridge } from '../../../platform/Bridge';

const askConsent = (policy: string) =>
  open<boolean>(answer => (
    <Mask visible usepopup animationType="fade" title="隐私协议" onClose={answer}>
      <DialogBox
        title="隐私协议"
        actions={[
          { label: '暂不同意', onPress: () => answer() },
          { label: '同意', onPress: () => answer(true), main: true },
        ]}
      >
        <ScrollView style={s.maxh(360)} contentContainerStyle={[s.plr(20), s.pb(20)]}>
          {policy ? (
            <RenderHtml html={policy} />
          ) : (
            <Text style={[s.fSize(14), s.lh(22), s.color(palette.body)]}>
              我们只收集办理业务所需的信息。登录前请阅读并同意《隐私协议》。
            </Text>
          )}
        </ScrollView>
      </DialogBox>
    </Mask>
  ));

/** iOS lets an app send notifications only to those who have accepted its privacy policy. */
async function consent() {
  if ((await AppStorage.getStore('isXyPopShow')) !== '1') {
    const agreed = await askConsent(await AppStorage.getStore('xyPopSroreHtml'));
    if (agreed) await AppStorage.setStore('isXyPopShow', '1');
  } else if (!session().isInitGetui) {
    await Bridge.GetuiModuleInit();
    setUserInfo({ isInitGetui: true });
  }
}

export const usePrivacyConsent = () =>
  useEffect(() => {
    if (isIOS) consent().catch(() => {});
  }, []);
