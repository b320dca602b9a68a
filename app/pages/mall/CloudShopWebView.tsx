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
import { isAndroid } from '../../core/PlatformFlags';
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
  useEffect(() => void bridge.updateStores(), [bridge]);
  // Without the site there would be no button to go back.
  if (!HostConfig.cloudShop) return <WebPage title="云店" url={undefined} />;
  return (
    <View style={[s.uf1, s.bgColor('#fff')]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      <CloudShopTopBand />
      <WebContent url={`${HostConfig.cloudShop}/mb/home?source=1`} trusted={bridge} />
    </View>
  );
}
