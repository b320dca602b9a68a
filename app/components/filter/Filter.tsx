import { DrawerFrame } from './DrawerFrame';
import { FieldBlock } from './FieldBlock';
import type { FilterField, FilterOption, FilterResult } from './fields';
import { filterLook, plainLook } from './look';
import { type DrawerVariant, useFields } from './useFields';
import { filterRules, plainRules, result } from './working';

interface Props {
  visible: boolean;
  /** A new list starts the drawer anew; otherwise it keeps the last answers. */
  dataArr: FilterField[];
  /** The screen closes the drawer. */
  onOk: (result: FilterResult) => unknown;
  onClose: () => void;
  reset?: () => void;
  /** Keys of fields that are not asked now. */
  isHiddenArr?: string[];
}

interface FilterProps extends Props {
  /** Asks for the purchase type where the chosen suppliers know one. */
  havePurchaseType?: boolean;
}

interface Filter2Props extends Props {
  /** Hears of changes in `subordinate` fields and may change the others in place. */
  onGanged?: (fields: FilterField[], field: FilterField, option?: FilterOption) => void;
}

const full: DrawerVariant = { rules: filterRules, look: filterLook, linked: true };
const plain: DrawerVariant = { rules: plainRules, look: plainLook, linked: false };

function Drawer({ variant, ...props }: FilterProps & Filter2Props & { variant: DrawerVariant }) {
  const { visible, onOk, onClose, isHiddenArr } = props;
  const { fields, form, reset } = useFields(props, variant);
  const asked = fields.filter(field => !isHiddenArr?.includes(field.key));
  const price = fields.findLast(field => field.type === 'havePrice');

  function ok() {
    const answers = result(fields, variant.rules);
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
      plain={variant === plain}
    >
      {asked.map((field, index) => (
        <FieldBlock key={field.key ?? index} field={field} form={form} />
      ))}
    </DrawerFrame>
  );
}

/** The drawer in which a list is narrowed. */
export const Filter = (props: FilterProps) => <Drawer {...props} variant={full} />;

/**
 * A plainer drawer over the same fields, which lets the screen follow single changes.
 * @deprecated Use `Filter`.
 */
export const Filter2 = (props: Filter2Props) => <Drawer {...props} variant={plain} />;
