import { AppState, type AppStateStatus } from 'react-native';

/** Tells of every change between "active", "inactive" and "background"; returns the release. */
export function onAppState(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}
