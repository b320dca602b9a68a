import { createContext } from 'react';

/** Whether what is drawn here ends above the keyboard by itself. */
export const RoomMade = createContext(false);
