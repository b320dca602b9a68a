import { AppState, type AppStateStatus } from 'react-native';

/** Calls back at every change between "active", "inactive" and "background"; returns the release. */
export function onAppState(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Calls back when the user returns from another app; a question of the system doesn't count. */
export function onReturn(listener: () => void): () => void {
  let away = false;
  return onAppState(state => {
    if (state === 'active' && away) listener();
    if (state !== 'inactive') away = state === 'background';
  });
}
