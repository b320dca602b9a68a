import kit from '@ant-design/react-native/lib/toast';
import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { IconSvg } from '../controls/IconSvg';
import { Text } from '../controls/Text';
import { isIOS } from '../PlatformFlags';

/** Read aloud as soon as it shows. */
function Message({ text }: { text: string }) {
  useEffect(() => {
    if (isIOS) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
  return (
    <Text
      role="alert"
      accessibilityLiveRegion="assertive"
      style={[s.maxw(230), s.color('#fff'), s.fSize(15), s.lh(22), s.utxc]}
    >
      {text}
    </Text>
  );
}

/** A message takes the place of the one before it; a masked one keeps the page from being pressed. */
const toast =
  (type: 'info' | 'loading', icon?: string) =>
  (
    message: string | string[] | undefined,
    seconds = 3,
    onClose = () => {},
    mask = type === 'loading',
  ) => {
    kit.removeAll();
    return kit[type]({
      content: <Message text={[message ?? []].flat().join('\n')} />,
      icon: icon && <IconSvg type={icon} size="lg" newfill="#fff" style={s.mb(8)} />,
      duration: seconds,
      onClose,
      mask,
    });
  };

/** Short messages over everything. With 0 seconds a message stays until it is removed. */
export const Toast = {
  info: toast('info'),
  success: toast('info', 'success'),
  fail: toast('info', 'fail'),
  offline: toast('info', 'offline'),
  loading: toast('loading'),
  remove: kit.remove,
  removeAll: kit.removeAll,
};
