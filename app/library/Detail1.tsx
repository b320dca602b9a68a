/*
 * Chooses what a page shows from the state of its page object: an error with a retry, a spinner
 * for the first load, or the content with an overlay during later loads.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Overlay, Retry, Spinner } from '../core/frames/loadStates';
import { useKeyboardHeight } from '../core/frames/useKeyboardHeight';
import type { PageObject } from './useClass';

interface Props {
  that: PageObject;
  header?: ReactNode;
  render: (keyboardHeight: number) => ReactNode;
}

/** Repeats the first load. Lists start at their first page again. */
function retry({ state, getData, getList, call }: PageObject) {
  // Without `getData` this entry is just a falsy value, which `Promise.all` accepts.
  const loads = [getData && call(getData())];
  if (getList) {
    const { initPageIndex, initPageSize } = state;
    // The paging state is reset before `getList` is called, so the list's request and its state
    // agree on the first page.
    Object.assign(state, { pageIndex: initPageIndex, pageSize: initPageSize });
    Object.assign(state, { total: 0, totalPage: 0 });
    loads.push(call(getList(initPageIndex, initPageSize)));
  }
  return Promise.all(loads);
}

/** Shows the spinner, the error or the content of a page made with `useClass`. */
export function Detail1({ that, header, render }: Props) {
  // Stays above the early returns because hooks must run in the same order on every render.
  const keyboardHeight = useKeyboardHeight();
  if (!that) return <Retry message="Detail组件必须传that" />;
  const { errMsg, firstLoading, loading, keyBoardHeight } = that.state;
  // Checked before `firstLoading`, so an error shows even if that flag is still set.
  if (errMsg) return <Retry message={errMsg} load={() => retry(that)} />;
  if (firstLoading) return <Spinner />;
  return (
    <View style={s.uf1}>
      {header}
      {loading && <Overlay />}
      {render(keyboardHeight)}
      {keyBoardHeight > 0 && <View style={s.h_(keyBoardHeight)} />}
    </View>
  );
}
