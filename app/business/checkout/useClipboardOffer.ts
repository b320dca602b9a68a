import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import { useCurrent } from '../../core/frames/useCurrent';
import { confirm } from '../../core/popups/dialogs';
import { onReturn } from '../../platform/appState';
import { clipboard } from '../../platform/clipboard';

/** Android lets an app read the clipboard only once it has the focus again. */
const FOCUS = 100;

const wording = { title: '是否使用剪切板地址？', cancel: '暂不使用', ok: '使用' };

/** Offers what was copied elsewhere when the user comes back to the form with it. */
export function useClipboardOffer(use: (text: string) => void) {
  const navigation = useNavigation();
  const now = useCurrent(use);
  const offering = useRef(false);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    async function offer() {
      const copied = (await clipboard.read().catch(() => '')).trim();
      if (!copied || offering.current) return;
      offering.current = true;
      if (await confirm({ ...wording, content: copied })) now.current(copied);
      offering.current = false;
    }
    // iPhones ask the user at every look into the clipboard.
    const release = onReturn(() => {
      clearTimeout(timer);
      if (!navigation.isFocused()) return;
      Keyboard.dismiss();
      timer = setTimeout(offer, FOCUS);
    });
    return () => {
      clearTimeout(timer);
      release();
    };
  }, [navigation, now]);
}
