import { createContext, useContext } from 'react';

/** Loads the page again that a part of it stands in. */
export const ReloadContext = createContext<() => Promise<void>>(async () => {});

export const useReload = () => useContext(ReloadContext);
