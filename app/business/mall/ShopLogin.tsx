import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask, type MallShopAccount, ShopMallSession } from '../../api';
import type { Id } from '../../api/records/common';
import { CodeField } from '../../components/screen/CodeField';
import { FiguresOf, RetryFigures } from '../../components/screen/FiguresOf';
import { Pill } from '../../components/screen/Pill';
import { joined } from '../../components/screen/phrases';
import { useSteps } from '../../components/screen/useSteps';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { byKey, maskedPhone } from '../../core/CommonUtils';
import { Text } from '../../core/controls/Text';
import { TextInput } from '../../core/controls/TextInput';
import { useAnswer } from '../../core/frames/useAnswer';
import { Toast } from '../../core/kit';
import { whileBusy } from '../../core/kit/whileBusy';
import { palette } from '../../core/palette';
import { Mask } from '../../core/popups/Mask';
import { PopupHeader } from '../../core/popups/PopupHeader';
import { ShownError } from '../../core/ShownError';
import { useStoreState } from '../../core/store';
import { ShopStoreList } from './ShopStoreList';
import { mayEnter } from './shops';
import { signInToMall } from './signIn';

interface Props {
  visible: boolean;
  /** If set, the user can't choose another shop. */
  selectedStore?: MallShopAccount | null;
  /** Called with the shop after a successful login, and without one in all other cases. */
  onClose: (shop?: MallShopAccount) => void;
}

const labelText = [s.mt(12), s.fSize(12), s.color(palette.muted)];
const underline = [s.bb(0.5), s.bdColor(palette.line)];

function Card({ selectedStore, onClose }: Omit<Props, 'visible'>) {
  const { account, customer } = useStoreState(state => state.userModel);
  const shops = useAnswer(customer?.id, () =>
    ShopMallSession.queryCustShopAccountList(customer?.id ?? '').then(({ data }) => data),
  );
  const [shop, setShop] = useState(selectedStore ?? undefined);
  const [text, setText] = useState('');
  const [code, setCode] = useState('');
  const [isBlurred, setIsBlurred] = useState(false);
  const isMissing = isBlurred && !code;
  /** The phone number to which the last code was sent. */
  const [sentTo, setSentTo] = useState<Id>('');
  const step = useSteps();
  const listedShop = byKey(shops.value, shop?.kdvId, 'kdvId');
  const needsCode = !!shop && !mayEnter(listedShop, account);
  const isSent = !!sentTo && sentTo === shop?.username;
  const isComplete = !!(shop || text) && (!needsCode || !!code);

  function choose(chosen: MallShopAccount) {
    setShop(chosen);
    // Shows the account's number if the user has typed one, otherwise the shop's name.
    setText((text.includes('VL') ? chosen.outerId : chosen.name) ?? '');
  }

  async function sendCode() {
    const phone = shop?.username ?? '';
    await ask(api.shopPermission_sendCaptchand_POST, { mobilePhoneNumber: phone }, { ok: [0] });
    setSentTo(phone);
    Toast.success('短信发送成功');
  }

  async function signIn() {
    if (!isComplete) return;
    if (!shop) throw new ShownError('未查询到门店，请重新输入');
    if (needsCode) {
      const fields = { mobilePhoneNumber: shop.username ?? '', captcha: code };
      const isAccepted = ({ code, data }: { code?: unknown; data?: unknown }) =>
        Number(code) === 0 && Number(data) === 1;
      // A code can only be checked once. After a failed login, the next try skips this step.
      await whileBusy(
        step('code', fields, () =>
          ask(api.shopPermission_judgeCaptchand_GET, fields, { ok: isAccepted }),
        ),
      );
    }
    onClose(await whileBusy(signInToMall(shop)));
  }

  return (
    <View style={[s.w(302), s.pb(20), s.radiusA(12), s.bgColor('#fff')]}>
      <PopupHeader title={selectedStore ? '请验证登录' : '澜岳商城'} onClose={() => onClose()} />
      <View style={s.plr(20)}>
        <View style={[s.udr, s.uac, s.ujb]}>
          <Text style={labelText}>
            {selectedStore ? '门店名称/编码' : '门店名称/商城账号/手机号'}
          </Text>
          <FiguresOf answer={shops}>
            <RetryFigures />
          </FiguresOf>
        </View>
        {selectedStore ? (
          <Text numberOfLines={1} style={[underline, s.ptb(11), s.fSize(15), s.color(palette.ink)]}>
            {joined('-', selectedStore.name, selectedStore.kdvCode)}
          </Text>
        ) : (
          <TextInput
            accessibilityLabel="门店名称/商城账号/手机号"
            value={text}
            onChangeText={typedText => {
              setText(typedText);
              setShop(undefined);
            }}
            clearButtonMode="while-editing"
            returnKeyType="done"
            placeholder="请输入"
            placeholderTextColor="#AAA"
            style={[underline, s.h(44), s.pa(0), s.fSize(15)]}
          />
        )}
        <ShopStoreList
          dataSource={shops.value ?? []}
          search={text}
          isShow={!shop}
          onChange={choose}
          style={s.mt(4)}
        />
        {needsCode && (
          <>
            <Text style={labelText}>验证码</Text>
            <View style={[underline, isMissing && s.bdColor(palette.alert)]}>
              <CodeField
                value={code}
                onChange={setCode}
                onFocus={() => setIsBlurred(false)}
                onBlur={() => setIsBlurred(true)}
                send={sendCode}
                label="发送验证码"
                placeholder="请输入"
                waitingText={seconds => `${seconds}s重新发送`}
              />
            </View>
            {isMissing && (
              <Text style={[s.mt(8), s.fSize(12), s.color(palette.alert)]}>请输入您的验证码!</Text>
            )}
            <Text style={[s.mt(8), s.fSize(12), s.color(isSent ? palette.accent : '#AAAAAA')]}>
              {isSent ? '已发送至' : '发送至绑定手机号'}
              {maskedPhone(shop.username)}
            </Text>
          </>
        )}
        <Pill label="立即登录" dimmed={!isComplete} onPress={signIn} style={s.mt(20)} />
      </View>
    </View>
  );
}

/** Signs the user in to the online mall, for one of the dealer's shops. */
export const ShopLogin = ({ visible, selectedStore, onClose }: Props) => (
  <Mask visible={visible} usepopup title="澜岳商城" onClose={() => onClose()}>
    <Card selectedStore={selectedStore} onClose={onClose} />
  </Mask>
);
