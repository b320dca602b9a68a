import { createContext } from 'react';

/** Whether a surrounding component already makes room for the keyboard. */
export const KeyboardHandled = createContext(false);
