import { memo, useMemo, useState } from 'react';
import { useLatest } from '../../core/frames/useLatest';
import { FieldBlock } from './FieldBlock';
import { filterEntry, toggleOption, withEntry } from './fieldState';
import type { FilterEntry, FilterField, FilterResult } from './fields';
import { filterLook } from './look';
import type { Form } from './parts';

interface Props {
  fields: FilterField[];
  /** The answers by their fields' keys, as a drawer reports them. */
  values: FilterResult;
  onChange: (changes: FilterResult) => void;
  /** Loads options again after a failure. */
  onRetry?: (field: FilterField) => void;
}

interface QuestionProps {
  field: FilterField;
  value: FilterEntry;
  latestProps: { current: Props };
}

/** Only rendered again when its own answer has changed. */
const Question = memo(({ field, value, latestProps }: QuestionProps) => {
  const [open, setOpen] = useState(field.open ?? true);
  const shownField = useMemo(() => ({ ...withEntry(field, value), open }), [field, value, open]);
  const form = useMemo<Form>(() => {
    const answer = (changedField: FilterField) =>
      latestProps.current.onChange({ [changedField.key]: filterEntry(changedField) });
    return {
      look: filterLook,
      change: (current, changes) => answer({ ...current, ...changes }),
      choose: (current, option) => answer(toggleOption(current, option)),
      toggle: () => setOpen(wasOpen => !wasOpen),
      retry: current => latestProps.current.onRetry?.(current),
      redraw: () => latestProps.current.onChange({}),
    };
  }, [latestProps]);
  return <FieldBlock field={shownField} form={form} />;
});

/** The fields of a filter drawer for other sheets. The parent keeps the answers. */
export function FilterBody(props: Props) {
  const latestProps = useLatest(props);
  return props.fields.map(field => (
    <Question
      key={field.key}
      field={field}
      value={props.values[field.key]}
      latestProps={latestProps}
    />
  ));
}
