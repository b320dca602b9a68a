import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { BackHandler, type TextInputInstance, View } from 'react-native';
import {
  Button,
  Entry,
  Link,
  NavigationService,
  PasswordEntry,
  Pill,
  palette,
  AtomicStyles as s,
  Text,
  useAppUpdate,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { isAndroid, isWeb } from '../../core/PlatformFlags';
import { AccountPicker } from './signIn/AccountPicker';
import { AgreementTick, inputStyle } from './signIn/formParts';
import { PictureCode } from './signIn/PictureCode';
import { SignInPage } from './signIn/SignInPage';
import { usePasswordSignIn } from './signIn/usePasswordSignIn';
import { usePrivacyConsent } from './signIn/usePrivacyConsent';

/** The back key closes the app, because users who are signed out can't use the pages below. */
function useBackKey() {
  useFocusEffect(
    useCallback(() => {
      if (!isAndroid) return;
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        BackHandler.exitApp();
        return true;
      });
      return () => subscription.remove();
    }, []),
  );
}

export default function Login() {
  const { reload } = useParams<'Login'>();
  const { form, set, phoneAccounts, picture, signIn } = usePasswordSignIn();
  const { version, check } = useAppUpdate();
  const passwordInput = useRef<TextInputInstance>(null);
  const submit = useRef<() => void>(null);
  const leave = useLeave();
  useBackKey();
  usePrivacyConsent();

  async function signInAndClose() {
    if (!(await signIn())) return;
    if (!isWeb) reload?.();
    leave();
  }

  return (
    <SignInPage height={270} scrollDisabled={phoneAccounts.open}>
      <Text style={[s.mb(16), s.fSize(20), s.fWeight('600'), s.color(palette.ink)]}>欢迎登录</Text>
      <Entry
        value={form.accountOrPhone}
        onChange={accountOrPhone => set({ accountOrPhone })}
        placeholder="账号/手机号"
        autoComplete="username"
        textContentType="username"
        next={passwordInput}
        style={inputStyle}
      />
      {phoneAccounts.list.length > 1 && (
        <AccountPicker phone={form.accountOrPhone} accounts={phoneAccounts} />
      )}
      <PasswordEntry
        ref={passwordInput}
        value={form.password}
        onChange={password => set({ password })}
        placeholder="密码"
        returnKeyType="go"
        onSubmitEditing={() => submit.current?.()}
        style={inputStyle}
      />
      <PictureCode of={picture} value={form.imgCode} onChange={imgCode => set({ imgCode })} />
      <View style={[s.udr, s.ujb, s.mt(-4)]}>
        <Link
          label="短信验证码登录"
          onPress={() =>
            NavigationService.navigate('SmsLogin', {
              // Closes this page, too, once the user has signed in with a code.
              reload: () => {
                reload?.();
                leave();
              },
            })
          }
        />
        <Link label="忘记密码？" onPress={() => NavigationService.navigate('RetrievePwd')} />
      </View>
      <View style={s.mtb(4)}>
        <AgreementTick on={form.agreed} onChange={agreed => set({ agreed })} />
      </View>
      <Pill label="登录" onPress={signInAndClose} trigger={submit} />
      <View style={[s.uf1, s.uje, s.uac]}>
        <Button onPress={() => check({ byUser: true })} style={[s.minh(40), s.ujc]}>
          <Text style={[s.fSize(12), s.color(palette.idle)]}>{version}</Text>
        </Button>
      </View>
    </SignInPage>
  );
}
