import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import { useLatest } from '../../core/frames/useLatest';
import { confirm } from '../../core/popups/dialogs';
import { onReturn } from '../../platform/appState';
import { clipboard } from '../../platform/clipboard';

/** Milliseconds. Android lets an app read the clipboard only once the app has the focus again. */
const FOCUS_DELAY = 100;

const dialogTexts = { title: '是否使用剪切板地址？', cancel: '暂不使用', ok: '使用' };

/** Offers to use a text that was copied elsewhere, when the user comes back to the form. */
export function useClipboardOffer(use: (text: string) => void) {
  const navigation = useNavigation();
  const latestUse = useLatest(use);
  const offering = useRef(false);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    async function offer() {
      const copied = (await clipboard.read().catch(() => '')).trim();
      if (!copied || offering.current) return;
      offering.current = true;
      if (await confirm({ ...dialogTexts, content: copied })) latestUse.current(copied);
      offering.current = false;
    }
    // Only after a return, because iPhones ask the user whenever an app reads the clipboard.
    const release = onReturn(() => {
      clearTimeout(timer);
      if (!navigation.isFocused()) return;
      Keyboard.dismiss();
      timer = setTimeout(offer, FOCUS_DELAY);
    });
    return () => {
      clearTimeout(timer);
      release();
    };
  }, [navigation, latestUse]);
}
