import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { EmptyData } from '../../components/EmptyData';
import { FocusAwareStatusBar } from '../../components/FocusAwareStatusBar';
import { Page } from '../../components/screen/Page';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { NavigationService } from '../../core/NavigationService';
import { useStoreState } from '../../core/store';
import { NotLoginPlaceholder } from './NotLoginPlaceholder';

/** Offers visitors to sign in or to register. */
export const Visitor = () => (
  <NotLoginPlaceholder
    onPress={() => NavigationService.open('Login', { reload: () => {} })}
    onPress1={() => NavigationService.open('Registered')}
  />
);

interface Props {
  /**
   * Title of the page that is shown instead of the content. Null for tabs, which need no header with a way
   * back.
   */
  title: string | null;
  /** Checks only the role, not whether the user is signed in. */
  roleOnly?: boolean;
  children: ReactNode;
}

/**
 * Shows its content only to users who trade with the maker or an agent. Nothing is loaded for
 * others.
 */
export function Gate({ title, roleOnly, children }: Props) {
  const user = useStoreState(state => state.userModel);
  const isSigningIn = useStoreState(state => !!state.systemModel.leftBy);
  const shownTo = useRef(user);
  // A user whose login has ended gets the page back with everything that was entered.
  if (!isSigningIn) shownTo.current = user;
  const { ssoLoginToken, zyPartInfo, fxPartInfo } = shownTo.current;
  const inPage = (content: ReactNode) =>
    title === null ? content : <Page title={title}>{content}</Page>;
  if (!ssoLoginToken && !roleOnly) {
    return inPage(
      <>
        <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
        <Visitor />
      </>,
    );
  }
  if (!zyPartInfo?.length && !fxPartInfo?.length)
    return inPage(
      <View style={s.uf1}>
        <EmptyData type="无权限" style={[s.w100, s.h100]} />
      </View>,
    );
  return children;
}
