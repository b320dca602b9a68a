import { Cards } from '../../components/screen/form/Cards';
import { cardsOf, type Field, type LinesField } from '../../components/screen/form/fields';
import { budgetNames, type Intention, newIntention, productCategories } from './intentions';
import { modelsLike } from './searches';

interface IntentionOptions {
  /** The intentions exist already, and are edited. */
  isEdit?: boolean;
  /**
   * The message for a line without a category. At least one line is then required. `true` only
   * marks the category as required.
   */
  required?: true | ((line: Intention, index: number) => string);
}

const fieldsOf = (required: IntentionOptions['required']): Field<Intention>[] => [
  { kind: 'choice', key: 'category', label: '意向品类', options: productCategories, required },
  { kind: 'text', key: 'product', label: '意向产品', suggest: modelsLike },
  { kind: 'choice', key: 'budget', label: '购买预算', options: budgetNames },
  { kind: 'date', key: 'date', label: '计划购买时间', min: () => new Date() },
];

/** A part of a form with the products that a customer thinks of buying. */
export const intentionLines = <V extends { lines: Intention[] }>({
  isEdit,
  required,
}: IntentionOptions): LinesField<V, Intention> => ({
  kind: 'lines',
  key: 'lines',
  section: `${isEdit ? '修改' : '用户'}购买意向`,
  label: '产品',
  fields: fieldsOf(required),
  rules:
    typeof required === 'function'
      ? [[({ lines }) => !lines[0]?.category, '请先添加产品再保存']]
      : undefined,
  newLine: newIntention,
  replacesLast: true,
  add: ['添加产品信息', '继续添加'],
});

interface Props extends Pick<IntentionOptions, 'isEdit'> {
  value: Intention[];
  require?: boolean;
  onChange: (lines: Intention[]) => void;
}

/**
 * The same for pages that aren't forms.
 * @deprecated Use `intentionLines`.
 */
export function PurchaseIntention({ value, isEdit, require, onChange }: Props) {
  const values = { lines: value };
  const field = intentionLines<typeof values>({ isEdit, required: require || undefined });
  return (
    <Cards
      cards={cardsOf([field], values)}
      values={values}
      set={({ lines }) => lines && onChange(lines)}
    />
  );
}
