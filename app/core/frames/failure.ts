import { NavigationContext } from '@react-navigation/native';
import { isAxiosError } from 'axios';
import { use, useEffect } from 'react';
import { leaveSession } from '../leaveSession';
import { NavigationService } from '../NavigationService';
import type { HttpFailure } from '../request/policies';
import { messageOf } from '../ShownError';
import { session, useStoreState } from '../store';
import { useLatest } from './useLatest';

/** A page that failed with this message is loaded again once the user has signed in. */
const signInFirst = '请登录';

/** Whether such a page still waits. Another request would open the sign-in page again. */
export const waitsForSignIn = (message: string) => message === signInFirst && !session().sessionid;

/**
 * The message for a failed load. If the login was refused (HTTP 400), it also ends the session. Requests
 * that use axios directly go to sites without logins.
 */
export function failureMessage(error: unknown): string {
  const { response, isOldLogin } = (error ?? {}) as Partial<HttpFailure>;
  if (response?.status !== 400 || isAxiosError(error)) return messageOf(error);
  if (!isOldLogin) leaveSession('refused');
  return signInFirst;
}

/** After the sign-in page: loads again if the user has signed in, and otherwise leaves the page. */
export function useReturnFromSignIn(message: string, load: () => void) {
  // Undefined in popups, which belong to no page.
  const navigation = use(NavigationContext);
  const signedIn = useStoreState(state => !!state.userModel.sessionid);
  const isWaiting = message === signInFirst;
  const latest = useLatest({ isWaiting, signedIn, load });

  useEffect(() => {
    if (isWaiting && signedIn) latest.current.load();
  }, [isWaiting, signedIn, latest]);

  useEffect(
    () =>
      navigation?.addListener('focus', () => {
        // Several parts of a page may wait. Only the first of them leaves the page.
        const { isWaiting, signedIn } = latest.current;
        if (isWaiting && !signedIn && navigation.isFocused()) NavigationService.goBack();
      }),
    [navigation, latest],
  );
}
