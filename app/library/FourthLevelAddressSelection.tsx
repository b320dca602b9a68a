import type { Region, RegionLevel, Regions } from '../components/region/cascade';
import { RegionSheet, sheetStyle } from '../components/region/RegionSheet';
import { allRegions } from '../components/region/sources';
import { useRegions } from '../components/region/useRegions';
import { Mask } from '../core/popups/Mask';

/** The chosen regions. Levels without a choice are empty records. */
type RegionSelection = Record<RegionLevel, Partial<Region>> & {
  /** Clears the address, which belongs to the region that was chosen before. */
  userAddress?: '';
};

interface Props {
  visible: boolean;
  title?: string;
  addressLength?: 2 | 3 | 4;
  /** Called when the last level is chosen, and also when the sheet is closed earlier. */
  callBack: (selection: RegionSelection) => void;
}

const noRegions = { province: {}, city: {}, district: {}, town: {} };

/**
 * A region sheet that the caller shows and hides.
 * @deprecated Use `pickRegion`.
 */
export function FourthLevelAddressSelection(props: Props) {
  const { visible, title, addressLength, callBack } = props;
  const regions = useRegions(allRegions);
  const report = (selection: Regions) =>
    callBack({ ...noRegions, ...selection, ...(selection.province && { userAddress: '' }) });
  const close = () => report(regions.cascade.chosen);
  return (
    <Mask visible={visible} popup maskClosable title={title} onClose={close} style={sheetStyle}>
      <RegionSheet
        title={title}
        levels={addressLength}
        regions={regions}
        onDone={report}
        onClose={close}
      />
    </Mask>
  );
}
