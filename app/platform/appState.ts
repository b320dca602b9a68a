import { AppState, type AppStateStatus } from 'react-native';

/** Calls `listener` with each new state; returns a function that removes it. */
export function onAppState(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Calls `listener` when the user returns from another app, but not after a dialog of the system. */
export function onReturn(listener: () => void): () => void {
  let wasInBackground = false;
  return onAppState(state => {
    if (state === 'active' && wasInBackground) listener();
    if (state !== 'inactive') wasInBackground = state === 'background';
  });
}
