/*
 * Shows the camera page and passes codes to `getCode`, whether read live or found by the backend
 * in a chosen picture. The camera is mounted only while the permission is known to be granted.
 * Reading a code doesn't leave the page from here: that happens on the back button, on choosing to
 * type, or when the permission request is cancelled. Callbacks that outlive a render read the
 * props through `latest`.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainApiClient } from '../../api';
import { ask } from '../../api/ask';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { useLatest } from '../../core/frames/useLatest';
import { useOnChange } from '../../core/frames/useOnChange';
import { rememberPage } from '../../core/inFront';
import { ActivityIndicator, Toast } from '../../core/kit';
import { palette } from '../../core/palette';
import { onAppState } from '../../platform/appState';
import { CodeCamera } from '../../platform/CodeCamera';
import { camera } from '../../platform/camera';
import { allow, isAllowed } from '../permission';
import { useLeave } from '../screen/useLeave';
import { isCampaignPage } from './campaign';
import { ScanWindow } from './ScanWindow';

export interface ScannerProps {
  /**
   * Can be called many times for one code while it stays in view, so the receiver must tolerate
   * repeats.
   */
  getCode: (code: string) => void;
  /** Called when the user leaves with the back button. */
  error?: () => void;
  /** Called when the user wants to type the code. */
  goBack?: () => void;
  /** Also lets the user type the code, or read it from a picture. */
  isRetail?: boolean;
  /**
   * Only selects the shorter hint, as `isRetail` also does.
   */
  isInventoryCheck?: boolean;
  /** Accepts only the code of the campaign page. */
  isYearScan?: boolean;
  /**
   * Distance of the back button from the top, 0 if omitted.
   */
  iosheight?: number;
}

/** Requests the camera, and checks again when the user comes back from the settings. */
function useCameraPermission(leave: () => void) {
  // False until the first check has answered, so the camera isn't mounted too early.
  const [allowed, setAllowed] = useState(false);
  useOnChange([], () => {
    const updatePermission = () => isAllowed('CAMERA').then(setAllowed);
    function onCancel() {
      leave();
      Toast.info('扫描条形码功能需要打开摄像头权限');
    }
    // The result of the request is not used: the permission is read again, through the same
    // function that runs when the app becomes active.
    allow('CAMERA', undefined, { onCancel }).then(updatePermission);
    return onAppState(state => {
      if (state === 'active') updatePermission();
    });
  });
  return allowed;
}

const Choice = ({
  icon,
  label,
  onPress,
}: {
  icon: string;
  label: string;
  /**
   * The result is ignored, so an async function such as `readPicture` fits too.
   */
  onPress: () => unknown;
}) => (
  <Button style={[s.w(72), s.h(72), s.uac]} onPress={onPress}>
    <View
      style={[s.w(48), s.h(48), s.radiusA(24), s.uac, s.ujc, s.bgColor('rgba(255,255,255,0.2)')]}
    >
      <IconSvg type={icon} width={22} height={22} newfill="#fff" />
    </View>
    <Text style={[s.mt(6), s.fSize(12), s.color('#fff')]}>{label}</Text>
  </Button>
);

/** The camera, with a window for the code. Calls `getCode` each time it reads an accepted code. */
export function ScanQRCode(props: ScannerProps) {
  const { error, goBack, isRetail, isInventoryCheck, iosheight = 0 } = props;
  const leave = useLeave();
  // Hides the imported function of the same name within this component.
  const isAllowed = useCameraPermission(leave);
  const [loading, setLoading] = useState(false);
  const latest = useLatest(props);
  // Changed in place, because a refusal needs no new render. Example: code A refused at 0 ms is
  // silent until 3000. If B is refused at 2000, its message shows at once and B replaces A, so A
  // at 2100 shows again.
  const lastRefusal = useRef({ code: '', until: 0 }).current;

  // Stays the same function when the props change, so `CodeCamera` doesn't get a new callback for
  // each render.
  const onBarCodeRead = useCallback(
    (code: string) => {
      // Without this check, an empty reading would reach `getCode` in a normal scan.
      if (!code) return;
      if (!latest.current.isYearScan || isCampaignPage(code)) {
        latest.current.getCode(code);
      } else if (code !== lastRefusal.code || Date.now() > lastRefusal.until) {
        // The camera reports a code many times a second. The message is shown again after 3 s.
        Object.assign(lastRefusal, { code, until: Date.now() + 3000 });
        Toast.offline('无法识别，请重新扫描');
      }
    },
    [latest, lastRefusal],
  );

  async function readPicture() {
    if (!(await allow('CAMERA'))) return;
    const [picture] = await camera.choose({ base64: true, quality: 0.3 });
    // An empty selection leaves `picture` undefined, and nothing is sent.
    if (!picture) return;
    // Must be taken before the request, since the user can leave the page while the picture is
    // being analysed.
    const ifStillHere = rememberPage();
    setLoading(true);
    try {
      const file = picture.base64;
      const code = await ask(MainApiClient.comm_analysisCodend_POST, { file });
      ifStillHere(() => latest.current.getCode(code));
    } finally {
      // Also runs when the request fails; otherwise the overlay would cover the page for good.
      setLoading(false);
    }
  }

  function typeCode() {
    leave();
    goBack?.();
  }

  return (
    <View style={[s.uf1, s.bgColor('#1D2129')]}>
      {isAllowed && <CodeCamera onCode={onBarCodeRead} />}
      <ScanWindow
        hint={isRetail || isInventoryCheck ? '放入框内 自动扫描' : '将二维码放入框内，即可自动扫描'}
      />
      <Button
        accessibilityLabel="返回"
        style={[s.upa, s.left(12), s.top_(iosheight), s.w(40), s.h(40), s.uac, s.ujc]}
        onPress={() => {
          // The only way out that calls `error`; typing calls `goBack` instead.
          leave();
          error?.();
        }}
      >
        <View style={[s.w(24), s.h(24), s.radiusA(12), s.uac, s.ujc, s.bgColor('#fff')]}>
          <IconSvg type="saomafanhui" width={12} height={16} newfill={palette.ink} />
        </View>
      </Button>
      {isRetail && (
        <View style={[s.upa, s.left(60), s.right(60), s.bottom(60), s.udr, s.ujb]}>
          <Choice icon="fill_code" label="手动输入" onPress={typeCode} />
          <Choice icon="img_upload" label="相册" onPress={readPicture} />
        </View>
      )}
      {loading && (
        <View style={[StyleSheet.absoluteFill, s.uac, s.ujc, s.bgColor('rgba(0,0,0,0.5)')]}>
          <ActivityIndicator size="large" color="#fff" />
        </View>
      )}
    </View>
  );
}
