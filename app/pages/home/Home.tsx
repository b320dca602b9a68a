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
import { HomeFigures } from './home/HomeFigures';
import { HomeHeader } from './home/HomeHeader';
import { Notices } from './home/Notices';
import { ServiceButton } from './home/ServiceButton';
import { Shortcuts } from './home/Shortcuts';
import { useDuties } from './home/useDuties';
import { usePictures } from './home/usePictures';
import { hasTasks } from './home/view';

const Ground = ({ children }: { children: ReactNode }) => (
  <View style={[s.uf1, s.bgColor(palette.page)]}>
    <FocusAwareStatusBar translucent barStyle="light-content" backgroundColor="transparent" />
    {children}
  </View>
);

/** Where the day starts: what is new, what waits, and how business goes. */
export default function Home() {
  useDuties();
  const pictures = usePictures();
  const signedIn = useStoreState(({ userModel }) => !!userModel.ssoLoginToken);
  const tasks = useStoreState(({ userModel }) => !!userModel.ssoLoginToken && hasTasks(userModel));
  // The header and the menu are drawn first, so that they show at once.
  const rest = useDeferredValue(true, false);
  const header = <HomeHeader {...pictures} />;

  if (tasks)
    return (
      <Ground>
        {header}
        <GridTasks />
      </Ground>
    );
  return (
    <Ground>
      <TopScroll contentStyle={s.pb(24)}>
        {header}
        <View style={[s.mt(-14), s.radiusTL(14), s.radiusTR(14), s.bgColor('#fff')]}>
          <NavigatRegNew />
        </View>
        {rest && (
          <>
            <RecentlyUsed />
            <MessageCenter />
            <HomeFigures />
            {signedIn && <Shortcuts />}
          </>
        )}
      </TopScroll>
      {rest && (
        <>
          <ServiceButton />
          <Notices />
          <AnnualInvitation pictures={pictures.value} />
        </>
      )}
    </Ground>
  );
}
