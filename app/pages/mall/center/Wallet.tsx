import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { mall } from '../../../api';
import type { MallAccountStatus } from '../../../api/records/mall';
import {
  Button,
  confirm,
  FiguresOf,
  inMallSession,
  LoadedFigure,
  loadMallStatus,
  NavigationService,
  palette,
  RetryFigures,
  ShownError,
  AtomicStyles as s,
  Text,
  tabularDigits,
} from '../../../ComponentLibrary';
import { whileBusy } from '../../../core/kit/whileBusy';
import { session } from '../../../core/store';
import { getOtherMenu, type WalletPage } from './menu';
import { missingStep, yuanOf } from './money';
import { useShopAnswer } from './useShopAnswer';

function open(entry: WalletPage, status?: MallAccountStatus) {
  const { title, actionPath } = getOtherMenu(entry, status?.businessType);
  NavigationService.navigate('O2OWebview', { uri: actionPath, title });
}

const whiteText = s.color('#fff');
const smallText = [s.fSize(12), s.lh(18), whiteText];

const Amount = ({ name, amount }: { name: string; amount: unknown }) => (
  <View style={s.uf1}>
    <Text style={smallText}>{name}</Text>
    <Text style={[s.fSize(16), s.lh(24), whiteText, tabularDigits]}>
      <LoadedFigure>{yuanOf(amount)}</LoadedFigure>
    </Text>
  </View>
);

/** The money that a shop has earned in the mall. */
export function Wallet({ status }: { status?: MallAccountStatus }) {
  const wallet = useShopAnswer('wallet', () =>
    mall('velmoraApiWalletAmount', { isNewRequest: false }),
  );
  const { usableAmount, allUnsettledAmount, unsettledAmount } = wallet.value ?? {};

  async function withdraw() {
    if (!session().shopMsid) throw new ShownError('请选择门店');
    const accountStatus = await whileBusy(inMallSession(loadMallStatus));
    const nextStep = missingStep(accountStatus);
    if (!nextStep) return open('WalletWithdrawal', accountStatus);
    const { message, button, entry } = nextStep;
    if (await confirm(message, { ok: button })) open(entry, accountStatus);
  }

  return (
    <LinearGradient
      colors={['#23BDB4', '#008F8C']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[s.mlr(12), s.mt(12), s.pa(16), s.radiusA(12)]}
    >
      {/* The figures are also unknown if no shop is signed in. */}
      <FiguresOf answer={{ ...wallet, loading: !wallet.value }}>
        <View style={[s.udr, s.uac, s.h(20)]}>
          <Text style={smallText}>可提现金额</Text>
          {status && status.isOpenAccountSuccess !== true && (
            <Text
              style={[
                s.ml(8),
                s.plr(6),
                s.radiusA(4),
                s.fSize(11),
                s.lh(18),
                s.color('#D25F00'),
                s.bgColor('#FFF3E8'),
              ]}
            >
              未实名认证
            </Text>
          )}
          <View style={s.uf1} />
          <Button hitSlop={10} onPress={() => open('BillFlow')}>
            <Text style={smallText}>我的账单 ›</Text>
          </Button>
        </View>
        <View style={[s.udr, s.uac, s.ujb, s.mtb(10)]}>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[s.uf1, s.fSize(30), s.lh(40), s.fWeight('600'), whiteText, tabularDigits]}
          >
            <LoadedFigure>{yuanOf(usableAmount)}</LoadedFigure>
          </Text>
          <RetryFigures style={[s.radiusA(20), s.bgColor('#fff')]} />
          <Button
            onPress={withdraw}
            style={[s.ml(8), s.h(40), s.plr(18), s.radiusA(20), s.ujc, s.bgColor('#fff')]}
          >
            <Text style={[s.fSize(15), s.fWeight('500'), s.color(palette.accent)]}>余额提现</Text>
          </Button>
        </View>
        <View style={s.udr}>
          <Amount name="全部金额" amount={allUnsettledAmount} />
          <Amount name="未结算金额" amount={unsettledAmount} />
        </View>
      </FiguresOf>
    </LinearGradient>
  );
}
