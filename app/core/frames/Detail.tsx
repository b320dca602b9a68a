import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { failureMessage, useReturnFromSignIn, waitsForSignIn } from './failure';
import { Overlay, Retry, Spinner } from './loadStates';
import { useKeyboardHeight } from './useKeyboardHeight';
import { useLatestState } from './useLatestState';
import { useOnChange } from './useOnChange';

export interface DetailRef<T> {
  reload(): Promise<void>;
  openLoading(): void;
  closeLoading(): void;
  getDetailData(): T;
  forceUpdate(): void;
}

interface Props<T> {
  /** Can call `show` with a part of the data before everything is loaded. */
  getData: (show: (data: T) => void) => Promise<T>;
  render: (data: T, setData: (data: T) => void, keyboardHeight: number) => ReactNode;
  /** Loads nothing by itself: the screen calls `reload`. */
  notGet?: boolean;
  /** The content makes room for the keyboard itself. */
  noKeyBoardHeight?: boolean;
  ref?: Ref<DetailRef<T>>;
}

/** Loads a record and shows it. Meanwhile there is a spinner, and after a failure a retry. */
export function Detail<T>({ getData, render, notGet, noKeyBoardHeight, ref }: Props<T>) {
  const { state, latest, change } = useLatestState({
    data: {} as T,
    firstLoading: true,
    loading: false,
    errMsg: '',
  });
  const keyboardHeight = useKeyboardHeight();
  const lastRequest = useRef(0);

  async function load() {
    const request = ++lastRequest.current;
    const show = (data: T) => {
      if (request !== lastRequest.current) return;
      change({ data, firstLoading: false, loading: false, errMsg: '' });
    };
    try {
      show(await getData(show));
    } catch (error) {
      if (request !== lastRequest.current) return;
      // Data that still arrives after a failed load must not replace the error message.
      lastRequest.current++;
      change({ firstLoading: false, loading: false, errMsg: failureMessage(error) });
    }
  }

  const reload = () => {
    change({ loading: true });
    return load();
  };

  useOnChange([], () => {
    if (!notGet) load();
    return () => {
      lastRequest.current++;
    };
  });
  useReturnFromSignIn(state.errMsg, reload);
  useImperativeHandle(ref, () => ({
    async reload() {
      if (!waitsForSignIn(latest.current.errMsg)) await reload();
    },
    openLoading: () => change({ loading: true }),
    closeLoading: () => change({ loading: false }),
    getDetailData: () => latest.current.data,
    forceUpdate: () => {},
  }));

  const { data, firstLoading, loading, errMsg } = state;
  if (firstLoading) return <Spinner />;
  return (
    <View style={s.uf1}>
      {loading && <Overlay />}
      {errMsg ? (
        <Retry message={errMsg} load={load} />
      ) : (
        render(data, changed => change({ data: changed }), keyboardHeight)
      )}
      {keyboardHeight > 0 && !noKeyBoardHeight && <View style={s.h_(keyboardHeight)} />}
    </View>
  );
}
