import { useMemo, useState } from 'react';
import { DrawerFrame } from '../../filter/DrawerFrame';
import { FilterBody } from '../../filter/FilterBody';
import type { FilterField, FilterType } from '../../filter/fields';
import { type CriterionValues, criteriaTerms, emptiedCriteria, idOf, withAnswers } from './answers';
import type { Criterion } from './criteria';
import { isChoice, type LoadedOptions } from './useOptions';

const types: Record<Criterion['kind'], FilterType> = {
  choice: 'radio',
  choices: 'check',
  text: 'input',
  search: 'searchInput',
  dates: 'dateRange',
  month: 'monthRange',
  numbers: 'numRange',
  switch: 'switch',
};

function fieldOf(criterion: Criterion, options: LoadedOptions): FilterField {
  const { kind, label = '' } = criterion;
  const field: FilterField = { key: idOf(criterion), name: label, type: types[kind] };
  if (isChoice(criterion)) {
    const { options: data = [], failure } = options.of(criterion);
    return { ...field, data: data.filter(option => option.key !== ''), failure };
  }
  if (kind === 'text' || kind === 'search') {
    const placeholder = criterion.placeholder ?? `请输入${label}`;
    return { ...field, placeholder, searchMethod: criterion.suggest };
  }
  if (kind === 'dates' && criterion.presets)
    return { ...field, type: 'orderDate', notDefault: true };
  const [startPlaceholder, endPlaceholder] = (kind === 'dates' && criterion.placeholders) || [
    '开始日期',
    '结束日期',
  ];
  return { ...field, startPlaceholder, endPlaceholder };
}

interface Props {
  criteria: Criterion[];
  answers: CriterionValues;
  options: LoadedOptions;
  /** Every criterion of the drawer with its answer; nothing for those left empty. */
  onOk: (answers: CriterionValues) => unknown;
  onClose: () => void;
  /** Hears at once that the drawer was emptied. */
  onReset?: (answers: CriterionValues) => void;
}

/** All that can narrow the list; nothing changes until the user agrees. */
export function CriteriaDrawer({ criteria, answers, options, onOk, onClose, onReset }: Props) {
  const [draft, setDraft] = useState<CriterionValues>(answers);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is made anew at each draw, what it offers seldom
  const fields = useMemo(
    () => criteria.filter(({ label }) => label).map(criterion => fieldOf(criterion, options)),
    [options.states],
  );
  const change = (changes: CriterionValues) => {
    const next = withAnswers(criteria, draft, changes);
    setDraft(next);
    // Options that depend on another choice are loaded again with it, while the drawer is open.
    options.prepare(criteria, criteriaTerms(criteria, next));
  };
  const all = () =>
    Object.fromEntries(criteria.map(criterion => [idOf(criterion), draft[idOf(criterion)]]));

  function reset() {
    const nothing = emptiedCriteria(criteria);
    change(nothing);
    onReset?.(nothing);
  }

  return (
    <DrawerFrame visible onClose={onClose} onReset={reset} onOk={() => onOk(all())}>
      <FilterBody
        fields={fields}
        values={draft}
        onChange={change}
        onRetry={() => options.prepare(criteria, criteriaTerms(criteria, draft))}
      />
    </DrawerFrame>
  );
}
