/*
 * Prepares the fields of the filter drawer. loadFields fetches the properties and suppliers of a
 * category and builds one list of check fields, and placeholderFields fills the drawer until that
 * list is there. The keys 'orgId' and 'key' matter beyond the drawer, as withFilter treats them
 * apart from the properties.
 */
import { MainApiClient as api, ask } from '../../api';
import type { FilterField } from '../../components/filter/fields';
import { Retry, Spinner } from '../../core/frames/loadStates';

const purchaseTypes = [
  { key: 1, name: '应急采购' },
  { key: 2, name: '常规采购' },
];

/** The filter drawer's fields for products of one category. */
export async function loadFields(category: string | number): Promise<FilterField[]> {
  // Both requests run at the same time, and if either fails, the whole load fails.
  const [{ nameMap = {}, map = {} }, suppliers] = await Promise.all([
    ask(api.product_productnd_GET, { catalogId: category }),
    ask(api.product_productOrgnd_GET, { filter1: category }),
  ]);
  const checkField = (name: string, key: string, data: FilterField['data'] = []): FilterField => ({
    name,
    key,
    type: 'check',
    data,
  });
  // Properties are matched by display name: nameMap gives the field's key and map its values. A
  // name without values in map gets an empty field.
  return [
    {
      ...checkField(
        '供应商',
        'orgId',
        (suppliers ?? []).map(({ code, name }: { code: string; name: string }) => ({
          key: code,
          name,
        })),
      ),
      open: true,
    },
    ...Object.entries(nameMap).map(([name, key]) =>
      checkField(
        name,
        key,
        map[name]?.map(({ value }) => ({ key: value, name: value })),
      ),
    ),
    checkField('采购类型', 'key', purchaseTypes),
  ];
}

/** Shown in the filter drawer until its fields are loaded. */
export const placeholderFields = (
  failure: string | undefined,
  load: () => unknown,
): FilterField[] => [
  {
    name: '',
    key: '',
    // A failure message brings a retry button; without one, loading is taken to be still under
    // way.
    render: () => (failure ? <Retry message={failure} load={load} /> : <Spinner />),
  },
];
