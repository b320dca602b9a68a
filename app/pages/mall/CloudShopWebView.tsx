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
import { bridgeOf } from './cloud/bridge';

const CloudShopTopBand = () => {
  const inset = useStoreState(({ userModel }) => userModel.iosheight);
  return <View style={[s.h_(isAndroid ? 5 : inset), s.bgColor('#fff')]} />;
};

/** The partner's shop in the cloud: a site with a header of its own, which also closes it. */
export default function CloudShopWebView() {
  const leave = useLeave();
  const [bridge] = useState(() => bridgeOf(leave));
  useEffect(() => void bridge.learnStores(), [bridge]);
  // Nothing on the page would lead back.
  if (!HostConfig.cloudShop) return <WebPage title="云店" url={undefined} />;
  return (
    <View style={[s.uf1, s.bgColor('#fff')]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
      <CloudShopTopBand />
      <WebContent url={`${HostConfig.cloudShop}/mb/home?source=1`} trusted={bridge} />
    </View>
  );
}
