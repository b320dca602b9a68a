import { useState } from 'react';
import { type Check, check } from '../check';
import { criteriaTerms, emptiedCriteria } from './answers';
import { CriteriaDrawer } from './CriteriaDrawer';
import type { Terms } from './criteria';
import { CriterionHead, FilterBar } from './FilterBar';
import { SearchBox } from './SearchBox';
import { Tabs } from './Tabs';
import type { ListTerms, Narrowing } from './useTerms';

export interface HeadOf extends Narrowing {
  /** What the drawer's answers must not be: it stays open and tells why. */
  checks?: Check<Terms>[];
  /** "重置" in the drawer asks the list anew, without waiting for "确定"; "bar": it empties the bar, too. */
  resetsAtOnce?: boolean | 'bar';
  /** The drawer's answers stand alone: "确定" empties the bar. */
  drawerClearsBar?: boolean;
}

/** All that stands above a list to narrow it. */
export function ListHead({ of, list }: { of: HeadOf; list: ListTerms }) {
  const { tabs, search, checks = [], resetsAtOnce, drawerClearsBar } = of;
  const [filtering, setFiltering] = useState(false);
  const { terms, bar, drawer, answers, options, answer, type } = list;

  function open() {
    options.prepare(drawer);
    setFiltering(true);
  }
  return (
    <>
      {tabs && <Tabs of={tabs} value={terms[tabs.term]} onChange={type} />}
      {search && (
        <SearchBox
          of={search}
          beside={search.filter && <CriterionHead wide of={search.filter} list={list} />}
          onChange={text => type({ [search.term]: text })}
        />
      )}
      {(bar.length > 0 || drawer.length > 0) && (
        <FilterBar bar={bar} list={list} onFilter={drawer.length ? open : undefined} />
      )}
      {filtering && (
        <CriteriaDrawer
          criteria={drawer}
          answers={answers}
          options={options}
          onClose={() => setFiltering(false)}
          onReset={
            resetsAtOnce
              ? nothing =>
                  answer({ ...(resetsAtOnce === 'bar' && emptiedCriteria(bar)), ...nothing })
              : undefined
          }
          onOk={async changes => {
            await check(criteriaTerms(drawer, changes), checks);
            setFiltering(false);
            answer({ ...(drawerClearsBar && emptiedCriteria(bar)), ...changes });
          }}
        />
      )}
    </>
  );
}
