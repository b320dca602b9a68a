import type { ReactNode } from 'react';
import { View } from 'react-native';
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
    onPress={() => NavigationService.open('Login', { reload: () => {} })}
    onPress1={() => NavigationService.open('Registered')}
  />
);

interface Props {
  /** Of the header above whatever stands in place of the page; there is none without it. */
  title?: string;
  /** Nobody is asked to sign in: the role alone counts. */
  roleOnly?: boolean;
  children: ReactNode;
}

/** A page for those who trade with the maker or an agent. Nothing is asked for anybody else. */
export function Gate({ title, roleOnly, children }: Props) {
  const { ssoLoginToken, zyPartInfo, fxPartInfo } = useStoreState(state => state.userModel);
  const framed = (content: ReactNode) => (title ? <Page title={title}>{content}</Page> : content);
  if (!ssoLoginToken && !roleOnly) {
    return framed(
      <>
        <FocusAwareStatusBar barStyle="dark-content" backgroundColor="#fff" />
        <Visitor />
      </>,
    );
  }
  if (!zyPartInfo?.length && !fxPartInfo?.length)
    return framed(
      <View style={s.uf1}>
        <EmptyData type="无权限" style={[s.w100, s.h100]} />
      </View>,
    );
  return children;
}
