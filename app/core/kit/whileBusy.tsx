import { NavigationRouteContext } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { askBeforeUnload } from '../../platform/askBeforeUnload';
import { NavigationService } from '../NavigationService';
import { layers, VisibleWithPage } from './layers';
import { useCovered } from './popups';
import { ToastMessage } from './Toast';
import { useDismissal } from './useDismissal';
import { useScreenReader } from './useScreenReader';

function Cover({ text }: { text: string }) {
  const { popup, dialog } = useDismissal(undefined, 'cover');
  const screenReaderProps = useScreenReader(popup, dialog);
  // After a reload, users wouldn't know whether their order was sent.
  useEffect(askBeforeUnload, []);
  // No spinner while a question waits for the user.
  const showsSpinner = !useCovered(popup);
  return (
    <View
      {...screenReaderProps}
      ref={dialog}
      accessible
      aria-busy
      aria-label="请稍候"
      style={StyleSheet.absoluteFill}
    >
      {showsSpinner && <ToastMessage text={text} busy mask />}
    </View>
  );
}

/**
 * Covers the page with a spinner while `work` runs, so that nothing on it can be pressed. Messages don't
 * replace it, and the back key does nothing. Questions that `work` asks are shown above it. For longer
 * work, `text` says what is going on.
 */
export async function whileBusy<T>(work: Promise<T>, text = ''): Promise<T> {
  const page = NavigationService.getCurrentNav();
  const cover = layers.add(
    <NavigationRouteContext value={page}>
      <VisibleWithPage>
        <Cover text={text} />
      </VisibleWithPage>
    </NavigationRouteContext>,
    'cover',
  );
  try {
    return await work;
  } finally {
    layers.remove(cover);
  }
}
