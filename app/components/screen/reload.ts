import { createContext, useContext } from 'react';
import { useReloadInFront } from './useOnReturn';

export const ReloadContext = createContext<() => Promise<void>>(async () => {});

export function useReload() {
  const reload = useContext(ReloadContext);
  const reloadInFront = useReloadInFront();
  return () => {
    reloadInFront();
    return reload();
  };
}
