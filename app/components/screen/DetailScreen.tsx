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
  /** What `load` depends on, if the user can change that on the page: then the record loads again. */
  dependsOn?: unknown;
  /** Its cards, from the top. */
  children: (record: T) => ReactNode;
  /** What can be done with it, at the bottom of the page. */
  actions?: Action<T>[];
  /** One of them that the page was opened for: it begins by itself. */
  startAction?: Action<T>;
  /** The page itself doesn't scroll: its parts do. */
  noScroll?: boolean;
  /** Whatever else stays below the scrolling page: totals, a choice. */
  footer?: (record: T) => ReactNode;
  /** Loads again whenever the user comes back to it, for records that other pages change. */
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
  const question = JSON.stringify(dependsOn);
  const asked = useRef(question);
  useEffect(() => {
    if (asked.current === question) return;
    asked.current = question;
    reload();
  }, [question, reload]);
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
