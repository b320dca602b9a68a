import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { failureMessage } from '../core/frames/failure';
import { Toast } from '../core/kit';

/** Screens keep what they like in their page object. */
// biome-ignore lint/suspicious/noExplicitAny: only the screen knows
type AnyScreen = any;
type State = Record<string, AnyScreen>;
// biome-ignore lint/suspicious/noConfusingVoidType: a loader may end without a word
type Load = Promise<State | undefined | void>;
type Navigation = NavigationProp<ParamListBase>;

interface PageState extends State {
  /** No load has ended yet. */
  firstLoading: boolean;
  loading: boolean;
  /** Why the first load failed. */
  errMsg: string;
}

interface Definition {
  state?: State;
  getData?: () => Load;
  getList?: (pageIndex: number, pageSize: number) => Load;
  onCreate?: () => unknown;
  onDestroy?: () => void;
  onFocus?: (event: unknown) => void;
  onBlur?: (event: unknown) => void;
  refs?: Record<string, unknown>;
  [own: string]: AnyScreen;
}

export interface PageObject extends Definition {
  onCreate(): unknown;
  onDestroy(): void;
  onFocus(event: unknown): void;
  onBlur(event: unknown): void;
  state: PageState;
  refs: Record<string, RefObject<AnyScreen>>;
  navigation: Navigation;
  data: AnyScreen;
  destroyFuns: (() => void)[];
  setState(changes: State): void;
  forceUpdate(): void;
  /** Runs a load through the page's loading and failure rules; never fails. */
  call(load: Load | undefined): Promise<void>;
}

function create(definition: Definition, navigation: Navigation, redraw: () => void): PageObject {
  const state = Object.assign(definition.state ?? {}, {
    firstLoading: true,
    loading: false,
    errMsg: '',
  }) as PageState;
  if (definition.getList) {
    state.pageIndex ||= 0;
    state.pageSize ||= 10;
    Object.assign(state, {
      total: 0,
      totalPage: 0,
      initPageIndex: state.pageIndex,
      initPageSize: state.pageSize,
    });
  }

  const setState = (changes: State) => {
    Object.assign(state, changes);
    redraw();
  };

  let loads = 0;
  /** Which load gave a field last: an older one that ends later does not replace it. */
  const givenBy: Record<string, number> = {};
  const isNewer = (load: number, field: string) => load >= (givenBy[field] ?? 0);

  async function call(load: Load | undefined) {
    if (typeof load?.then !== 'function') return;
    const mine = ++loads;
    // What follows a failed first load is the first again.
    if (state.errMsg) setState({ errMsg: '', firstLoading: true });
    else if (!state.firstLoading) setState({ loading: true });
    try {
      const loaded = Object.entries((await load) ?? {}).filter(([field]) => isNewer(mine, field));
      for (const [field] of loaded) givenBy[field] = mine;
      setState({ ...Object.fromEntries(loaded), loading: false, firstLoading: false });
    } catch (error) {
      const message = failureMessage(error);
      // Without any content the page itself shows the reason; later it would hide what is there.
      if (state.firstLoading) state.errMsg = message;
      else Toast.fail(message);
      setState({ loading: false, firstLoading: false });
    }
  }

  const holders = Object.entries(definition.refs ?? {}).map(([name, value]) => [
    name,
    { current: value },
  ]);
  return {
    onCreate() {},
    onDestroy() {},
    onFocus() {},
    onBlur() {},
    forceUpdate: redraw,
    setState,
    call,
    destroyFuns: [],
    data: undefined,
    ...definition,
    navigation,
    state,
    refs: Object.fromEntries(holders),
  };
}

/** Calls the page when it is shown; returns a function that does so for an open page. */
function watchFocus(page: PageObject) {
  let seen = false;
  const focus = (event: unknown) => {
    if (!seen && !page.state.firstLoading) page.onFocus(event);
    seen = true;
  };
  const blur = (event: unknown) => {
    seen = false;
    page.onBlur(event);
  };
  page.destroyFuns = [
    page.navigation.addListener('focus', focus),
    page.navigation.addListener('blur', blur),
  ];
  return () => page.navigation.isFocused() && focus({ type: 'focus' });
}

/**
 * A screen's state, loaders and life in one record that lives as long as the screen. Only the first
 * definition counts; `data` is handed on at every draw.
 * @deprecated Use a plain component, with the blocks of `screen/`.
 */
export function useClass(definition: Definition, data?: unknown): PageObject {
  const navigation = useNavigation<Navigation>();
  const [draws, setDraws] = useState(0);
  const kept = useRef<PageObject>(undefined);
  kept.current ??= create(definition, navigation, () => setDraws(count => count + 1));
  const page = kept.current;
  page.navigation = navigation;
  page.data = data;

  useEffect(() => {
    const show = watchFocus(page);
    page.onCreate();
    if (page.getData) page.call(page.getData());
    if (page.getList) page.call(page.getList(page.state.pageIndex, page.state.pageSize));
    if (!page.getData && !page.getList) page.state.firstLoading = false;
    // The event of its first show has passed by the time a page's code is there.
    show();
    return () => {
      for (const release of page.destroyFuns) release();
      page.onDestroy();
    };
  }, [page]);

  // A fresh record tells memoised children that something changed; state and refs are shared.
  return draws ? { ...page } : page;
}
