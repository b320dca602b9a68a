import { type Region, type Regions, regionNames } from '../../components/region/cascade';
import { pickRegion } from '../../components/region/pickRegion';
import { registrationRegions } from '../../components/region/sources';
import type { Check } from '../../components/screen/check';
import type { Field } from '../../components/screen/form/fields';

export interface Situated {
  regions: Regions;
  /** Where they come with the form itself. */
  provinces?: Region[];
}

/** Where a merchant without an account is: as far down as they say. */
export const regionField = <V extends Situated>(rules?: Check<V>[]): Field<V> => ({
  kind: 'pick',
  key: 'regions',
  label: '所在省市区县',
  required: rules && true,
  rules,
  text: ({ regions }) => regionNames(regions, ' '),
  pick: ({ regions, provinces }) =>
    pickRegion({
      value: regions,
      partly: true,
      load: async (level, parent) =>
        (level === 'province' && provinces) || registrationRegions(level, parent),
    }),
});
