import { Fragment, type ReactNode, useEffect, useSyncExternalStore } from 'react';

let asked = 0;
let open: ReactNode[] = [];
const watchers = new Set<() => void>();

function show(dialogs: ReactNode[]) {
  open = dialogs;
  for (const changed of watchers) changed();
}

function watch(changed: () => void) {
  watchers.add(changed);
  return () => watchers.delete(changed);
}

/** Shows a dialog until it gives its answer: nothing when it is closed without one. */
export const ask = <T,>(draw: (answer: (value?: T) => void) => ReactNode) =>
  new Promise<T | undefined>(resolve => {
    asked += 1;
    const dialog = (
      <Fragment key={asked}>
        {draw(value => {
          show(open.filter(other => other !== dialog));
          resolve(value);
        })}
      </Fragment>
    );
    show([...open, dialog]);
  });

/** Where the dialogs are drawn that code opens; one asked for too early waits here. */
export function DialogHost() {
  useEffect(() => () => show([]), []);
  return useSyncExternalStore(watch, () => open);
}
