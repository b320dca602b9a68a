import { type ReactNode, useDeferredValue } from 'react';
import { View } from 'react-native';
import {
  FocusAwareStatusBar,
  GridTasks,
  MessageCenter,
  NavigatRegNew,
  palette,
  RecentlyUsed,
  AtomicStyles as s,
  TopScroll,
} from '../../ComponentLibrary';
import { useStoreState } from '../../core/store';
import { AnnualInvitation } from './home/AnnualInvitation';
import { hasTasks } from './home/accountView';
import { HomeFigures } from './home/HomeFigures';
import { HomeHeader } from './home/HomeHeader';
import { Notices } from './home/Notices';
import { ServiceButton } from './home/ServiceButton';
import { Shortcuts } from './home/Shortcuts';
import { useBackgroundTasks } from './home/useBackgroundTasks';
import { usePictures } from './home/usePictures';

const Screen = ({ children }: { children: ReactNode }) => (
  <View style={[s.uf1, s.bgColor(palette.page)]}>
    <FocusAwareStatusBar translucent barStyle="light-content" backgroundColor="transparent" />
    {children}
  </View>
);

/** The home tab: news, pending tasks and the dealer's main figures. */
export default function Home() {
  useBackgroundTasks();
  const pictures = usePictures();
  const isSignedIn = useStoreState(({ userModel }) => !!userModel.ssoLoginToken);
  const showsTasks = useStoreState(
    ({ userModel }) => !!userModel.ssoLoginToken && hasTasks(userModel),
  );
  // The header and the menu are rendered first, so that they appear at once.
  const showsRest = useDeferredValue(true, false);
  const header = <HomeHeader {...pictures} />;

  if (showsTasks)
    return (
      <Screen>
        {header}
        <GridTasks />
      </Screen>
    );
  return (
    <Screen>
      <TopScroll contentStyle={s.pb(24)}>
        {header}
        <View style={[s.mt(-14), s.radiusTL(14), s.radiusTR(14), s.bgColor('#fff')]}>
          <NavigatRegNew />
        </View>
        {showsRest && (
          <>
            <RecentlyUsed />
            <MessageCenter />
            <HomeFigures />
            {isSignedIn && <Shortcuts />}
          </>
        )}
      </TopScroll>
      {showsRest && (
        <>
          <ServiceButton />
          <Notices />
          <AnnualInvitation pictures={pictures.value} />
        </>
      )}
    </Screen>
  );
}
