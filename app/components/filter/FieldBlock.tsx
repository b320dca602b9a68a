/*
 * Chooses how a filter field is drawn by its `type`. Types in the `blocks` table go through a
 * memoised component; other fields are drawn by their own `render`, or not at all without one.
 * Custom fields bypass the memo, since `render` may depend on more than the two props.
 */
import { type ComponentType, memo } from 'react';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { Toggle } from '../Toggle';
import { DateRange, Month, OrderDate } from './Dates';
import { OptionGroup } from './OptionGroup';
import { Block, type FilterBlockProps, Label } from './parts';
import { Input, NumberRange, SearchInput } from './Texts';

/**
 * Accepts 1 but not the text "1". A press stores a real boolean, so 1 becomes false.
 */
const isOn = (value: unknown) => value === true || value === 1;

const Switch = ({ field, form }: FilterBlockProps) => {
  const isActive = isOn(field.value);
  return (
    <Block>
      <Button
        role="switch"
        aria-checked={isActive}
        style={[s.udr, s.uac, s.ujb, s.h(40)]}
        onPress={() => form.change(field, { value: !isActive })}
      >
        <Text style={[s.fSize(14), s.fWeight('500'), s.color(form.look.label)]}>{field.name}</Text>
        <Toggle on={isActive} colour={form.look.chosen.text} />
      </Button>
    </Block>
  );
};

const blocks: Record<string, ComponentType<FilterBlockProps>> = {
  check: OptionGroup,
  radio: OptionGroup,
  switch: Switch,
  input: Input,
  searchInput: SearchInput,
  dateRange: DateRange,
  monthRange: Month,
  numRange: NumberRange,
  orderDate: OrderDate,
  // The drawer shows this field as its check row. The entry keeps it from reaching `render`.
  havePrice: () => null,
};

/**
 * Compares both props by identity, so a change needs a new field object, and `form` should stay
 * the same between renders.
 */
const MemoBlock = memo(({ field, form }: FilterBlockProps) => {
  const Body = field.type && blocks[field.type];
  return Body ? <Body field={field} form={form} /> : null;
});

/** One field of a filter. Only fields that have changed are rendered again, so typing stays fast. */
export function FieldBlock({ field, form }: FilterBlockProps) {
  if (field.type && field.type in blocks) return <MemoBlock field={field} form={form} />;
  if (!field.render) return null;
  return (
    <Block>
      <Label field={field} form={form} />
      {field.render(field, form.redraw)}
    </Block>
  );
}
