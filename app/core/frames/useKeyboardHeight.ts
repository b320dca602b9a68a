import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { isIOS } from '../PlatformFlags';

/** Room that the keyboard takes; Android makes it by itself. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isIOS) return;
    const shown = Keyboard.addListener('keyboardWillShow', event =>
      setHeight(event.endCoordinates.height),
    );
    const hidden = Keyboard.addListener('keyboardWillHide', () => setHeight(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return height;
}
