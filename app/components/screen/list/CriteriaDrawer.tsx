import { useMemo, useState } from 'react';
import { DrawerFrame } from '../../filter/DrawerFrame';
import { FilterBody } from '../../filter/FilterBody';
import type { FilterField, FilterType } from '../../filter/fields';
import {
  answersAfterReset,
  type CriterionValues,
  criteriaTerms,
  idOf,
  withAnswers,
} from './answers';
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
    const { options: loaded, failure } = options.of(criterion);
    const data = loaded?.filter(option => option.key !== '');
    return { ...field, data, failure, loading: !loaded && !failure };
  }
  if (kind === 'text' || kind === 'search') {
    const placeholder = criterion.placeholder ?? `请输入${label}`;
    return { ...field, placeholder, searchMethod: criterion.suggest };
  }
  if (kind === 'dates' && criterion.presets)
    return { ...field, type: 'orderDate', notDefault: true };
  if (kind === 'month') return { ...field, startPlaceholder: '请选择月份' };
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
  /** Gets an answer for every criterion of the drawer; undefined for empty ones. */
  onOk: (answers: CriterionValues) => unknown;
  onClose: () => void;
  onReset?: (answers: CriterionValues) => void;
}

/** A drawer with filters. They apply when the user presses "确定". */
export function CriteriaDrawer({ criteria, answers, options, onOk, onClose, onReset }: Props) {
  const [draft, setDraft] = useState<CriterionValues>(answers);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `criteria` is a new list at each render, but rarely has other content
  const fields = useMemo(
    () => criteria.filter(({ label }) => label).map(criterion => fieldOf(criterion, options)),
    [options.states],
  );
  const change = (changes: CriterionValues) => {
    const next = withAnswers(criteria, draft, changes);
    setDraft(next);
    // Loads the options that depend on the changed answer.
    options.prepare(criteria, criteriaTerms(criteria, next));
  };
  const allAnswers = () =>
    Object.fromEntries(criteria.map(criterion => [idOf(criterion), draft[idOf(criterion)]]));

  function reset() {
    const resetAnswers = answersAfterReset(criteria);
    change(resetAnswers);
    onReset?.(resetAnswers);
  }

  return (
    <DrawerFrame visible onClose={onClose} onReset={reset} onOk={() => onOk(allAnswers())}>
      <FilterBody
        fields={fields}
        values={draft}
        onChange={change}
        onRetry={() => options.prepare(criteria, criteriaTerms(criteria, draft))}
      />
    </DrawerFrame>
  );
}
