import { type Region, type Regions, regionNames } from '../../components/region/cascade';
import { pickRegion } from '../../components/region/pickRegion';
import { registrationRegions } from '../../components/region/sources';
import type { Check } from '../../components/screen/check';
import type { Field } from '../../components/screen/form/fields';

export interface WithRegions {
  regions: Regions;
  /** Set if the provinces were loaded with the form. */
  provinces?: Region[];
}

/** The region of a merchant without an account. Without `rules` the user may stop at any level. */
export const regionField = <V extends WithRegions>(rules?: Check<V>[]): Field<V> => ({
  kind: 'pick',
  key: 'regions',
  label: '所在省市区县',
  required: rules && true,
  rules,
  text: ({ regions }) => regionNames(regions, ' '),
  pick: ({ regions, provinces }) =>
    pickRegion({
      value: regions,
      returnsPartial: !rules,
      incompleteMessage: rules && '请选择完整地址',
      load: async (level, parent) =>
        (level === 'province' && provinces) || registrationRegions(level, parent),
    }),
});
