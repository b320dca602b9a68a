import { createContext } from 'react';

/** Whether something around this component already keeps it above the keyboard. */
export const KeyboardHandled = createContext(false);
