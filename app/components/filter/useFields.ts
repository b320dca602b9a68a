import { useReducer, useRef } from 'react';
import { useLatest } from '../../core/frames/useLatest';
import { Toast } from '../../core/kit';
import { messageOf } from '../../core/ShownError';
import { askOptions } from './askOptions';
import {
  chosenOptions,
  deselectHidden,
  initialFields,
  type Rules,
  resetFields,
  toggleOption,
} from './fieldState';
import type { FilterField, FilterOption } from './fields';
import {
  clearDependents,
  fieldTerms,
  keysToReload,
  missingChoices,
  optionsIn,
} from './linkedFields';
import type { DrawerLook } from './look';
import type { Form } from './parts';
import { withPurchaseType } from './purchaseType';

/** The differences between the two drawers. */
export interface DrawerVariant {
  rules: Rules;
  look: DrawerLook;
  /** A choice loads the options of fields that depend on it. */
  linked: boolean;
}

interface Props {
  dataArr: FilterField[];
  isHiddenArr?: string[];
  havePurchaseType?: boolean;
  onGanged?: (fields: FilterField[], field: FilterField, option?: FilterOption) => void;
}

/** A copy of the screen's fields, with the user's answers. A new array of fields resets it. */
export function useFields(props: Props, { rules, look, linked }: DrawerVariant) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const latest = useLatest(props);
  const state = useRef({ from: props.dataArr, fields: [] as FilterField[] });
  const formRef = useRef<Form>(undefined);
  if (!formRef.current || state.current.from !== props.dataArr) {
    state.current = { from: props.dataArr, fields: initialFields(props.dataArr, rules) };
  }
  state.current.fields = deselectHidden(state.current.fields, props.isHiddenArr);

  const fields = () => state.current.fields;
  const find = (key: string) => fields().find(field => field.key === key);
  function update(list: FilterField[]) {
    state.current.fields = list;
    redraw();
  }
  const updateField = (key: string, changes: Partial<FilterField>) =>
    update(fields().map(field => (field.key === key ? { ...field, ...changes } : field)));

  async function load(key: string, searchParams?: Record<string, unknown>) {
    const field = find(key);
    const request = field?.requestObj;
    if (!field || !request) return;
    // The field keeps only its latest request, so answers to older ones are ignored.
    const loading = {};
    const finish = (changes: Partial<FilterField>) =>
      find(key)?.loading === loading && updateField(key, { loading: false, ...changes });
    updateField(key, { loading, failure: '' });
    try {
      const answer = await askOptions(request, { ...fieldTerms(fields(), field), ...searchParams });
      const options = optionsIn(answer, request);
      // A search replaces the options, but keeps the chosen ones.
      const keptOptions = searchParams ? chosenOptions(find(key) ?? field) : [];
      const newOptions = options.filter(
        option => !keptOptions.some(({ key: chosenKey }) => chosenKey === option.key),
      );
      finish({ data: [...keptOptions, ...newOptions] });
    } catch (error) {
      finish({ failure: messageOf(error, '加载失败') });
    }
  }

  formRef.current ??= {
    look,
    redraw: () => update(fields().map(field => (field.render ? field : { ...field }))),
    retry: field => load(field.key),
    search: (field, text) =>
      load(field.key, { [field.lv2Obj?.searchParam ?? 'searchKeyWords']: text }),
    change({ key }, changes) {
      updateField(key, changes);
      const field = find(key);
      const { onGanged } = latest.current;
      if (!onGanged || field?.type !== 'input' || !field.subordinate) return;
      onGanged(fields(), field);
      formRef.current?.redraw();
    },
    toggle(field) {
      const hasNoOptions = linked && field.requestObj && !field.data?.length;
      const missingNames = hasNoOptions ? missingChoices(fields(), field) : [];
      if (missingNames.length) return void Toast.info(`请先选择 ${missingNames.join()}`);
      // A choice in another field loads these options, unless it was made before the drawer opened.
      if (!hasNoOptions || field.loading !== undefined)
        return updateField(field.key, { open: !field.open });
      updateField(field.key, { open: true });
      load(field.key);
    },
    choose(field, option) {
      const { havePurchaseType, onGanged } = latest.current;
      const reportsChange = onGanged && field.subordinate;
      if (reportsChange) onGanged(fields(), field, option);
      const list = havePurchaseType ? withPurchaseType(fields(), field, option) : fields();
      const updatedFields = list.map(item =>
        item.key === field.key ? toggleOption(item, option) : item,
      );
      if (reportsChange) return update(updatedFields.map(item => ({ ...item })));
      if (!linked || !field.lv2Obj) return update(updatedFields);
      update(clearDependents(updatedFields, field));
      for (const key of keysToReload(updatedFields, field)) load(key);
    },
  };

  return {
    fields: state.current.fields,
    form: formRef.current,
    reset: () => update(resetFields(fields(), rules)),
  };
}
