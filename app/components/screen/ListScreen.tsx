import { type ReactElement, type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { List, type ListRef } from '../../core/frames/List';
import { useCurrent } from '../../core/frames/useCurrent';
import type { PageOf } from '../../core/frames/usePages';
import { EmptyData } from '../EmptyData';
import { type Check, check } from './check';
import {
  type Answers,
  answered,
  type Choice,
  type Criterion,
  initially,
  type Terms,
  termsOf,
} from './list/criteria';
import { Drawer } from './list/Drawer';
import { FilterBar } from './list/FilterBar';
import { SearchBox } from './list/SearchBox';
import { Tabs, type TabsOf } from './list/Tabs';
import { useOptions } from './list/useOptions';
import { Page } from './Page';
import { ReloadContext } from './reload';
import { useReturn } from './useReturn';

interface Props<Row> {
  /** Without it the list is a part of another page: one of its tabs. */
  title?: string;
  /** Terms that the list always starts from; new ones ask it anew. */
  terms?: Terms;
  tabs?: TabsOf;
  search?: { term: string; placeholder: string };
  /** Quick choices above the list. */
  bar?: Choice[];
  /** Everything that can narrow the list, behind "筛选". */
  drawer?: Criterion[];
  /** What the drawer's answers must not be: it stays open and tells why. */
  checks?: Check<Terms>[];
  /** "重置" in the drawer asks the list anew, without waiting for "确定". */
  resetsAtOnce?: boolean;
  load: (terms: Terms, pageNo: number) => Promise<PageOf<Row>>;
  row: (row: Row, index: number) => ReactElement | null;
  /** What tells the rows apart, where they have no `id` and hold what the user types. */
  keyOf?: (row: Row) => unknown;
  /** Kind of the empty page. */
  empty: string;
  /** Loads again whenever the user comes back to it, for lists that other pages change. */
  reloadOn?: 'show' | 'focus';
  header?: ReactNode;
  footer?: (rows: Row[]) => ReactNode;
}

/** A page with a list that the user narrows by tabs, a search, quick choices and a drawer. */
export function ListScreen<Row>(props: Props<Row>) {
  const {
    title,
    terms: given,
    tabs,
    search,
    bar = [],
    drawer = [],
    load,
    row,
    keyOf,
    empty,
  } = props;
  const { checks = [], resetsAtOnce, reloadOn = 'show', header, footer } = props;
  const list = useRef<ListRef<Row>>(null);
  const criteria = [...bar, ...drawer];
  const [answers, setAnswers] = useState(() => initially(criteria));
  const [typed, setTyped] = useState<Terms>(tabs ? { [tabs.term]: tabs.options[0]?.key } : {});
  const [filtering, setFiltering] = useState(false);

  const terms = { ...given, ...typed, ...termsOf(criteria, answers) };
  const question = JSON.stringify(terms);
  const now = useCurrent(terms);
  const options = useOptions(terms);

  const reload = useCallback(async () => {
    await list.current?.reload(now.current);
  }, [now]);

  useEffect(() => {
    list.current?.scrollToBegin();
    reload();
  }, [question, reload]);
  useReturn(reloadOn === 'focus' ? reload : undefined);

  async function getData(pageNo: number, _size: number, asked: Terms) {
    const page = await load(asked, pageNo);
    // Choices are ready before they are opened, but never hold up the first rows.
    options.prepare(criteria);
    return page;
  }
  const answer = (changes: Answers) => setAnswers(was => answered(criteria, was, changes));

  const body = (
    <>
      {tabs && (
        <Tabs
          of={tabs}
          value={typed[tabs.term]}
          onChange={changes => setTyped(was => ({ ...was, ...changes }))}
        />
      )}
      {search && (
        <SearchBox
          placeholder={search.placeholder}
          onChange={text => setTyped(was => ({ ...was, [search.term]: text }))}
        />
      )}
      {(bar.length > 0 || drawer.length > 0) && (
        <FilterBar
          choices={bar}
          answers={answers}
          options={options}
          onAnswer={answer}
          onFilter={
            drawer.length
              ? () => {
                  options.prepare(drawer);
                  setFiltering(true);
                }
              : undefined
          }
        />
      )}
      {header}
      <ReloadContext value={reload}>
        <List<Row>
          ref={list}
          getData={getData}
          renderItem={row}
          keyOf={keyOf}
          emptyData={size => (
            <EmptyData type={empty} style={[s.w_(size.width), s.h_(size.height)]} />
          )}
          contentStyle={s.pb(12)}
          footer={footer}
        />
      </ReloadContext>
      {filtering && (
        <Drawer
          criteria={drawer}
          answers={answers}
          options={options}
          onClose={() => setFiltering(false)}
          onReset={resetsAtOnce ? answer : undefined}
          onOk={async changes => {
            await check(termsOf(drawer, changes), checks);
            setFiltering(false);
            answer(changes);
          }}
        />
      )}
    </>
  );
  return title === undefined ? (
    <View style={s.uf1}>{body}</View>
  ) : (
    <Page title={title}>{body}</Page>
  );
}
