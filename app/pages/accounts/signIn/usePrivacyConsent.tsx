/*
 * Asks iOS users to accept the privacy policy, and starts the notification module once they have.
 * The hook does this when its page mounts; the stored acceptance and the flag in the session
 * decide which of the two steps are still due. Declining stores nothing, so the question returns
 * the next time the page mounts.
 */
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
              隐私协议暂时无法显示，请先在登录页点击《隐私协议》阅读全文，再选择是否同意。
            </Text>
          )}
        </ScrollView>
      </DialogBox>
    </Mask>
  ));

/** iOS allows notifications only after the user has accepted the privacy policy. */
async function requestConsent() {
  if ((await AppStorage.getStore('isXyPopShow')) !== '1') {
    // Only the accepting button answers with true. The declining one answers with undefined, which
    // ends here.
    if (!(await askConsent(await AppStorage.getStore('xyPopSroreHtml')))) return;
    await AppStorage.setStore('isXyPopShow', '1');
  }
  if (session().isInitGetui) return;
  await Bridge.GetuiModuleInit();
  // Set only after the module has started. If the start fails, the next mount tries again, without
  // asking for consent a second time.
  setUserInfo({ isInitGetui: true });
}

export const usePrivacyConsent = () =>
  useEffect(() => {
    if (isIOS) requestConsent().catch(() => {});
  }, []);
