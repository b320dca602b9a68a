import { type ReactNode, useCallback, useRef } from 'react';
import { ScrollView } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Detail, type DetailRef } from '../../core/frames/Detail';
import { found } from './found';
import { Page } from './Page';
import { ReloadContext } from './reload';
import { useReturn } from './useReturn';

interface Props<T> {
  title: string;
  load: () => Promise<T>;
  children: (record: T) => ReactNode;
  /** Stays below the scrolling page: totals, the main action. */
  footer?: (record: T) => ReactNode;
  /** Loads again whenever the user comes back to it, for records that other pages change. */
  reloadOn?: 'show' | 'focus';
}

/** A page that shows one record. */
export function DetailScreen<T>({ title, load, children, footer, reloadOn = 'show' }: Props<T>) {
  const detail = useRef<DetailRef<T>>(null);
  const reload = useCallback(async () => {
    await detail.current?.reload();
  }, []);
  useReturn(reloadOn === 'focus' ? reload : undefined);
  return (
    <Page title={title}>
      <ReloadContext value={reload}>
        <Detail<T>
          ref={detail}
          getData={async () => found(await load())}
          render={record => (
            <>
              <ScrollView style={s.uf1} contentContainerStyle={s.pb(16)}>
                {children(record)}
              </ScrollView>
              {footer?.(record)}
            </>
          )}
        />
      </ReloadContext>
    </Page>
  );
}
