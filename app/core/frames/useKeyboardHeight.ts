import { use, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { KeyboardHandled } from '../kit/keyboardHandled';
import { isIOS } from '../PlatformFlags';

/** The height of an iPhone's keyboard. 0 in pages and popups, which already make room for it. */
export function useKeyboardHeight(): number {
  const isHandled = use(KeyboardHandled);
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isIOS || isHandled) return;
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) =>
        setHeight(endCoordinates.height),
      ),
      Keyboard.addListener('keyboardWillHide', () => setHeight(0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [isHandled]);
  return height;
}
