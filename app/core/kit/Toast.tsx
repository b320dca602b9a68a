import { useEffect } from 'react';
import { AccessibilityInfo, Animated, StyleSheet, View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { IconSvg } from '../controls/IconSvg';
import { Text } from '../controls/Text';
import { isIOS } from '../PlatformFlags';
import { ActivityIndicator } from './ActivityIndicator';
import { layers } from './layers';
import { useEntrance } from './useEntrance';

interface Look {
  icon?: string;
  /** Shows a spinner. */
  busy?: boolean;
}

interface Props extends Look {
  text: string;
  /** Covers the page, so that nothing can be pressed. */
  mask: boolean;
}

/** A toast, which screen readers announce. */
export function ToastMessage({ text, icon, busy, mask }: Props) {
  const opacity = useEntrance();
  useEffect(() => {
    if (isIOS) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
  return (
    <View pointerEvents={mask ? 'auto' : 'none'} style={[StyleSheet.absoluteFill, s.uac, s.ujc]}>
      <Animated.View
        style={[
          s.minw(100),
          s.uac,
          icon || busy ? s.pa(16) : [s.ptb(9), s.plr(16)],
          s.radiusA(6),
          s.bgColor('rgba(0,0,0,.8)'),
          { opacity },
        ]}
      >
        {busy && <ActivityIndicator size="large" color="#fff" />}
        {icon && <IconSvg type={icon} size="lg" newfill="#fff" />}
        {!!text && (
          <Text
            role="alert"
            accessibilityLiveRegion="assertive"
            style={[
              s.maxw(230),
              (icon || busy) && s.mt(8),
              s.color('#fff'),
              s.fSize(15),
              s.lh(22),
              s.utxc,
            ]}
          >
            {text}
          </Text>
        )}
      </Animated.View>
    </View>
  );
}

interface ShownToast {
  key: number;
  timer?: ReturnType<typeof setTimeout>;
  onClose?: () => void;
  icon?: string;
}

let currentToast: ShownToast | undefined;

function remove(key: number) {
  if (currentToast?.key !== key) return;
  const { timer, onClose } = currentToast;
  currentToast = undefined;
  clearTimeout(timer);
  layers.remove(key);
  onClose?.();
}

const removeAll = () => currentToast && remove(currentToast.key);

/** Each toast replaces the previous one. */
const toast =
  ({ icon, busy }: Look = {}) =>
  (message?: string | string[], seconds = 3, onClose?: () => void, mask = !!busy): number => {
    removeAll();
    const text = [message ?? []].flat().join('\n');
    const key = layers.add(
      <ToastMessage text={text} icon={icon} busy={busy} mask={mask} />,
      'message',
    );
    const timer = seconds > 0 ? setTimeout(() => remove(key), seconds * 1000) : undefined;
    currentToast = { key, timer, onClose, icon };
    return key;
  };

/** Short messages above everything. With 0 seconds they stay until they are removed. */
export const Toast = {
  info: toast(),
  success: toast({ icon: 'success' }),
  fail: toast({ icon: 'fail' }),
  offline: toast({ icon: 'offline' }),
  loading: toast({ busy: true }),
  remove,
  removeAll,
  /** Whether the user is just reading that something has succeeded. */
  tellsSuccess: () => currentToast?.icon === 'success',
};
