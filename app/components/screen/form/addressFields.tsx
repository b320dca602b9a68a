import { type Regions, regionNames } from '../../region/cascade';
import { pickRegion } from '../../region/pickRegion';
import { StreetEntry } from '../../suggest/StreetEntry';
import type { Field } from './fields';

interface Wording<V> {
  /** What the region is called: "收货地区". */
  label: string;
  /**
   * Told without a region, and without the rest of the address; without them the form's own checks
   * tell it.
   */
  missing?: [region: string | undefined, street: string];
  /** It can stay open. */
  optional?: boolean;
  /** Only the town is sent: until one is chosen there is no region. */
  whole?: boolean;
  /** The region counts once it is known down to here; the rest can be typed then. */
  from?: 'district' | 'town';
  shown?: (values: V) => unknown;
}

/** Where something is, down to the town, and the rest of the address with places that fit it. */
export const addressFields = <V,>(
  regions: keyof V & string,
  street: keyof V & string,
  { label, missing, optional, whole, from = 'district', shown }: Wording<V>,
): Field<V>[] => {
  const regionsIn = (values: V) => (values[regions] ?? {}) as Regions;
  const districtIn = (values: V) => regionsIn(values).district?.key;
  const moved = (values: V, before: V) =>
    districtIn(before) && districtIn(values) !== districtIn(before);
  const [noRegion, noStreet] = missing ?? [];
  return [
    {
      kind: 'pick',
      key: regions,
      label,
      required: optional ? undefined : true,
      // Some records know no more than a part of it.
      rules: noRegion ? [[values => !regionsIn(values).town, noRegion]] : [],
      shown,
      // A street of the former district is in none of the others.
      fills: (values, before) => (moved(values, before) ? { [street]: '' } : {}) as Partial<V>,
      text: values => (whole && !regionsIn(values).town ? '' : regionNames(regionsIn(values), ' ')),
      pick: values =>
        pickRegion({
          title: label,
          value: regionsIn(values),
          unfinished: '请选择完整地址',
          partly: !whole,
        }),
    },
    {
      kind: 'custom',
      key: street,
      label: '详细地址',
      required: optional ? undefined : (noStreet ?? true),
      shown,
      draw: (values, set) => (
        <StreetEntry
          value={`${values[street] ?? ''}`}
          district={regionsIn(values)[from] && districtIn(values)}
          onChange={text => set({ [street]: text } as Partial<V>)}
        />
      ),
    },
  ];
};
