import type { ReactNode } from 'react';
import { EmptyData } from '../../components/EmptyData';
import { FocusAwareStatusBar } from '../../components/FocusAwareStatusBar';
import { Page } from '../../components/screen/Page';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { NavigationService } from '../../core/NavigationService';
import { useStoreState } from '../../core/store';
import { NotLoginPlaceholder } from './NotLoginPlaceholder';

/** Leads visitors to the sign-in page or to their registration. */
export const Visitor = () => (
  <NotLoginPlaceholder
    onPress={() => NavigationService.open('Login', { reload: () => {}, showLogin: true })}
    onPress1={() => NavigationService.open('Registered')}
  />
);

interface Props {
  /** Of the header above the way to the sign-in page; there is none without it. */
  title?: string;
  /** Nobody is asked to sign in: the role alone counts. */
  roleOnly?: boolean;
  children: ReactNode;
}

/** A page for those who trade with the maker or an agent. Nothing is asked for anybody else. */
export function Gate({ title, roleOnly, children }: Props) {
  const { ssoLoginToken, zyPartInfo, fxPartInfo } = useStoreState(state => state.userModel);
  if (!ssoLoginToken && !roleOnly) {
    return title ? (
      <Page title={title}>
        <Visitor />
      </Page>
    ) : (
      <>
        <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
        <Visitor />
      </>
    );
  }
  if (!zyPartInfo?.length && !fxPartInfo?.length)
    return <EmptyData type="无权限" style={[s.w100, s.h100]} />;
  return children;
}
