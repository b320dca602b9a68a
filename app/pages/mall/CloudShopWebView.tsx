import { useEffect, useState } from 'react';
import { View } from 'react-native';
import {
  FocusAwareStatusBar,
  AtomicStyles as s,
  useLeave,
  WebContent,
  WebPage,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';
import { isAndroid, isWeb } from '../../core/PlatformFlags';
import { useStoreState } from '../../core/store';
import { createBridge } from './cloud/bridge';

const CloudShopTopBand = () => {
  const inset = useStoreState(({ userModel }) => userModel.iosheight);
  return <View style={[s.h_(isAndroid ? 5 : inset), s.bgColor('#fff')]} />;
};

/** The partner's cloud shop. The site has its own header, with a button that closes this page. */
export default function CloudShopWebView() {
  const leave = useLeave();
  const [bridge] = useState(() => createBridge(leave));
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => void bridge.updateStores(), [bridge]);
  const url = HostConfig.cloudShop ? `${HostConfig.cloudShop}/mb/home?source=1` : undefined;
  // The site has a button to go back, but it only works on phones, and only if the site opens.
  if (!url || isWeb || hasFailed) return <WebPage title="云店" url={url} trusted={bridge} />;
  return (
    <View style={[s.uf1, s.bgColor('#fff')]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      <CloudShopTopBand />
      <WebContent url={url} trusted={bridge} onFailure={() => setHasFailed(true)} />
    </View>
  );
}
