import { DrawerFrame } from './DrawerFrame';
import { FieldBlock } from './FieldBlock';
import { filterResult, filterRules, plainRules } from './fieldState';
import type { FilterField, FilterOption, FilterResult } from './fields';
import { filterLook, plainLook } from './look';
import { type DrawerVariant, useFields } from './useFields';

interface Props {
  visible: boolean;
  /** A new array resets the drawer. Otherwise it keeps the last answers. */
  dataArr: FilterField[];
  /** The screen must close the drawer itself. */
  onOk: (result: FilterResult) => unknown;
  onClose: () => void;
  reset?: () => void;
  /** Keys of hidden fields. */
  isHiddenArr?: string[];
}

interface FilterProps extends Props {
  /** Adds the purchase type if the chosen suppliers have one. */
  havePurchaseType?: boolean;
}

interface Filter2Props extends Props {
  /** Called when `subordinate` fields change. It may change the other fields in place. */
  onGanged?: (fields: FilterField[], field: FilterField, option?: FilterOption) => void;
}

const fullVariant: DrawerVariant = { rules: filterRules, look: filterLook, linked: true };
const plainVariant: DrawerVariant = { rules: plainRules, look: plainLook, linked: false };

function Drawer({ variant, ...props }: FilterProps & Filter2Props & { variant: DrawerVariant }) {
  const { visible, onOk, onClose, isHiddenArr } = props;
  const { fields, form, reset } = useFields(props, variant);
  const visibleFields = fields.filter(field => !isHiddenArr?.includes(field.key));
  const price = fields.findLast(field => field.type === 'havePrice');

  function ok() {
    const answers = filterResult(fields, variant.rules);
    for (const { key, changeParam } of fields) {
      const entry = answers[key];
      if (Array.isArray(entry)) changeParam?.(entry);
    }
    return onOk(answers);
  }

  return (
    <DrawerFrame
      visible={visible}
      onClose={onClose}
      onOk={ok}
      onReset={() => {
        reset();
        props.reset?.();
      }}
      check={
        price && {
          label: price.name,
          checked: !!price.value,
          toggle: () => form.change(price, { value: !price.value }),
        }
      }
      plain={variant === plainVariant}
    >
      {visibleFields.map((field, index) => (
        <FieldBlock key={field.key ?? index} field={field} form={form} />
      ))}
    </DrawerFrame>
  );
}

export const Filter = (props: FilterProps) => <Drawer {...props} variant={fullVariant} />;

/**
 * A simpler drawer for the same fields, which also reports single changes.
 * @deprecated Use `Filter`.
 */
export const Filter2 = (props: Filter2Props) => <Drawer {...props} variant={plainVariant} />;
