import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { failureMessage } from '../core/frames/failure';
import { Toast } from '../core/kit';

/** Screens may store anything in their page object. */
// biome-ignore lint/suspicious/noExplicitAny: each screen has its own fields
type AnyScreen = any;
type State = Record<string, AnyScreen>;
// biome-ignore lint/suspicious/noConfusingVoidType: loaders may return nothing
type Load = Promise<State | undefined | void>;
type Navigation = NavigationProp<ParamListBase>;

interface PageState extends State {
  /** True until the first load ends. */
  firstLoading: boolean;
  loading: boolean;
  /** The error message of a failed first load. */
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
  [name: string]: AnyScreen;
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
  /** Runs a load, and updates the page's state and error message. Never rejects. */
  call(load: Load | undefined): Promise<void>;
}

function create(definition: Definition, navigation: Navigation, rerender: () => void): PageObject {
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
    rerender();
  };

  let loads = 0;
  /** The number of the load that set each field last. Older loads don't overwrite it when they end later. */
  const lastLoadOf: Record<string, number> = {};
  const isNewer = (load: number, field: string) => load >= (lastLoadOf[field] ?? 0);

  async function call(load: Load | undefined) {
    if (typeof load?.then !== 'function') return;
    const loadNumber = ++loads;
    // After a failed first load, the next one counts as the first.
    if (state.errMsg) setState({ errMsg: '', firstLoading: true });
    else if (!state.firstLoading) setState({ loading: true });
    try {
      const newFields = Object.entries((await load) ?? {}).filter(([field]) =>
        isNewer(loadNumber, field),
      );
      for (const [field] of newFields) lastLoadOf[field] = loadNumber;
      setState({ ...Object.fromEntries(newFields), loading: false, firstLoading: false });
    } catch (error) {
      const message = failureMessage(error);
      // Without content, the page shows the error. Later a toast does, so that the content stays visible.
      if (state.firstLoading) state.errMsg = message;
      else Toast.fail(message);
      setState({ loading: false, firstLoading: false });
    }
  }

  const refs = Object.entries(definition.refs ?? {}).map(([name, value]) => [
    name,
    { current: value },
  ]);
  return {
    onCreate() {},
    onDestroy() {},
    onFocus() {},
    onBlur() {},
    forceUpdate: rerender,
    setState,
    call,
    destroyFuns: [],
    data: undefined,
    ...definition,
    navigation,
    state,
    refs: Object.fromEntries(refs),
  };
}

/** Calls `onFocus` and `onBlur`. Returns a function that calls `onFocus` if the page is already visible. */
function watchFocus(page: PageObject) {
  let hasFocus = false;
  const focus = (event: unknown) => {
    if (!hasFocus && !page.state.firstLoading) page.onFocus(event);
    hasFocus = true;
  };
  const blur = (event: unknown) => {
    hasFocus = false;
    page.onBlur(event);
  };
  page.destroyFuns = [
    page.navigation.addListener('focus', focus),
    page.navigation.addListener('blur', blur),
  ];
  return () => page.navigation.isFocused() && focus({ type: 'focus' });
}

/**
 * A screen's state, loaders and lifecycle callbacks in one object. Only the first definition is used; `data`
 * is updated at every render.
 * @deprecated Use a plain component, with the blocks of `screen/`.
 */
export function useClass(definition: Definition, data?: unknown): PageObject {
  const navigation = useNavigation<Navigation>();
  const [renderCount, setRenderCount] = useState(0);
  const pageRef = useRef<PageObject>(undefined);
  pageRef.current ??= create(definition, navigation, () => setRenderCount(count => count + 1));
  const page = pageRef.current;
  page.navigation = navigation;
  page.data = data;

  useEffect(() => {
    const show = watchFocus(page);
    page.onCreate();
    if (page.getData) page.call(page.getData());
    if (page.getList) page.call(page.getList(page.state.pageIndex, page.state.pageSize));
    if (!page.getData && !page.getList) page.state.firstLoading = false;
    // The page's code may load after its first focus event.
    show();
    return () => {
      for (const unsubscribe of page.destroyFuns) unsubscribe();
      page.onDestroy();
    };
  }, [page]);

  // A new object makes memoised children render again. State and refs are shared.
  return renderCount ? { ...page } : page;
}
