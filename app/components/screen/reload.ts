import { createContext, useContext } from 'react';
import { useReloadInFront } from './useOnReturn';

/** Loads the page again that a part of it stands in. */
export const ReloadContext = createContext<() => Promise<void>>(async () => {});

export function useReload() {
  const reload = useContext(ReloadContext);
  const late = useReloadInFront();
  return () => {
    late();
    return reload();
  };
}
