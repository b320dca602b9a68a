import { use, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { KeyboardHandled } from '../kit/keyboardHandled';
import { isIOS } from '../PlatformFlags';

/** The height of an iPhone's keyboard; 0 in pages and popups, which make room by themselves. */
export function useKeyboardHeight(): number {
  const made = use(KeyboardHandled);
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isIOS || made) return;
    const listening = [
      Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) =>
        setHeight(endCoordinates.height),
      ),
      Keyboard.addListener('keyboardWillHide', () => setHeight(0)),
    ];
    return () => {
      for (const one of listening) one.remove();
    };
  }, [made]);
  return height;
}
