import { NavigationContext } from '@react-navigation/native';
import { isAxiosError } from 'axios';
import { use, useEffect } from 'react';
import { leaveSession } from '../leaveSession';
import { NavigationService } from '../NavigationService';
import type { HttpFailure } from '../request/policies';
import { messageOf } from '../ShownError';
import { useStoreState } from '../store';
import { useLatest } from './useLatest';

/** A page that failed with this message loads by itself once the user has signed in again. */
const signInFirst = '请登录';

/**
 * What a failed load tells the user. A refused login (HTTP 400) ends the session first; sites that are
 * asked without the request core know no logins.
 */
export function failureMessage(error: unknown): string {
  const { response, late } = (error ?? {}) as Partial<HttpFailure>;
  if (response?.status !== 400 || isAxiosError(error)) return messageOf(error);
  if (!late) leaveSession('refused');
  return signInFirst;
}

/** Back from the sign-in page: loads again if the user has signed in, else leaves the page. */
export function useReturnFromSignIn(message: string, load: () => void) {
  // A popup belongs to no page, so none is left.
  const navigation = use(NavigationContext);
  const signedIn = useStoreState(state => !!state.userModel.sessionid);
  const waiting = message === signInFirst;
  const now = useLatest({ waiting, signedIn, load });

  useEffect(() => {
    if (waiting && signedIn) now.current.load();
  }, [waiting, signedIn, now]);

  useEffect(
    () =>
      navigation?.addListener('focus', () => {
        // Several parts of one page may wait, and only the first of them leaves it.
        const { waiting, signedIn } = now.current;
        if (waiting && !signedIn && navigation.isFocused()) NavigationService.goBack();
      }),
    [navigation, now],
  );
}
