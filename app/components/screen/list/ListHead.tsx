import { useState } from 'react';
import { type Check, check } from '../check';
import { answersAfterReset, criteriaTerms } from './answers';
import { CriteriaDrawer } from './CriteriaDrawer';
import type { Terms } from './criteria';
import { FilterBar, FilterButton } from './FilterBar';
import { SearchBox } from './SearchBox';
import { Tabs } from './Tabs';
import type { FilterOptions, ListTerms } from './useTerms';

export interface ListHeadOptions extends FilterOptions {
  /** Checks for the terms of the drawer. After a fault it stays open. */
  checks?: Check<Terms>[];
  /** "重置" in the drawer reloads the list at once, without "确定". With "bar" it also resets the bar. */
  resetsAtOnce?: boolean | 'bar';
  /** "确定" in the drawer resets the bar. */
  drawerClearsBar?: boolean;
}

/** Everything above a list that filters it: tabs, search box, bar and drawer. */
export function ListHead({ of, list }: { of: ListHeadOptions; list: ListTerms }) {
  const { tabs, search, checks = [], resetsAtOnce, drawerClearsBar } = of;
  const [isDrawerOpen, setIsDrawerOpen] = useState(false);
  const { terms, bar, drawer, answers, options, changeAnswers, changeTerms } = list;

  function openDrawer() {
    options.prepare(drawer);
    setIsDrawerOpen(true);
  }
  return (
    <>
      {tabs && <Tabs of={tabs} value={terms[tabs.term]} onChange={changeTerms} />}
      {search && (
        <SearchBox
          of={search}
          beside={search.filter && <FilterButton wide of={search.filter} list={list} />}
          onChange={text => changeTerms({ [search.term]: text })}
        />
      )}
      {(bar.length > 0 || drawer.length > 0) && (
        <FilterBar bar={bar} list={list} onFilter={drawer.length ? openDrawer : undefined} />
      )}
      {isDrawerOpen && (
        <CriteriaDrawer
          criteria={drawer}
          answers={answers}
          options={options}
          onClose={() => setIsDrawerOpen(false)}
          onReset={
            resetsAtOnce
              ? resetAnswers =>
                  changeAnswers({
                    ...(resetsAtOnce === 'bar' && answersAfterReset(bar)),
                    ...resetAnswers,
                  })
              : undefined
          }
          onOk={async changes => {
            await check(criteriaTerms(drawer, changes), checks);
            setIsDrawerOpen(false);
            changeAnswers({ ...(drawerClearsBar && answersAfterReset(bar)), ...changes });
          }}
        />
      )}
    </>
  );
}
