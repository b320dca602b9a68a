/*
 * Lays out a side panel in a modal: the children scroll, while an optional check row and two
 * buttons stay in place below them. The parent owns all state; presses leave through callbacks,
 * and the results come back as `visible` and `checked`. `plain` swaps the look and the button row,
 * but not what the buttons do. The area beside the panel is `box-none`, so taps there pass through
 * to what lies behind it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { Modal } from '../../core/kit';
import { AboveSystemBar } from '../../core/kit/AboveSystemBar';
import { palette } from '../../core/palette';

/**
 * The row shows `checked` as given. `toggle` only asks the parent for a change.
 */
interface Check {
  label: string;
  checked: boolean;
  toggle: () => void;
}

interface Props {
  visible: boolean;
  onClose: () => void;
  /**
   * Neither this nor `onOk` closes the panel; the parent does that through `visible`. A returned
   * value, such as a promise, isn't awaited.
   */
  onReset: () => unknown;
  onOk: () => unknown;
  /** A checkbox above the buttons, which doesn't scroll. */
  check?: Check;
  /**
   * Square corners, the full top inset, a tinted check row and `HalfButtons`.
   */
  plain?: boolean;
  children: ReactNode;
}

/**
 * Has the same size as the success icon, so the label doesn't move when the box is checked.
 */
const Circle = () => (
  <View style={[s.w(16), s.h(16), s.radiusA(8), s.ba(1), s.bdColor(palette.idle)]} />
);

const CheckRow = ({ label, checked, toggle, plain }: Check & { plain?: boolean }) => (
  <Button
    role="checkbox"
    aria-checked={checked}
    onPress={toggle}
    style={[
      s.h(40),
      plain ? s.udrr : s.udr,
      s.uac,
      s.ujc,
      { gap: 6 },
      plain && s.bgColor('#FFFBE8'),
    ]}
  >
    {checked ? (
      <IconSvg type="success" width={16} height={16} newfill={palette.accent} />
    ) : (
      <Circle />
    )}
    <Text style={[s.fSize(13), s.color(palette.ink)]}>{label}</Text>
  </Button>
);

/**
 * The gradient is positioned absolutely and comes before the text, so it fills the button behind
 * the text instead of taking up room beside it.
 */
const RoundButtons = ({ onReset, onOk }: Pick<Props, 'onReset' | 'onOk'>) => (
  <View style={[s.udr, s.plr(12), s.ptb(8), { gap: 12 }]}>
    <Button
      onPress={onReset}
      style={[s.uf1, s.h(40), s.radiusA(20), s.ba(1), s.bdColor('#22BBB3'), s.uac, s.ujc]}
    >
      <Text style={[s.fSize(15), s.color('#22BBB3')]}>重置</Text>
    </Button>
    <Button onPress={onOk} style={[s.uf1, s.h(40), s.radiusA(20), s.uac, s.ujc]}>
      <LinearGradient
        colors={['#5EDFD6', '#22BBB3']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
      <Text style={[s.fSize(15), s.fWeight('500'), s.color('#fff')]}>确定</Text>
    </Button>
  </View>
);

/**
 * Takes the same props as `RoundButtons`, so the frame can choose either one and spread the
 * remaining props into it.
 */
const HalfButtons = ({ onReset, onOk }: Pick<Props, 'onReset' | 'onOk'>) => (
  <View style={[s.udr, s.h(50), s.bt(0.5), s.bdColor('#E8E8E8')]}>
    <Button onPress={onReset} style={[s.uf1, s.uac, s.ujc]}>
      <Text style={[s.fSize(15), s.color('#666666')]}>重置</Text>
    </Button>
    <Button onPress={onOk} style={[s.uf1, s.uac, s.ujc, s.bgColor(palette.accent)]}>
      <Text style={[s.fSize(15), s.color('#fff')]}>确定</Text>
    </Button>
  </View>
);

/** A panel at the right edge, for the filters of a list. */
export function DrawerFrame({ visible, onClose, check, plain, children, ...buttons }: Props) {
  // Reads the context itself, because `useSafeAreaInsets` throws without a provider. Here a
  // missing provider counts as an inset of 0.
  const topInset = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const Buttons = plain ? HalfButtons : RoundButtons;
  // The rounded panel uses 16 less than the inset, but never a negative padding: an inset of 47
  // gives 31, and one of 10 gives 0. The plain panel keeps all 47.
  const top = plain ? topInset : Math.max(0, topInset - 16);
  return (
    <Modal visible={visible} onClose={onClose} maskClosable animationType="none" title="筛选">
      <View pointerEvents="box-none" style={[s.uf1, s.uae]}>
        <View
          style={[
            s.uf1,
            s.w(324),
            s.uof,
            s.bgColor('#fff'),
            s.pt_(top),
            !plain && [s.radiusTL(16), s.radiusBL(16)],
          ]}
        >
          <AboveSystemBar>
            <ScrollView
              style={s.uf1}
              contentContainerStyle={[s.pt(8), s.pb(16)]}
              keyboardShouldPersistTaps="handled"
            >
              {children}
            </ScrollView>
            {check && <CheckRow {...check} plain={plain} />}
            <Buttons {...buttons} />
          </AboveSystemBar>
        </View>
      </View>
    </Modal>
  );
}
