import { Fragment, type ReactNode, useEffect, useSyncExternalStore } from 'react';

let opened = 0;
let dialogs: ReactNode[] = [];
const watchers = new Set<() => void>();

function show(next: ReactNode[]) {
  dialogs = next;
  for (const changed of watchers) changed();
}

function watch(changed: () => void) {
  watchers.add(changed);
  return () => watchers.delete(changed);
}

/** Shows a dialog until it gives its answer: nothing when it is closed without one. */
export const open = <T,>(draw: (answer: (value?: T) => void) => ReactNode) =>
  new Promise<T | undefined>(resolve => {
    opened += 1;
    const dialog = (
      <Fragment key={opened}>
        {draw(value => {
          show(dialogs.filter(other => other !== dialog));
          resolve(value);
        })}
      </Fragment>
    );
    show([...dialogs, dialog]);
  });

/** Where the dialogs are drawn that code opens; one asked for too early waits here. */
export function DialogHost() {
  useEffect(() => () => show([]), []);
  return useSyncExternalStore(watch, () => dialogs);
}
