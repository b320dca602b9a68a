import type { Region, RegionLevel, Regions } from '../components/region/cascade';
import { RegionSheet, sheet } from '../components/region/RegionSheet';
import { allRegions } from '../components/region/sources';
import { useRegions } from '../components/region/useRegions';
import { Mask } from '../core/popups/Mask';

/** What is chosen; empty records for the levels that are not. */
type RegionSelection = Record<RegionLevel, Partial<Region>> & {
  /** An address that was written for another region no longer holds. */
  userAddress?: '';
};

interface Props {
  visible: boolean;
  title?: string;
  addressLength?: 2 | 3 | 4;
  /** Called when the last level is chosen, and when the sheet is closed, with what there is. */
  callBack: (selection: RegionSelection) => void;
}

const none = { province: {}, city: {}, district: {}, town: {} };

/**
 * The region sheet of screens that show and hide it themselves; `pickRegion` does that for them.
 * @deprecated Use `pickRegion`.
 */
export function FourthLevelAddressSelection(props: Props) {
  const { visible, title, addressLength, callBack } = props;
  const regions = useRegions(allRegions);
  const give = (chosen: Regions) =>
    callBack({ ...none, ...chosen, ...(chosen.province && { userAddress: '' }) });
  const close = () => give(regions.cascade.chosen);
  return (
    <Mask visible={visible} popup maskClosable title={title} onClose={close} style={sheet}>
      <RegionSheet
        title={title}
        levels={addressLength}
        regions={regions}
        onDone={give}
        onClose={close}
      />
    </Mask>
  );
}
