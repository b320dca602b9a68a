import { createContext, useContext } from 'react';
import { useReloadInFront } from './useOnReturn';

/** Loads the surrounding page again. */
export const ReloadContext = createContext<() => Promise<void>>(async () => {});

export function useReload() {
  const reload = useContext(ReloadContext);
  const reloadInFront = useReloadInFront();
  return () => {
    reloadInFront();
    return reload();
  };
}
