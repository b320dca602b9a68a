import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { failureMessage, useReturnFromSignIn } from './failure';
import { Overlay, Retry, Spinner } from './parts';
import { useKeyboardHeight } from './useKeyboardHeight';

export interface DetailRef<T> {
  reload(): Promise<void>;
  openLoading(): void;
  closeLoading(): void;
  getDetailData(): T;
  forceUpdate(): void;
}

interface Props<T> {
  /** May show what has arrived while the rest is still on its way. */
  getData: (show: (data: T) => void) => Promise<T>;
  render: (data: T, setData: (data: T) => void, keyboardHeight: number) => ReactNode;
  /** The screen starts the first load by itself, through `reload`. */
  notGet?: boolean;
  ref?: Ref<DetailRef<T>>;
}

/** A page that shows one loaded record: spinner, content, or the failure as a retry. */
export function Detail<T>({ getData, render, notGet, ref }: Props<T>) {
  const [page, setPage] = useState({ data: {} as T, loaded: false, loading: false, errMsg: '' });
  const keyboardHeight = useKeyboardHeight();
  const turn = useRef(0);
  const change = (changes: Partial<typeof page>) => setPage(now => ({ ...now, ...changes }));

  async function load() {
    const mine = ++turn.current;
    const show = (data: T) => {
      if (mine === turn.current) change({ data, loaded: true, loading: false, errMsg: '' });
    };
    try {
      show(await getData(show));
    } catch (error) {
      if (mine !== turn.current) return;
      // What still comes of a failed load must not cover the failure.
      turn.current++;
      change({ loaded: true, loading: false, errMsg: failureMessage(error) });
    }
  }

  const reload = () => {
    change({ loading: true });
    return load();
  };

  useEffect(() => {
    if (!notGet) load();
    return () => {
      turn.current++;
    };
  }, []);
  useReturnFromSignIn(page.errMsg, reload);
  useImperativeHandle(ref, () => ({
    reload,
    openLoading: () => change({ loading: true }),
    closeLoading: () => change({ loading: false }),
    getDetailData: () => page.data,
    forceUpdate: () => {},
  }));

  if (page.errMsg) return <Retry message={page.errMsg} load={load} />;
  if (!page.loaded) return <Spinner />;
  return (
    <View style={s.uf1}>
      {page.loading && <Overlay />}
      {render(page.data, data => change({ data }), keyboardHeight)}
      {keyboardHeight > 0 && <View style={s.h_(keyboardHeight)} />}
    </View>
  );
}
