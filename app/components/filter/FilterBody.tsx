import { memo, useMemo, useState } from 'react';
import { useCurrent } from '../../core/frames/useCurrent';
import { FieldBlock } from './FieldBlock';
import type { FilterEntry, FilterField, FilterResult } from './fields';
import { filterLook } from './look';
import type { Form } from './parts';
import { filterEntry, toggle, withEntry } from './working';

interface Props {
  fields: FilterField[];
  /** Answers under their fields' keys, as a drawer hands them over. */
  values: FilterResult;
  /** The answers that have changed. */
  onChange: (changes: FilterResult) => void;
  /** Asks again for options that did not come. */
  onRetry?: (field: FilterField) => void;
}

interface QuestionProps {
  field: FilterField;
  value: FilterEntry;
  tell: { current: Props };
}

/** Only the question whose answer has changed is drawn again. */
const Question = memo(({ field, value, tell }: QuestionProps) => {
  const [open, setOpen] = useState(field.open ?? true);
  const shown = useMemo(() => ({ ...withEntry(field, value), open }), [field, value, open]);
  const form = useMemo<Form>(() => {
    const answer = (next: FilterField) => tell.current.onChange({ [next.key]: filterEntry(next) });
    return {
      look: filterLook,
      change: (now, changes) => answer({ ...now, ...changes }),
      choose: (now, option) => answer(toggle(now, option)),
      toggle: () => setOpen(is => !is),
      retry: now => tell.current.onRetry?.(now),
      redraw: () => tell.current.onChange({}),
    };
  }, [tell]);
  return <FieldBlock field={shown} form={form} />;
});

/** The questions of a drawer as a form for any sheet; its owner holds the answers. */
export function FilterBody(props: Props) {
  const tell = useCurrent(props);
  return props.fields.map(field => (
    <Question key={field.key} field={field} value={props.values[field.key]} tell={tell} />
  ));
}
