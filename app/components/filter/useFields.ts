import { useReducer, useRef } from 'react';
import { useCurrent } from '../../core/frames/useCurrent';
import { Toast } from '../../core/kit';
import { messageOf } from '../../core/ShownError';
import { askOptions } from './askOptions';
import type { FilterField, FilterOption } from './fields';
import { emptiedFields, fieldTerms, missing, optionsIn, toAsk } from './linked';
import type { DrawerLook } from './look';
import type { Form } from './parts';
import { withPurchaseType } from './purchaseType';
import { build, chosen, hide, type Rules, reset, toggle } from './working';

/** What a family of drawers is. */
export interface DrawerVariant {
  rules: Rules;
  look: DrawerLook;
  /** Choices ask for the options of the fields that hang on them. */
  linked: boolean;
}

interface Props {
  dataArr: FilterField[];
  isHiddenArr?: string[];
  havePurchaseType?: boolean;
  onGanged?: (fields: FilterField[], field: FilterField, option?: FilterOption) => void;
}

/**
 * The drawer's own copy of the screen's fields with the user's answers. A new list of fields starts
 * it anew.
 */
export function useFields(props: Props, { rules, look, linked }: DrawerVariant) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const now = useCurrent(props);
  const held = useRef({ from: props.dataArr, fields: [] as FilterField[] });
  const made = useRef<Form>(undefined);
  if (!made.current || held.current.from !== props.dataArr) {
    held.current = { from: props.dataArr, fields: build(props.dataArr, rules) };
  }
  held.current.fields = hide(held.current.fields, props.isHiddenArr);

  const fields = () => held.current.fields;
  const find = (key: string) => fields().find(field => field.key === key);
  function set(list: FilterField[]) {
    held.current.fields = list;
    redraw();
  }
  const put = (key: string, changes: Partial<FilterField>) =>
    set(fields().map(field => (field.key === key ? { ...field, ...changes } : field)));

  async function load(key: string, typed?: Record<string, unknown>) {
    const field = find(key);
    const request = field?.requestObj;
    if (!field || !request) return;
    // Only the newest question is still the field's own when its answer comes.
    const loading = {};
    const answer = (changes: Partial<FilterField>) =>
      find(key)?.loading === loading && put(key, { loading: false, ...changes });
    put(key, { loading, failure: '' });
    try {
      const found = await askOptions(request, { ...fieldTerms(fields(), field), ...typed });
      const options = optionsIn(found, request);
      // A search shows other options; it takes back no choice.
      const kept = typed ? chosen(find(key) ?? field) : [];
      const others = options.filter(option => !kept.some(({ key: same }) => same === option.key));
      answer({ data: [...kept, ...others] });
    } catch (error) {
      answer({ failure: messageOf(error, '加载失败') });
    }
  }

  made.current ??= {
    look,
    redraw: () => set(fields().map(field => (field.render ? field : { ...field }))),
    retry: field => load(field.key),
    search: (field, text) =>
      load(field.key, { [field.lv2Obj?.searchParam ?? 'searchKeyWords']: text }),
    change({ key }, changes) {
      put(key, changes);
      const field = find(key);
      const { onGanged } = now.current;
      if (!onGanged || field?.type !== 'input' || !field.subordinate) return;
      onGanged(fields(), field);
      made.current?.redraw();
    },
    toggle(field) {
      const empty = linked && field.requestObj && !field.data?.length;
      const first = empty ? missing(fields(), field) : [];
      if (first.length) return void Toast.info(`请先选择 ${first.join()}`);
      // What was chosen before the drawer opened never asked for these options.
      if (!empty || field.loading !== undefined) return put(field.key, { open: !field.open });
      put(field.key, { open: true });
      load(field.key);
    },
    choose(field, option) {
      const { havePurchaseType, onGanged } = now.current;
      const followed = onGanged && field.subordinate;
      if (followed) onGanged(fields(), field, option);
      const list = havePurchaseType ? withPurchaseType(fields(), field, option) : fields();
      const next = list.map(other => (other.key === field.key ? toggle(other, option) : other));
      if (followed) return set(next.map(other => ({ ...other })));
      if (!linked || !field.lv2Obj) return set(next);
      set(emptiedFields(next, field));
      for (const key of toAsk(next, field)) load(key);
    },
  };

  return {
    fields: held.current.fields,
    form: made.current,
    reset: () => set(reset(fields(), rules)),
  };
}
