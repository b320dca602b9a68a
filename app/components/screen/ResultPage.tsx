import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button, IconSvg, Text } from '../../core/controls';
import { isImpatientTap } from '../../core/kit/SecondTap';
import { palette } from '../../core/palette';
import { FocusAwareStatusBar } from '../FocusAwareStatusBar';

interface ResultButton {
  label?: string;
  onPress: () => unknown;
}

interface Props {
  /** The result, for instance "提交成功！". */
  title: string;
  /** Why it failed. */
  reason?: string;
  status?: keyof typeof statuses;
  /** The number of the created record, and a link to it. */
  record?: { label?: string; number?: string; link?: ResultButton };
  /** The second one is the main button. */
  buttons: [ResultButton, ResultButton];
  onBack: () => unknown;
}

const statuses = {
  sent: { colour: palette.accent, fading: '#2CC4B4', icon: 'success' },
  paid: { colour: '#00C4A9', fading: '#3AD6BF', icon: 'success' },
  failed: { colour: '#FC5260', fading: '#FF8088', icon: 'fail' },
};

const RecordNumber = ({ label, number }: NonNullable<Props['record']>) => (
  <View style={s.pt(20)}>
    <Text style={[s.fSize(13), s.color(palette.muted), s.utxc]}>{label}</Text>
    <Text
      selectable
      style={[
        s.mt(6),
        s.mb(8),
        s.fSize(18),
        s.lh(26),
        s.fWeight('600'),
        s.color(palette.ink),
        s.utxc,
      ]}
    >
      {number?.split(',').join('\n')}
    </Text>
  </View>
);

const RecordCard = ({ link, ...numberProps }: NonNullable<Props['record']>) => (
  <View style={[s.mlr(12), s.plr(16), s.radiusA(12), s.bgColor('#fff')]}>
    {numberProps.label && <RecordNumber {...numberProps} />}
    {link && (
      <Button
        onPress={link.onPress}
        style={[s.udr, s.uac, s.ujc, s.minh(48), s.bt(0.5), s.bdColor('#EEE')]}
      >
        <Text style={[s.fSize(14), s.color(palette.accent)]}>{link.label}</Text>
        <IconSvg type="new_right_arrow_icon" width={14} height={14} />
      </Button>
    )}
  </View>
);

export function ResultPage({ title, reason, status = 'sent', record, buttons, onBack }: Props) {
  const { top } = useSafeAreaInsets();
  const { colour, fading, icon } = statuses[status];
  return (
    <View style={[s.uf1, s.bgColor(palette.page)]}>
      <FocusAwareStatusBar translucent barStyle="light-content" backgroundColor="transparent" />
      <LinearGradient colors={[colour, fading]} style={[s.hRatio(40), s.pt_(top)]}>
        <Button
          accessibilityLabel="返回"
          onPress={onBack}
          style={[s.w(48), s.h(44), s.pl(12), s.ujc]}
        >
          <IconSvg type="iconicBack" width={18} height={18} newfill="#fff" />
        </Button>
        <View style={[s.uf1, s.uac, s.ujc, s.plr(24), s.pb(40)]}>
          <IconSvg type={icon} width={64} height={64} newfill="#fff" />
          <Text role="heading" style={[s.mt(12), s.fSize(20), s.fWeight('600'), s.color('#fff')]}>
            {title}
          </Text>
          {!!reason && (
            <Text style={[s.mt(6), s.fSize(14), s.lh(20), s.color('#fff'), s.utxc]}>{reason}</Text>
          )}
        </View>
      </LinearGradient>
      <ScrollView style={[s.uf1, record && s.mt(-32)]}>
        {record && <RecordCard {...record} />}
        <View style={[s.udr, s.mlr(12), s.mtb(24), { gap: 12 }]}>
          {buttons.map(({ label, onPress }, index) => (
            <Button
              key={index}
              // A late second tap on what has sent mustn't close its result.
              onPress={() => isImpatientTap() || onPress()}
              style={[
                s.uf1,
                s.minh(44),
                s.radiusA(22),
                s.uac,
                s.ujc,
                s.ba(1),
                s.bdColor(colour),
                s.bgColor(index ? colour : '#fff'),
              ]}
            >
              <Text style={[s.fSize(16), s.fWeight('500'), s.color(index ? '#fff' : colour)]}>
                {label}
              </Text>
            </Button>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}
