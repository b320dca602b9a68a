import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Detail, type DetailRef } from '../../core/frames/Detail';
import { type Action, ActionBar, StartAction } from './Actions';
import { mustExist } from './mustExist';
import { Page, type PageProps } from './Page';
import { PageScroll } from './PageScroll';
import { ReloadContext } from './reload';
import { useOnReturn } from './useOnReturn';

interface Props<T> extends Pick<PageProps, 'title' | 'right' | 'onBack'> {
  load: () => Promise<T>;
  /** The record is loaded again when this changes. */
  dependsOn?: unknown;
  children: (record: T) => ReactNode;
  /** Buttons at the bottom of the page. */
  actions?: Action<T>[];
  /** The action for which the page was opened. It starts by itself. */
  startAction?: Action<T>;
  /** The page doesn't scroll, because its parts do. */
  noScroll?: boolean;
  /** Below the scrolling content, for instance totals. */
  footer?: (record: T) => ReactNode;
  /** "focus": loads again whenever the user comes back, for records that other pages change. */
  reloadOn?: 'show' | 'focus';
}

/** A page that shows one record. */
export function DetailScreen<T>(props: Props<T>) {
  const { load, dependsOn, children, actions = [], startAction, noScroll, footer, ...rest } = props;
  const { reloadOn = 'show', ...page } = rest;
  const detail = useRef<DetailRef<T>>(null);
  const reload = useCallback(async () => {
    await detail.current?.reload();
  }, []);
  useOnReturn(reloadOn === 'focus' ? reload : undefined);
  const dependencies = JSON.stringify(dependsOn);
  const loadedFor = useRef(dependencies);
  useEffect(() => {
    if (loadedFor.current === dependencies) return;
    loadedFor.current = dependencies;
    reload();
  }, [dependencies, reload]);
  return (
    <Page {...page}>
      <ReloadContext value={reload}>
        <Detail<T>
          ref={detail}
          getData={async () => mustExist(await load())}
          render={record => (
            <>
              {noScroll ? (
                children(record)
              ) : (
                <PageScroll style={s.uf1} contentContainerStyle={s.pb(16)}>
                  {children(record)}
                </PageScroll>
              )}
              {footer?.(record)}
              <ActionBar of={actions} row={record} />
              {startAction && <StartAction of={startAction} row={record} />}
            </>
          )}
        />
      </ReloadContext>
    </Page>
  );
}
