import { type Regions, regionNames } from '../../region/cascade';
import { pickRegion } from '../../region/pickRegion';
import { StreetEntry } from '../../suggest/StreetEntry';
import type { Field } from './fields';

interface Options<V> {
  /** The label of the region, for instance "收货地区". */
  label: string;
  /**
   * Messages for a missing region and a missing street. By default, the form's own checks must cover them.
   */
  missing?: [region: string | undefined, street: string];
  /** Doesn't mark the fields as required. */
  optional?: boolean;
  /** The region counts as empty until a town is chosen, because only the town is sent. */
  needsTown?: boolean;
  /** The street can be typed once the region is chosen down to this level. */
  level?: 'district' | 'town';
  shown?: (values: V) => unknown;
}

/** Two fields: the region down to the town, and the street with suggestions. */
export const addressFields = <V,>(
  regions: keyof V & string,
  street: keyof V & string,
  { label, missing, optional, needsTown, level = 'district', shown }: Options<V>,
): Field<V>[] => {
  const regionsIn = (values: V) => (values[regions] ?? {}) as Regions;
  const districtIn = (values: V) => regionsIn(values).district?.key;
  const isNewDistrict = (values: V, previous: V) =>
    districtIn(previous) && districtIn(values) !== districtIn(previous);
  const [noRegion, noStreet] = missing ?? [];
  return [
    {
      kind: 'pick',
      key: regions,
      label,
      required: optional ? undefined : true,
      // Some records contain only a part of the region.
      rules: noRegion ? [[values => !regionsIn(values).town, noRegion]] : [],
      shown,
      // A street belongs to its district, so another district clears it.
      fills: (values, previous) =>
        (isNewDistrict(values, previous) ? { [street]: '' } : {}) as Partial<V>,
      text: values =>
        needsTown && !regionsIn(values).town ? '' : regionNames(regionsIn(values), ' '),
      pick: values =>
        pickRegion({
          title: label,
          value: regionsIn(values),
          incompleteMessage: '请选择完整地址',
          returnsPartial: !needsTown,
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
          district={regionsIn(values)[level] && districtIn(values)}
          onChange={text => set({ [street]: text } as Partial<V>)}
        />
      ),
    },
  ];
};
