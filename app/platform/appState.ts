import { AppState, type AppStateStatus } from 'react-native';

/** Tells of every change between "active", "inactive" and "background"; returns the release. */
export function onAppState(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Tells when the app comes back from behind another one; a system's question before it is no leaving. */
export function onReturn(listener: () => void): () => void {
  let away = false;
  return onAppState(state => {
    if (state === 'active' && away) listener();
    if (state !== 'inactive') away = state === 'background';
  });
}
