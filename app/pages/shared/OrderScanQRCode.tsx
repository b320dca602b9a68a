import { useRef, useState } from 'react';
import { View } from 'react-native';
import { FocusAwareStatusBar, ScanQRCode, useLeave, useParams } from '../../ComponentLibrary';
import { explain } from '../../components/permission';
import type { ScannerProps } from '../../components/scan/ScanQRCode';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useOnChange } from '../../core/frames/useOnChange';
import { useStoreState } from '../../core/store';

const reason = '读取摄像头、麦克风权限，用于扫一扫，获取券码信息';

/** Passes the first scanned code to the page that opened this one, and closes. */
export default function OrderScanQRCode() {
  const { getCode, ...params } = useParams<ScannerProps>();
  const iosheight = useStoreState(state => state.userModel.iosheight);
  const [isReady, setIsReady] = useState(false);
  const leave = useLeave();
  const isWaiting = useRef(true);

  useOnChange([], () => {
    // After a reload in the browser no page waits for the code any more.
    if (!getCode) leave();
    else explain(reason, ['CAMERA']).then(isAllowed => (isAllowed ? setIsReady(true) : leave()));
  });

  function returnCode(code: string) {
    if (!isWaiting.current) return;
    isWaiting.current = false;
    // Closes first, because the callback may open another page.
    leave();
    getCode?.(code);
  }

  return (
    <View style={s.uf1}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      {isReady && <ScanQRCode {...params} iosheight={iosheight} getCode={returnCode} />}
    </View>
  );
}
